import { imageUrl } from '@/core/api';
import { download } from '@/core/ports/download';
import { toast } from '@/core/ui';

/** Keeps a file of the image server under its own name. */
export async function downloadFile(path: string | undefined): Promise<void> {
  if (!path) {
    toast.fail('文件路径为空，无法下载！', 1000);
    return;
  }
  try {
    const kept = await download(imageUrl(path), path.slice(path.lastIndexOf('/') + 1));
    if (kept) toast.success('下载成功！', 1000);
  } catch (failure) {
    toast.fail(`下载出错：${failure instanceof Error ? failure.message : failure}`, 2000);
  }
}
