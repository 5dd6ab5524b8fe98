import { useHeader, useRouteParams } from '@/core/nav';
import { PurchaseReturnForm } from './entry/PurchaseReturnForm';
import { usePurchaseReturn } from './entry/usePurchaseReturn';
import { useSaveReturn } from './entry/useSaveReturn';

export default function PurchaseReturnEntryScreen() {
  const { id = 0 } = useRouteParams<'修改采购退货单'>();
  const isNew = !(id > 0);
  useHeader({ title: isNew ? '新增采购退货单' : '修改采购退货单' });
  const opened = usePurchaseReturn(id);
  const saved = useSaveReturn({ ...opened, id: isNew ? null : id });
  return <PurchaseReturnForm {...opened} {...saved} />;
}
