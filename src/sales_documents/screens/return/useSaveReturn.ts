import { apiRequest } from '@/core/api';
import { notSent, type Post, useLock, useSubmit } from '@/core/forms';
import { refresh } from '@/core/login';
import { toast } from '@/core/ui';
import {
  checkTerms,
  documentStatus,
  type Refusal,
  type SaleLine,
  saleCompany,
  useToList,
  useUnbought,
  useWrongLines,
} from '@/documents';
import { linesToCheck, returnBody, type SalesReturnBody } from '../../rules/return/returnBody';
import { returnProblem, unfinishedReturn, wrongInReturn } from '../../rules/return/returnProblem';
import type { OpenedReturn } from './useSalesReturn';

interface Saving extends OpenedReturn {
  /** Of the stored return that is changed. */
  id: number | null;
  saved: () => void;
}

type Button = ReturnType<typeof useSubmit<null>>;

interface SaveReturn {
  save: Button;
  /** Stores and audits in one step. */
  audit: Button;
  busy: boolean;
  colorOf: (line: SaleLine) => string | undefined;
  wrong?: Refusal;
}

/** The two ways to save a return. The service looks at its goods first and may ask whether to go on. */
export function useSaveReturn({ id, work, lookups, record, askAgain, saved }: Saving): SaveReturn {
  const { current, document } = work;
  const { lists, refilling } = lookups;
  const { stoppedBy, colorOf } = useUnbought(
    '以下产品未查到采购记录已经用背景颜色标记出来，是否继续保存',
    '保存',
  );
  const { wrong, refuse } = useWrongLines(() => wrongInReturn(document, saleCompany()));
  const toList = useToList('销售退货单记录');
  const unfinished = refilling(() => unfinishedReturn(current(), saleCompany(), lists), refuse);

  const send = (status: SalesReturnBody['status']) => async (post: Post) => {
    const stopped = await stoppedBy(
      await apiRequest('/business/sale/back/save/pre/check', linesToCheck(current())),
    );
    if (stopped) return stopped;
    const problem = unfinished();
    if (problem) {
      toast.fail(problem, 1000);
      return { code: notSent };
    }
    const withDepartment = saleCompany().saleDepartment;
    return post(
      status === documentStatus.audited ? '/business/sale/back/one/check' : '/business/sale/back/save',
      returnBody(current(), lists, { id, status, withDepartment }),
    );
  };
  const lock = useLock();
  const common = {
    lock,
    record,
    checks: [
      () => {
        const missing = checkTerms({ ...current(), promotions: [] }, false);
        if (missing) askAgain();
        return missing;
      },
      () => {
        const problem = returnProblem(current());
        if (problem) refuse(problem);
        return problem;
      },
    ],
    on: {
      0: () => {
        saved();
        refresh('销售出库单记录');
        refresh('销售单据历史记录');
        toList();
      },
    },
  };
  const save = useSubmit({ ...common, send: send(documentStatus.draft) });
  const audit = useSubmit({ ...common, send: send(documentStatus.audited) });
  return {
    save,
    audit,
    busy: lock.busy,
    colorOf,
    wrong,
  };
}
