import type { ApiResult } from '@/core/api';
import { type Check, type Post, type SubmitConfig, useSubmit } from '@/core/forms';
import { offerActions } from '@/core/records';
import { useToList } from '@/documents';

interface Props extends Pick<SubmitConfig<null>, 'record' | 'checkMs'> {
  checks: readonly Check[];
  list: '定向预收款' | '定向预付款';
  /** The state of an audited record. */
  audited: 2 | 4;
  send: (post: Post, how: 'save' | 'check', status: number) => Promise<ApiResult<null>>;
}

/** Stores money paid in advance, to be audited later or at once, and goes to the list that shows it. */
export function useOrientedSave({ list, audited, send, ...rules }: Props) {
  const toList = useToList(list);
  const { submit, busy } = useSubmit({
    ...rules,
    send: (post, how: 'save' | 'check') => {
      if (how === 'save') return send(post, how, 0);
      // The audit moves the money, also that of a stored record.
      return send((path, body) => post(path, body, true), how, audited);
    },
    on: { 0: toList },
  });
  return {
    busy,
    operate: () =>
      offerActions(undefined, [
        { text: '完成', run: () => submit('save') },
        { text: '审核', run: () => submit('check') },
      ]),
  };
}
