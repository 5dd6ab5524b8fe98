import type { StoredFile } from '@/core/storedFile';

/** One side of an identity card: 1 the front, 2 the back. */
export interface CardFile extends StoredFile {
  indx: 1 | 2;
}

export const cardSide = (
  files: readonly CardFile[] | null | undefined,
  side: 1 | 2,
): StoredFile | undefined => files?.find(({ indx }) => indx === side);
