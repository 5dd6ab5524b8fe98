/** Lists that load at every key, show ten rows more at every pull, and keep still when they are refused. */
export const searchedByKey = {
  step: 10,
  growOn: 'pull',
  growWhile: 'always',
  search: { on: 'key', trim: true, size: 'keep' },
  refused: { show: 'none' },
} as const;
