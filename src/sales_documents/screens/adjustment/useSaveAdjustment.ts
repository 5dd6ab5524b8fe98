import { type Post, type RecordState, useLock, useSubmit } from '@/core/forms';
import { toast } from '@/core/ui';
import {
  documentStatus,
  type lookup,
  type SaleDocument,
  saleCompany,
  type useLookups,
  useToList,
  useWrongLines,
  type Work,
} from '@/documents';
import { adjustmentBody, type SalesAdjustmentBody } from '../../rules/adjustment/adjustmentBody';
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

  const send = (status: SalesAdjustmentBody['status']) => (post: Post) => {
    const withDepartment = saleCompany().saleDepartment;
    return post(
      status === documentStatus.audited ? '/business/sale/adjust/approve' : '/business/sale/adjust/save',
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
    save: useSubmit({ ...common, send: send(documentStatus.unaudited) }),
    audit: useSubmit({ ...common, send: send(documentStatus.audited) }),
    busy: lock.busy,
    wrong,
  };
}
