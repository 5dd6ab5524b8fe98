import type { LucideIcon } from 'lucide-react-native';
import { type ApiResult, answerCodes } from '../api';
import { refresh } from '../refresh';
import { actionSheet, confirmDelete, toast } from '../ui';

export interface RecordAction {
  text: string;
  danger?: boolean;
  icon?: LucideIcon;
  run: () => unknown;
}

/** Offers what can be done with a stored document and does what the user chose. */
export async function offerActions(
  title: string | undefined,
  actions: readonly RecordAction[],
): Promise<void> {
  const chosen = await actionSheet({
    title,
    actions: actions.map(({ text, danger, icon }) => ({ text, danger, icon })),
  });
  actions[chosen]?.run();
}

/** What most lists offer, in their order. */
const usual = {
  view: '详情',
  copy: '复制',
  edit: '修改(未审核)',
  /** In lists that don't tell of an audit. */
  change: '修改',
  audit: '审核',
  print: '打印',
  remove: '删除',
} as const;

type Usual = keyof typeof usual;

/** The usual actions of a stored document, without those that it has no function for. `words` replaces what they are called. */
export function usualActions(
  runs: Partial<Record<Usual, (() => unknown) | false>>,
  words: Partial<Record<Usual, string>> = {},
): RecordAction[] {
  return (Object.keys(usual) as Usual[]).flatMap((name) => {
    const run = runs[name];
    return run ? [{ text: words[name] ?? usual[name], run, ...(name === 'remove' && { danger: true }) }] : [];
  });
}

interface DeletionWords {
  /** Both get the service's own message. */
  done?: (msg: string) => void;
  refused?: (msg: string) => void;
}

/** Deletes a stored document once the user has confirmed it; true when it is gone. */
export async function deleteDocument(
  code: string | undefined,
  send: () => Promise<ApiResult<unknown>>,
  words?: DeletionWords,
): Promise<boolean> {
  return (await confirmDelete(code, '是否确定删除')) && removeDocument(send, words);
}

/** Deletes a stored document at once; true when it is gone. */
export async function removeDocument(
  send: () => Promise<ApiResult<unknown>>,
  { done = () => toast.success('删除成功！', 1000), refused = (msg) => toast.fail(msg) }: DeletionWords = {},
): Promise<boolean> {
  // A second tap would otherwise reach the row below and offer the document that is going.
  const deleted = toast.blocking();
  const { code: answer, msg = '' } = await send();
  deleted();
  (answer === 0 ? done : refused)(msg);
  // It may be gone all the same.
  if (answer === answerCodes.notReached) refresh('没有答复的提交');
  return answer === 0;
}
