/** A file on the image server, as records hold it. */
export interface StoredFile {
  /** Only files that were saved with their record have one. */
  id?: number;
  fileName?: string;
  suffix?: string;
  /** Relative to the image server. */
  url?: string;
}

/** What a record is sent with: its stored files carry more than the service takes back. */
export const sentFile = ({ fileName, suffix, url }: StoredFile) => ({ fileName, suffix, url });
