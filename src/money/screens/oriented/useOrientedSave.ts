import type { ApiResult } from '@/core/api';
import { type Check, type Post, type SubmitConfig, useSubmit, useToList } from '@/core/forms';
import { offerActions } from '@/core/records';
import type { SavedAs } from '@/documents';

interface Props extends Pick<SubmitConfig<null>, 'record' | 'checkMs'> {
  checks: readonly Check[];
  list: '定向预收款' | '定向预付款';
  send: (post: Post, as: SavedAs) => Promise<ApiResult<null>>;
}

/** Stores money paid in advance, to be audited later or at once, and goes to the list that shows it. */
export function useOrientedSave({ list, ...rules }: Props) {
  const toList = useToList(list);
  const { submit, busy } = useSubmit<null, SavedAs>({ ...rules, on: { 0: toList } });
  return {
    busy,
    operate: () =>
      offerActions(undefined, [
        { text: '完成', run: () => submit('kept') },
        { text: '审核', run: () => submit('audited') },
      ]),
  };
}
