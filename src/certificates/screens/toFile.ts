import type { UploadedFile } from '@/core/api';
import type { CertificateFile } from '../rules/certificates';

/** A picture that was uploaded just now: it has no number of its own before it is saved. */
export const toFile = ({ name, suffix, url }: UploadedFile): CertificateFile => ({
  fileName: name,
  suffix,
  url,
});
