import type { ListBehaviour } from './listConfig';

// What many lists have in common.

/** Ten rows more at the end and at each pull, whatever the service counted. */
export const byTens = { step: 10, growOn: 'both', growWhile: 'always' } as const satisfies ListBehaviour;

/** Asks with every letter that is typed, at the length reached. */
export const whileTyping = {
  search: { on: 'key', trim: true, size: 'keep' },
} as const satisfies ListBehaviour;

/** Leaves it to the list's own place to say that a load was refused. */
export const quiet = { refused: { show: 'none' } } as const satisfies ListBehaviour;
