import { type Post, type RecordState, useLock, useSubmit } from '@/core/forms';
import { toast } from '@/core/ui';
import {
  type lookup,
  type SaleDocument,
  saleCompany,
  type useLookups,
  useToList,
  useWrongLines,
  type Work,
} from '@/documents';
import { adjustmentBody } from '../../rules/adjustment/adjustmentBody';
import { adjustmentProblem, wrongInAdjustment } from '../../rules/adjustment/adjustmentProblem';

interface Saving {
  work: Work<SaleDocument>;
  lookups: ReturnType<typeof useLookups<typeof lookup>>;
  record?: RecordState<unknown>;
}

/** The two ways to save an adjustment: for an audit to come, or audited at once. */
export function useSaveAdjustment({ work, lookups, record }: Saving) {
  const { current, document } = work;
  const { lists, refilling } = lookups;
  const { wrong, refuse } = useWrongLines(() => wrongInAdjustment(document, saleCompany()));
  const toList = useToList('销售调整单记录');
  const lock = useLock();

  const send = (status: 3 | 4) => (post: Post) => {
    const withDepartment = saleCompany().saleDepartment;
    return post(
      status === 4 ? '/business/sale/adjust/approve' : '/business/sale/adjust/save',
      adjustmentBody(current(), lists, { status, withDepartment }),
    );
  };
  const common = {
    lock,
    record,
    checks: [refilling(() => adjustmentProblem(current(), saleCompany(), lists), refuse)],
    on: {
      0: () => {
        toast.success('销售调整单保存成功！');
        toList();
      },
    },
  };
  return {
    save: useSubmit({ ...common, send: send(3) }),
    audit: useSubmit({ ...common, send: send(4) }),
    busy: lock.busy,
    wrong,
  };
}
