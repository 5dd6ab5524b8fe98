export interface SortOption {
  /** The text, and what tells the entries apart. */
  title: string;
  sort: '' | 'up' | 'down';
}

const after = { '': 'up', up: 'down', down: '' } as const;

/** The list after a tap on one entry: no order, up, down, no order. */
export function nextSort(options: readonly SortOption[], title: string, multiple = true): SortOption[] {
  return options.map((option) => {
    if (option.title === title) return { ...option, sort: after[option.sort] };
    return multiple ? { ...option } : { ...option, sort: '' };
  });
}
