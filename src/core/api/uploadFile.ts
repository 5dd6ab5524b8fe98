import type { LocalFile } from '../ports/filePart';
import { apiUpload } from './apiUpload';
import type { ApiResult, UploadedFile } from './contract';

/** Stores a file that a record will name; `type` is the code that the service keeps it under. */
export function uploadFile({ path, mime, name }: LocalFile, type = 1): Promise<ApiResult<UploadedFile>> {
  return apiUpload('/common/file/upload/minio', { body: { file: { path, mime, name }, type } });
}
