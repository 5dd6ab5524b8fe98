import { spawnSync } from 'node:child_process';
import { existsSync, readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';

const root = join(__dirname, '..');
const sources = ['src', 'assets', 'public', 'index.ts', 'app.config.ts', 'package.json', '.env.local'];

function changedAt(path: string): number {
  if (!existsSync(path)) return 0;
  const { mtimeMs } = statSync(path);
  if (!statSync(path).isDirectory()) return mtimeMs;
  const files = readdirSync(path, { recursive: true, encoding: 'utf8' });
  return Math.max(mtimeMs, ...files.map((file) => statSync(join(path, file)).mtimeMs));
}

const builtAt = changedAt(join(root, 'dist/keeper.js'));
if (sources.some((source) => changedAt(join(root, source)) > builtAt)) {
  console.log('正在构建浏览器客户端，约半分钟……');
  // What the bundler says matters only when it fails: the address and the accounts shall be in sight.
  const build = spawnSync('npm run build --silent', { cwd: root, shell: true, encoding: 'utf8' });
  if (build.status !== 0) {
    console.error(build.stdout + build.stderr);
    process.exit(1);
  }
}

import('../demo-service');
