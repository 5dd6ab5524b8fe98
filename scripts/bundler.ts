import { type ChildProcess, spawn } from 'node:child_process';
import { createServer, request as forward } from 'node:http';
import { resolve } from 'node:path';

/**
 * One bundler for everybody who tries screens from this folder. It starts with the first trial, bundles only what is
 * opened, follows changed files, and ends by itself when nobody asks any more. The port is the lock: whoever gets it
 * starts the bundler.
 */
export const bundlerPort = Number(process.env.SHARED_BUNDLER_PORT) || 8319;
const metroPort = bundlerPort - 1;
const idleLimit = 20 * 60_000;
const root = resolve(__dirname, '..');

/** Another folder's bundler would show its sources, and nobody would notice. */
async function bundlerReady(): Promise<boolean> {
  const answer = await fetch(`http://127.0.0.1:${bundlerPort}/status`).catch(() => undefined);
  const folder = answer?.headers.get('x-react-native-project-root');
  if (folder && resolve(decodeURI(folder)) !== root) {
    throw new Error(
      `Port ${bundlerPort} shows the sources of ${folder}: set SHARED_BUNDLER_PORT to one that is free, as is the one below it.`,
    );
  }
  return answer?.ok === true;
}

export async function ensureBundler(): Promise<void> {
  if (await bundlerReady()) return;
  spawn(process.execPath, ['--import', 'tsx', __filename], {
    cwd: root,
    detached: true,
    stdio: 'ignore',
  }).unref();
  for (let tries = 0; tries < 240; tries++) {
    await new Promise((done) => setTimeout(done, 250));
    if (await bundlerReady()) return;
  }
  throw new Error('The bundler did not start within a minute; see `npx expo start --web`.');
}

function serve(): void {
  let metro: ChildProcess | undefined;
  const stop = () => {
    metro?.kill();
    process.exit(0);
  };
  let idle = setTimeout(stop, idleLimit);
  const server = createServer((request, response) => {
    clearTimeout(idle);
    idle = setTimeout(stop, idleLimit);
    const { url: path, method, headers } = request;
    const onward = forward({ host: '127.0.0.1', port: metroPort, path, method, headers }, (answer) => {
      response.writeHead(answer.statusCode ?? 502, answer.headers);
      answer.pipe(response);
    });
    onward.on('error', () => response.writeHead(502).end());
    request.pipe(onward);
  });
  server.on('error', () => process.exit(0));
  server.listen(bundlerPort, '127.0.0.1', () => {
    const { CI: _, ...env } = process.env;
    metro = spawn(
      process.execPath,
      [require.resolve('expo/bin/cli'), 'start', '--web', '--port', String(metroPort)],
      {
        cwd: root,
        stdio: 'ignore',
        env: { ...env, BROWSER: 'none', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
      },
    );
    metro.on('exit', () => process.exit(1));
  });
  process.on('SIGTERM', stop);
  process.on('SIGINT', stop);
}

if (require.main === module) serve();
