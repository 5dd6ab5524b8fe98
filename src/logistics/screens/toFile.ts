import type { UploadedFile } from '@/core/api';

/** An uploaded photo as this area's records hold it. */
export const toFile = ({ url, name, suffix }: UploadedFile) => ({ url, fileName: name, suffix });
