import { AnsweredBy } from '@/core/api';
import { useSubmit, useToList } from '@/core/forms';
import { useHeader, useRouteParams } from '@/core/nav';
import { toast } from '@/core/ui';
import { documentStatus, lineContext, refundFault, type SavedAs, useWrongLines } from '@/documents';
import { offlineAnswers, saveCgthd } from '@/offline_store';
import { PurchaseReturnForm, returnBody, returnProblem, usePurchaseReturn, wrongInReturn } from '@/purchase';

function OfflinePurchaseReturn({ id }: { id: number }) {
  useHeader({ title: id ? '修改采购退货单(离线)' : '新增采购退货单(离线)' });
  const opened = usePurchaseReturn(id);
  const { work, lists, record } = opened;
  const { current, document } = work;
  const { wrong, refuse } = useWrongLines(() => wrongInReturn(document, lineContext()));
  const toList = useToList('离线采购退货单');

  const saving = useSubmit<number, SavedAs>({
    record,
    checkMs: 2000,
    checks: [() => refuse(returnProblem(current(), lineContext()) ?? refundFault(current().accounts))],
    send: (_, as) => {
      const status = as === 'audited' ? documentStatus.audited : documentStatus.unaudited;
      const { totalNumber } = current().header;
      return saveCgthd({ ...returnBody(current(), { id: id || null, status }, lists), totalNumber });
    },
    on: {
      0: () => {
        toast.success('订单保存成功！', 2000);
        toList();
      },
    },
  });
  return <PurchaseReturnForm {...opened} saving={saving} wrong={wrong} />;
}

/** Goods that go back to a supplier while there is no network. */
export default function OfflinePurchaseReturnEntryScreen() {
  const { id = 0 } = useRouteParams<'离线新增采购退货单'>();
  return (
    <AnsweredBy answers={offlineAnswers}>
      <OfflinePurchaseReturn id={id} />
    </AnsweredBy>
  );
}
