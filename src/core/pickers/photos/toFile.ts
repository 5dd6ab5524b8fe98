import type { UploadedFile } from '../../api/contract';

/** An uploaded file as most records hold it. */
export const toFile = ({ name, suffix, url }: UploadedFile) => ({ fileName: name, suffix, url });
