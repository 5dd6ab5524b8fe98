import type { ApiResult } from '@/core/api';
import { type RecordAction, type RowTools, removeDocument } from '@/core/records';
import { alertBox } from '@/core/ui';

/** Posts are written on the computer. */
export const editElsewhere = () =>
  alertBox({ title: '提示', text: '暂不支持在此编辑！', buttons: [{ text: '关闭' }] });

/** Deletes at once; the list that loads again says that it worked. */
export const deletion = ({ reload }: RowTools, send: () => Promise<ApiResult<null>>): RecordAction => ({
  text: '删除',
  danger: true,
  run: async () => {
    if (await removeDocument(send, { done: () => {} })) reload();
  },
});
