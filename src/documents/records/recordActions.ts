import type { ApiResult } from '@/core/api';
import { actionSheet, confirmDelete, toast } from '@/core/ui';

export interface RecordAction {
  text: string;
  danger?: true;
  run: () => unknown;
}

/** Offers what can be done with a stored document and does what the user chose. */
export async function offerActions(
  title: string | undefined,
  actions: readonly RecordAction[],
): Promise<void> {
  const chosen = await actionSheet({
    title,
    actions: actions.map(({ text, danger }) => ({ text, danger })),
  });
  actions[chosen]?.run();
}

/** Deletes a stored document once the user has confirmed it; true when it is gone. */
export async function deleteDocument(
  code: string | undefined,
  send: () => Promise<ApiResult<unknown>>,
): Promise<boolean> {
  return (await confirmDelete(code, '是否确定删除')) && removeDocument(send);
}

/** Deletes a stored document at once; true when it is gone. */
export async function removeDocument(send: () => Promise<ApiResult<unknown>>): Promise<boolean> {
  // A second tap would otherwise reach the row below and offer the document that is going.
  const deleted = toast.loading(undefined, true);
  const { code: answer, msg = '' } = await send();
  deleted();
  if (answer === 0) toast.success('删除成功！', 1000);
  else toast.fail(msg);
  return answer === 0;
}
