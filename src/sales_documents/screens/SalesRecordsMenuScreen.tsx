import FilePenLine from 'lucide-react-native/icons/file-pen-line';
import ReceiptText from 'lucide-react-native/icons/receipt-text';
import Undo2 from 'lucide-react-native/icons/undo-2';
import { openRoute, useLeave } from '@/core/nav';
import { Cell, Group, Page } from '@/core/ui';

const records = [
  { name: '销售订单记录', icon: ReceiptText },
  { name: '销售出库单记录', icon: ReceiptText },
  { name: '销售退货单记录', icon: Undo2 },
  { name: '销售调整单记录', icon: FilePenLine },
] as const;

/** The stored sales documents by kind. */
export default function SalesRecordsMenuScreen() {
  useLeave({ to: { header: '应用' } });
  return (
    <Page>
      <Group divided>
        {records.map(({ name, icon }) => (
          <Cell key={name} label={name} icon={icon} onPress={() => openRoute(name)} />
        ))}
      </Group>
    </Page>
  );
}
