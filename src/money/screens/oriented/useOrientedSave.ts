import type { ApiResult } from '@/core/api';
import { type Post, type SubmitConfig, useLock, useSubmit } from '@/core/forms';
import { offerActions } from '@/core/records';
import { useToList } from '@/documents';

interface Props extends Pick<SubmitConfig<null>, 'record' | 'checks' | 'checkMs'> {
  list: '定向预收款' | '定向预付款';
  /** The state of an audited record. */
  audited: 2 | 4;
  send: (post: Post, how: 'save' | 'check', status: number) => Promise<ApiResult<null>>;
}

/** Stores money paid in advance, to be audited later or at once, and goes to the list that shows it. */
export function useOrientedSave({ list, audited, send, ...rules }: Props) {
  const lock = useLock();
  const toList = useToList(list);
  const saveAs = (how: 'save' | 'check', status: number) => ({
    ...rules,
    lock,
    send: (post: Post) => {
      // The audit moves the money, also that of a stored record.
      const once: Post = (path, body) => post(path, body, true);
      return send(how === 'check' ? once : post, how, status);
    },
    on: { 0: toList },
  });
  const done = useSubmit(saveAs('save', 0));
  const checked = useSubmit(saveAs('check', audited));
  return {
    busy: lock.busy,
    operate: () =>
      offerActions(undefined, [
        { text: '完成', run: done.submit },
        { text: '审核', run: checked.submit },
      ]),
  };
}
