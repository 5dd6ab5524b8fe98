import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

/** Changes with the source of the demo service and the size of the sample company: what was stored before may not fit. */
function versionOf(folder: string): string {
  const hash = createHash('sha1').update(process.env.DEMO_GOODS ?? '');
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' });
  for (const file of files.filter((name) => /(?<!\.test)\.ts$/.test(name)).sort()) {
    hash.update(readFileSync(join(folder, file)));
  }
  return hash.digest('hex').slice(0, 12);
}

export const version = versionOf(__dirname);
