import { apiRequest } from '@/core/api';
import { notSent, useSubmit, useToList } from '@/core/forms';
import { notLoaded } from '@/core/problem';
import { refresh } from '@/core/refresh';
import { toast } from '@/core/ui';
import {
  checkTerms,
  documentStatus,
  postAs,
  type SavedAs,
  saleCompany,
  useUnbought,
  useWrongLines,
} from '@/documents';
import { linesToCheck, returnBody } from '../../rules/return/returnBody';
import { returnProblem, unfinishedReturn, wrongInReturn } from '../../rules/return/returnProblem';
import type { OpenedReturn } from './useSalesReturn';

interface Saved extends OpenedReturn {
  /** Of the stored return that is changed. */
  id: number | null;
  saved: () => void;
}

/** The two ways to save a return. The service looks at its goods first and may ask whether to go on. */
export function useSaveReturn({ id, work, lookups, record, askAgain, saved }: Saved) {
  const { current, document } = work;
  const { lists, refilling } = lookups;
  const { stoppedBy, colorOf } = useUnbought(
    '以下产品未查到采购记录已经用背景颜色标记出来，是否继续保存',
    '保存',
  );
  const { wrong, refuse } = useWrongLines(() => wrongInReturn(document, saleCompany()));
  const toList = useToList('销售退货单记录');
  const lacks = () => unfinishedReturn(current(), saleCompany(), lists);
  const unfinished = refilling(() => refuse(lacks()));

  const saving = useSubmit<null, SavedAs>({
    record,
    checks: [
      () => {
        const missing = checkTerms(current(), []);
        if (missing) askAgain();
        return missing;
      },
      () => refuse(returnProblem(current())),
      // Told before the service looks at the goods, which takes its time.
      refilling(() => lacks()?.text === notLoaded && notLoaded),
    ],
    send: async (post, as) => {
      const stopped = await stoppedBy(
        await apiRequest('/business/sale/back/save/pre/check', linesToCheck(current())),
      );
      if (stopped) return stopped;
      const problem = unfinished();
      if (problem) {
        toast.fail(problem, 1000);
        return { code: notSent };
      }
      const status = as === 'audited' ? documentStatus.audited : documentStatus.draft;
      const withDepartment = saleCompany().saleDepartment;
      return postAs(
        post,
        as,
        { kept: '/business/sale/back/save', audited: '/business/sale/back/one/check' },
        returnBody(current(), lists, { id, status, withDepartment }),
      );
    },
    on: {
      0: () => {
        saved();
        refresh('销售出库单记录');
        refresh('销售单据历史记录');
        toList();
      },
    },
  });
  return { saving, colorOf, wrong };
}
