import { spawn } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

interface Service {
  url: string;
  stop: () => void;
}

/** A demo service on a free port, whose data goes when it stops. */
export async function startService(settings: Record<string, string>): Promise<Service> {
  const data = mkdtempSync(join(tmpdir(), 'brisvane-data-'));
  const service = spawn(process.execPath, ['--import', 'tsx', 'demo-service/index.ts'], {
    cwd: join(__dirname, '..'),
    env: { ...process.env, PORT: '0', DEMO_DATA: data, ...settings },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  service.on('exit', () => rmSync(data, { recursive: true, force: true }));
  const url = await new Promise<string>((found, failed) => {
    service.stdout.on('data', (text) => {
      const address = /http:\/\/localhost:\d+/.exec(String(text));
      if (address) found(address[0]);
    });
    service.on('exit', () => failed(new Error('The demo service did not start.')));
  });
  return { url, stop: () => service.kill() };
}
