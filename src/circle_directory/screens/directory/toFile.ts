import type { UploadedFile } from '@/core/api';

/** An uploaded picture as what is published holds it. */
export const toFile = ({ url, name, suffix }: UploadedFile) => ({ url, fileName: name, suffix });
