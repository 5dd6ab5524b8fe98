import { AnsweredBy } from '@/core/api';
import { useSubmit, useToList } from '@/core/forms';
import { useHeader, useRouteParams } from '@/core/nav';
import { toast } from '@/core/ui';
import { lineContext, type SavedAs, useWrongLines } from '@/documents';
import { offlineAnswers, saveXsthd } from '@/offline_store';
import {
  returnBody,
  SalesReturnForm,
  useSalesReturn,
  waitingReturnProblem,
  wrongInWaitingReturn,
} from '@/sales_documents';

function OfflineSalesReturn({ id }: { id: number }) {
  useHeader({ title: id ? '修改销售退货单（离线）' : '新增销售退货单（离线）' });
  const opened = useSalesReturn(id, false);
  const { work, lookups, record } = opened;
  const { lists, refilling } = lookups;
  const { wrong, refuse } = useWrongLines(() => wrongInWaitingReturn(work.document, lineContext()));
  const toList = useToList('离线销售退货单');

  const saving = useSubmit<number, SavedAs>({
    record,
    checks: [refilling(() => refuse(waitingReturnProblem(work.current(), lists, lineContext())))],
    send: () => {
      const kept = { id: id || null, status: 0, withDepartment: false } as const;
      return saveXsthd(returnBody(work.current(), lists, kept));
    },
    on: {
      0: () => {
        toast.success('业务单保存成功！', 1000);
        toList();
      },
    },
  });
  return <SalesReturnForm {...opened} stored={id > 0} saving={saving} audited={false} wrong={wrong} />;
}

/** Goods that a customer gives back while there is no network. */
export default function OfflineSalesReturnEntryScreen() {
  const { id = 0 } = useRouteParams<'离线新增销售退货单'>();
  return (
    <AnsweredBy answers={offlineAnswers}>
      <OfflineSalesReturn id={id} />
    </AnsweredBy>
  );
}
