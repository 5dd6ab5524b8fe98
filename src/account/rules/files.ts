/** A file on the image server, as the account and company services spell it. */
export interface FileRef {
  fileName?: string;
  suffix?: string;
  /** Relative to the image server. */
  url?: string;
}

/** One side of an identity card: 1 the front, 2 the back. */
export interface CardFile extends FileRef {
  indx: 1 | 2;
}

/** Stored files carry more than the service takes back. */
export const fileRef = ({ fileName, suffix, url }: FileRef): FileRef => ({ fileName, suffix, url });

export const cardSide = (files: readonly CardFile[] | null | undefined, side: 1 | 2): FileRef | undefined =>
  files?.find(({ indx }) => indx === side);
