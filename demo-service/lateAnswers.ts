import { createHash } from 'node:crypto';

/** With `LATE` set to a number each answer comes up to two seconds late, in an order that the number decides. */
const seed = process.env.LATE;
const delays = [0, 150, 700, 2000];
let calls = 0;

export async function delayAnswer(path: string): Promise<void> {
  if (!seed) return;
  calls += 1;
  const [chance = 0] = createHash('sha1').update([seed, calls, path].join()).digest();
  await new Promise((done) => setTimeout(done, delays[chance % delays.length]));
}
