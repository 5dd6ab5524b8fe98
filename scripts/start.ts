import { spawnSync } from 'node:child_process';
import { existsSync, readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';

const root = join(__dirname, '..');
const sources = ['src', 'assets', 'index.ts', 'app.config.ts', 'package.json'];

function changedAt(path: string): number {
  const { mtimeMs } = statSync(path);
  if (!statSync(path).isDirectory()) return mtimeMs;
  const files = readdirSync(path, { recursive: true, encoding: 'utf8' });
  return Math.max(mtimeMs, ...files.map((file) => statSync(join(path, file)).mtimeMs));
}

const page = join(root, 'dist/index.html');
const builtAt = existsSync(page) ? statSync(page).mtimeMs : 0;
if (sources.some((source) => changedAt(join(root, source)) > builtAt)) {
  console.log('正在构建浏览器客户端……');
  const { status } = spawnSync('npm', ['run', 'build', '--silent'], {
    cwd: root,
    stdio: 'inherit',
    shell: true,
  });
  if (status) process.exit(status);
}
import('../demo-service');
