/*
 * Shows one supplier's menu, with its name as the header's title. The working entries come from
 * supplierEntries, which the supplier list uses for its actions too, and are mixed here with
 * entries that have no screen yet.
 */
import ClipboardCheck from 'lucide-react-native/icons/clipboard-check';
import FilePlus from 'lucide-react-native/icons/file-plus';
import House from 'lucide-react-native/icons/house';
import Package from 'lucide-react-native/icons/package';
import Presentation from 'lucide-react-native/icons/presentation';
import { useHeader, useRouteParams } from '@/core/nav';
import { alertBox, Badge, Cell, Group, Page } from '@/core/ui';
import { useUnreadAnnouncements } from '../announcements/useUnreadAnnouncements';
import { supplierEntries } from './supplierEntries';

/**
 * Shared by the entries that have nothing to open; they answer with a notice.
 */
const run = () => alertBox({ title: '温馨提示', text: '敬请期待' });

/** Everything that the buyer does with one supplier. */
export default function MySupplierCenterScreen() {
  const { supplierId = 0, supplierName } = useRouteParams<'mysuppliercenter'>();
  const { unread } = useUnreadAnnouncements();
  useHeader({ title: supplierName });
  const { orders, order, announcements, targets, expenses, reconciliations } = supplierEntries({
    supplierId,
    supplierName,
  });
  // The order here is the order on the screen. The text serves as the key, so no two entries may
  // share it. The announcements entry is recognised by identity when the unread badge is placed,
  // so it must go in as the same object and not as a copy.
  const entries = [
    orders,
    order,
    announcements,
    { text: '首页', icon: House, run },
    { text: '产品列表', icon: Package, run },
    targets,
    { text: '陈列申请', icon: FilePlus, run },
    { text: '陈列检核', icon: ClipboardCheck, run },
    { text: '陈列列表', icon: Presentation, run },
    expenses,
    reconciliations,
  ];
  return (
    <Page>
      <Group divided>
        {entries.map((entry) => (
          <Cell
            key={entry.text}
            label={entry.text}
            icon={entry.icon}
            right={entry === announcements && <Badge count={unread.get(supplierId) ?? 0} />}
            onPress={entry.run}
          />
        ))}
      </Group>
    </Page>
  );
}
