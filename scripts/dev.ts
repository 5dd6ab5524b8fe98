import { spawn } from 'node:child_process';
import { join } from 'node:path';

/**
 * The client from its sources with live reload, and the demo service, which starts again when its own files change. Both
 * answer at the service's address.
 */
const port = process.env.PORT ?? '8320';
const bundlerPort = '8081';
const common = { cwd: join(__dirname, '..'), stdio: 'inherit', shell: true } as const;
const service = spawn('tsx watch --clear-screen=false demo-service/index.ts', {
  ...common,
  env: { ...process.env, PORT: port, BUNDLER_PORT: bundlerPort },
});
const client = spawn(`expo start --port ${bundlerPort}`, {
  ...common,
  env: { ...process.env, EXPO_PUBLIC_SERVER: `http://localhost:${port}` },
});
client.on('exit', (code) => {
  service.kill();
  process.exit(code ?? 0);
});
