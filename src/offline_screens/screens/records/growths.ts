/** How the lists of this device get longer. All begin with fifty rows. */
export const growths = {
  /** By ten at the end and at each pull, whatever there is. */
  tens: { step: 10, growOn: 'both', growWhile: 'always' },
  /** By fifty at the end while there are more; a pull loads the list again. */
  fifties: { step: 50, growOn: 'end', pull: 'reload' },
} as const;
