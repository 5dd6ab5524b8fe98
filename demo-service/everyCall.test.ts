import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { areas } from './areas';

const source = join(__dirname, '../src');
const declared = readdirSync(source, { recursive: true, encoding: 'utf8' })
  .filter((file) => /\bcontract\.ts$/.test(file))
  .flatMap((file) => [
    ...readFileSync(join(source, file), 'utf8').matchAll(/^ {4}'(\/[^']+)': (?:Call|Posting)</gm),
  ])
  .map(([, path = '']) => path);

/** A list of the supplier picker that no screen opens yet. */
const unasked = ['/certificates/ask/cert/supplier/list'];

test('the service answers whatever the client may ask', () => {
  expect(declared.length).toBeGreaterThan(400);
  expect(declared.filter((path) => !areas[path])).toEqual(unasked);
});
