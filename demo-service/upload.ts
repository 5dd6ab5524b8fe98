import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { basename, extname, join } from 'node:path';
import type { ApiResult, UploadedFile } from '../src/core/api/contract';

const folder = join(process.env.DEMO_DATA || join(__dirname, 'data'), 'files');

interface Upload {
  result: ApiResult<UploadedFile>;
  fields: Record<string, string>;
}

/** Keeps the file of a multipart call under a name made from its contents. */
export async function storeUpload(raw: Buffer, contentType: string): Promise<Upload> {
  const form = await new Response(new Uint8Array(raw), {
    headers: { 'Content-Type': contentType },
  }).formData();
  // React Native's type of a form hides that it can be read.
  const parts = new Map(form as unknown as Iterable<[string, string | File]>);
  const fields = Object.fromEntries(
    [...parts].map(([name, value]) => [name, typeof value === 'string' ? value : value.name]),
  );
  const file = parts.get('multipartFile');
  if (!file || typeof file === 'string') return { result: { code: 1, msg: '没有收到文件' }, fields };
  const bytes = Buffer.from(await file.arrayBuffer());
  const digest = createHash('sha1').update(bytes).digest('hex');
  const suffix = extname(file.name).replace(/[^.\w]/g, '') || '.jpg';
  mkdirSync(folder, { recursive: true });
  writeFileSync(join(folder, `${digest}${suffix}`), bytes);
  const item = {
    id: Number.parseInt(digest.slice(0, 7), 16),
    url: `/upload/${digest}${suffix}`,
    name: file.name,
    suffix,
    size: bytes.length,
  };
  return { result: { code: 0, item }, fields };
}

/** Nothing where no such file was uploaded. */
export function readUpload(name: string): Buffer | undefined {
  const file = join(folder, basename(name));
  return existsSync(file) ? readFileSync(file) : undefined;
}
