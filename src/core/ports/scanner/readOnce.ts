/** A camera reads the same code many times a second; it counts once while it stays in view. */
const sameReadMs = 2000;

export interface LastRead {
  text: string;
  at: number;
}

export function isNewRead(last: LastRead | undefined, read: LastRead): boolean {
  return !last || last.text !== read.text || read.at - last.at > sameReadMs;
}
