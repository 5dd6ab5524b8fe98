/** Lists that grow by ten, whatever the service counted, and say nothing when a load fails. */
export const byTens = {
  step: 10,
  growOn: 'both',
  growWhile: 'always',
  refused: { show: 'none' },
} as const;

/** They ask with every letter that is typed. */
export const whileTyping = { on: 'key', trim: true, size: 'keep' } as const;
