import { spawn } from 'node:child_process';
import { join } from 'node:path';

/** The client from its sources with live reload, and the demo service that restarts with its own changes. */
const port = process.env.PORT ?? '8320';
const common = { cwd: join(__dirname, '..'), stdio: 'inherit', shell: true } as const;
const service = spawn('npx tsx watch --clear-screen=false demo-service/index.ts', common);
const client = spawn('npx expo start --web', {
  ...common,
  env: { ...process.env, EXPO_PUBLIC_SERVER: `http://localhost:${port}` },
});
client.on('exit', (code) => {
  service.kill();
  process.exit(code ?? 0);
});
