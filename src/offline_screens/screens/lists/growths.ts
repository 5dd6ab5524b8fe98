/** How the lists of this device get longer. Fifty rows come first unless said otherwise. */
export const growths = {
  /** By ten at the end and at each pull, whatever there is. */
  tens: { step: 10, growOn: 'both', growWhile: 'always' },
  /** By fifty at the end while there are more; a pull loads the list again. */
  fifties: { step: 50, growOn: 'end', pull: 'reload' },
  /** By thirty at the end and at each pull while there are more. */
  thirties: { start: 30, step: 30, growOn: 'both' },
} as const;
