import { isAssetTypeAnImage } from './numbers';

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

/** Whether it can be drawn. A photo that has not left the device has no ending. */
export const isPicture = ({ url }: { url?: string | null }) =>
  isAssetTypeAnImage(url) || !/\.\w+$/.test(url ?? '');

/** What a file is called where it can't be drawn. */
export const fileLabel = ({ fileName, url }: { fileName?: string; url?: string | null }) =>
  fileName || `查看 ${url?.slice(url.lastIndexOf('/') + 1) ?? ''}`;
