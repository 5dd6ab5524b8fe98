import type { ApiResult } from '@/core/api';
import { answering, refused } from '../answering';
import { ownRow } from '../people/staff';
import { deleteStored } from './documentStore';

async function deleteDocument(id: number | undefined, words: string): Promise<ApiResult<void>> {
  if (!id) return refused('参数不能为空！');
  return answering(async (worker) => {
    await ownRow(worker, '操作');
    await deleteStored(worker, id, words);
  });
}

const order = '销售业务单删除成功！';

/** Takes a document off this device, of whatever kind it is; the log keeps the words. */
export const delXsd = (id?: number) => deleteDocument(id, order);
export const delCgd = delXsd;
export const delCgthd = delXsd;
export const delXsthd = (id?: number) => deleteDocument(id, '销售退货业务单删除成功！');
