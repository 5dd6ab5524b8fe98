const memories: (() => void)[] = [];

let user = Symbol();

/** For what a module remembers of the signed-in user in a variable: `forget` runs before the next user is shown anything. */
export function ofOneUser(forget: () => void): void {
  memories.push(forget);
}

/** What it returns tells later whether nobody else has signed in since. */
export function sameUser(): () => boolean {
  const now = user;
  return () => now === user;
}

export function forgetMemories(): void {
  user = Symbol();
  for (const forget of memories) forget();
}
