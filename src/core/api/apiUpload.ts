import { filePart, type LocalFile } from '../ports/filePart';
import { send, signedIn, transportFailure, withAntiRepeat } from './apiRequest';
import { identityHeaders } from './clientHeader';
import { type ApiResult, answerCodes } from './contract';

const uploadLimit = 120_000;

interface UploadOptions {
  body: { file: LocalFile } & Record<string, string | number | boolean | undefined | LocalFile>;
  headers?: Record<string, string>;
}

/**
 * One multipart POST with the file under "multipartFile" and the other fields as texts. The platform writes the
 * content type itself: only it knows the boundary between the parts.
 */
export async function apiUpload<T = unknown>(
  path: string,
  options: UploadOptions,
  extraHeaders?: Record<string, string>,
): Promise<ApiResult<T>> {
  return (await signedIn(path, () => upload(path, options, extraHeaders))) as ApiResult<T>;
}

async function upload(
  path: string,
  { body, headers }: UploadOptions,
  extraHeaders?: Record<string, string>,
): Promise<ApiResult> {
  const allHeaders = withAntiRepeat({
    Accept: 'application/json',
    ...headers,
    ...identityHeaders(),
    ...extraHeaders,
  });
  try {
    const { file, ...fields } = body;
    const form = new FormData();
    for (const [name, value] of Object.entries(fields)) form.append(name, String(value ?? ''));
    const part = await filePart(file);
    form.append('multipartFile', part.value as Blob, part.name);
    const result = await send(path, { method: 'POST', headers: allHeaders, body: form }, uploadLimit);
    if (result.code === answerCodes.notReached) console.warn('ajax is error!', path, result.msg);
    return result;
  } catch (failure) {
    console.warn('ajax is error!', path, failure);
    return transportFailure('无法读取文件');
  }
}
