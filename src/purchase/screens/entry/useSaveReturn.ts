import { apiRequest } from '@/core/api';
import { type Check, type RecordState, useSubmit, useToList } from '@/core/forms';
import {
  documentStatus,
  lineContext,
  postAs,
  type SavedAs,
  useUnbought,
  useWrongLines,
  type Work,
} from '@/documents';
import type { PurchaseLookups } from '../../rules/document/purchaseBody';
import type { PurchaseDocument } from '../../rules/document/purchaseDocument';
import { returnBody, returnedLines, returnProblem, wrongInReturn } from '../../rules/purchaseReturn';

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
  const saving = useSubmit<null, SavedAs>({
    record,
    checks: [check],
    send: async (post, as) => {
      const stopped = await stoppedBy(
        await apiRequest('/purchase/return/goods/save/pre/check', {
          merchantId: current().header.merchantId,
          businessItemList: returnedLines(current().returns),
        }),
      );
      if (stopped) return stopped;
      const msg = refuse(returnProblem(current(), lineContext()));
      if (msg) return { code: 1, msg };
      const status = as === 'audited' ? documentStatus.audited : documentStatus.unaudited;
      const paths = { kept: '/purchase/return/goods/save', audited: '/purchase/return/goods/check' } as const;
      return postAs(post, as, paths, returnBody(current(), { id, status }, lists));
    },
    on: { 0: toList },
  });
  return { saving, colorOf, wrong };
}
