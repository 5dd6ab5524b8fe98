/*
 * Checks an adjustment and sends it, either to wait for an audit or audited at once. The form
 * supplies work, lookups and record, and gets back the saving state and the wrong lines to mark. A
 * successful save shows a message and then goes to the list of adjustments.
 */
import { type RecordState, type useLookups, useSubmit, useToList } from '@/core/forms';
import { toast } from '@/core/ui';
import {
  documentStatus,
  type lookup,
  postAs,
  type SaleDocument,
  type SavedAs,
  saleCompany,
  useWrongLines,
  type Work,
} from '@/documents';
import { adjustmentBody } from '../../rules/adjustment/adjustmentBody';
import { adjustmentProblem, wrongInAdjustment } from '../../rules/adjustment/adjustmentProblem';

interface Saved {
  work: Work<SaleDocument>;
  lookups: ReturnType<typeof useLookups<typeof lookup>>;
  record?: RecordState<unknown>;
}

/** The two ways to save an adjustment: for an audit to come, or audited at once. */
export function useSaveAdjustment({ work, lookups, record }: Saved) {
  const { current, document } = work;
  const { lists, refilling } = lookups;
  // Marks are computed from the rendered document, whereas the check and the request below call
  // current() to read the work at the moment of saving.
  const { wrong, refuse } = useWrongLines(() => wrongInAdjustment(document, saleCompany()));
  const toList = useToList('销售调整单记录');
  const saving = useSubmit<null, SavedAs>({
    record,
    checks: [refilling(() => refuse(adjustmentProblem(current(), saleCompany(), lists)))],
    // The chosen way decides both the address and the status in the body, so the two cannot
    // disagree. Anything but 'audited' is sent as unaudited.
    send: (post, as) => {
      const status = as === 'audited' ? documentStatus.audited : documentStatus.unaudited;
      const withDepartment = saleCompany().saleDepartment;
      return postAs(
        post,
        as,
        { kept: '/business/sale/adjust/save', audited: '/business/sale/adjust/approve' },
        adjustmentBody(current(), lists, { status, withDepartment }),
      );
    },
    on: {
      0: () => {
        toast.success('销售调整单保存成功！');
        toList();
      },
    },
  });
  return { saving, wrong };
}
