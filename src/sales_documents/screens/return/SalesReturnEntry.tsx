import { useHeader } from '@/core/nav';
import { useUnsaved } from '@/documents';
import { SalesReturnForm } from './SalesReturnForm';
import { useSalesReturn } from './useSalesReturn';
import { useSaveReturn } from './useSaveReturn';

interface Props {
  /** 0 for a new return. */
  id: number;
  /** The new return starts as a copy of the stored one. */
  copied: boolean;
}

export function SalesReturnEntry({ id, copied }: Props) {
  useHeader({ title: copied ? '复制销售退货单' : id > 0 ? '修改销售退货单' : '新增销售退货单' });
  const opened = useSalesReturn(id, copied);
  const { tracked, saved, leaving } = useUnsaved(opened.work);
  const saving = useSaveReturn({ ...opened, id: copied ? null : id || null, saved });
  return (
    <SalesReturnForm {...opened} {...saving} work={tracked} stored={id > 0 && !copied} leaving={leaving} />
  );
}
