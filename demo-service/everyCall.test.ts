import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { areas } from './areas';

const source = join(__dirname, '../src');
const declared = readdirSync(source, { recursive: true, encoding: 'utf8' })
  .filter((file) => /(?<!\.test)\.tsx?$/.test(file))
  .map((file) => readFileSync(join(source, file), 'utf8'))
  .filter((text) => text.includes("declare module '@/core/api'"))
  .flatMap((text) => [...text.matchAll(/^ {4}'(\/[^']+)': [A-Z]/gm)])
  .map(([, path = '']) => path);

test('the service answers whatever the client may ask', () => {
  expect(declared.length).toBeGreaterThan(400);
  expect(declared.filter((path) => !areas[path])).toEqual([]);
});
