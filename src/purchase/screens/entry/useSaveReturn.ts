import { apiRequest } from '@/core/api';
import { type Check, type Post, type RecordState, useLock, useSubmit } from '@/core/forms';
import { documentStatus, lineContext, useToList, useUnbought, useWrongLines, type Work } from '@/documents';
import type { PurchaseLookups } from '../../rules/document/purchaseBody';
import type { PurchaseDocument } from '../../rules/document/purchaseDocument';
import {
  returnBody,
  returnedLines,
  returnProblem,
  type SentReturn,
  wrongInReturn,
} from '../../rules/purchaseReturn';

interface Returned {
  work: Work<PurchaseDocument>;
  lists: PurchaseLookups;
  /** Of a stored return. */
  id: number | null;
  record?: RecordState<unknown>;
  /** Why it can't be saved yet. */
  check: Check;
}

const unboughtWords = '以下产品未找到采购记录，未找到采购记录的产品已经用背景色标注，是否继续保存';

/** Saves a return, or audits it at once. The service first looks whether its goods were bought from the supplier. */
export function useSaveReturn({ work, lists, id, record, check }: Returned) {
  const { document, current } = work;
  const { stoppedBy, colorOf } = useUnbought(unboughtWords);
  const { wrong, refuse } = useWrongLines(() => wrongInReturn(document, lineContext()));
  const toList = useToList('采购退货单列表');
  const lock = useLock();

  const way = (status: SentReturn['status']) => ({
    lock,
    record,
    checks: [check],
    send: async (post: Post) => {
      const stopped = await stoppedBy(
        await apiRequest('/purchase/return/goods/save/pre/check', {
          merchantId: current().header.merchantId,
          businessItemList: returnedLines(current().returns),
        }),
      );
      if (stopped) return stopped;
      const msg = returnProblem(current(), lineContext());
      if (msg) {
        refuse(msg);
        return { code: 1, msg };
      }
      const path =
        status === documentStatus.audited ? '/purchase/return/goods/check' : '/purchase/return/goods/save';
      return post(path, returnBody(current(), { id, status }, lists));
    },
    on: { 0: toList },
  });
  return {
    save: useSubmit(way(documentStatus.unaudited)),
    audit: useSubmit(way(documentStatus.audited)),
    busy: lock.busy,
    colorOf,
    wrong,
  };
}
