import type { UploadedFile } from '@/core/api';
import type { FileRef } from '../rules/files';

/** The file type codes that go with an upload. */
export const photoType = { company: 1, personal: 4 } as const;

export const photoOf = ({ name, suffix, url }: UploadedFile): FileRef => ({ fileName: name, suffix, url });
