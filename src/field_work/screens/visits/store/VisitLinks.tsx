import Camera from 'lucide-react-native/icons/camera';
import FilePlus from 'lucide-react-native/icons/file-plus';
import HandCoins from 'lucide-react-native/icons/hand-coins';
import History from 'lucide-react-native/icons/history';
import Presentation from 'lucide-react-native/icons/presentation';
import ReceiptText from 'lucide-react-native/icons/receipt-text';
import { apiRequest } from '@/core/api';
import { openRoute, type RouteParams, useWhileShown } from '@/core/nav';
import { Group, IconGrid, scrollableAlert, toast } from '@/core/ui';
import { IconTile } from '@/core/ui/menuIcons';

interface Props {
  customer: { id: number; name: string };
  /** What an order is written for, and the visit that it leads back to. */
  order: NonNullable<RouteParams['进店拜访']>;
  onPhoto: () => void;
}

/** What a salesman does in the store besides looking around. */
export function VisitLinks({ customer, order, onPhoto }: Props) {
  const whileShown = useWhileShown();
  const about = { customerId: customer.id };
  const check = async () => {
    const answer = await whileShown(apiRequest('/display/terminal/check/visit/entrance', customer.id));
    if (!answer) return;
    const { code, item: ids, msg } = answer;
    if (code !== 0) scrollableAlert('警告', msg);
    else if (ids) openRoute('新增陈列检查', { ids, goBack: true });
    else toast.success('当前客户未查到陈列检查记录!', 1000);
  };
  const links = [
    {
      label: '历史单据',
      icon: History,
      run: () => openRoute('历史明细', { ...about, customerName: customer.name }),
    },
    {
      label: '销售开单',
      icon: FilePlus,
      starts: true,
      run: () => openRoute('新增销售单', { ...order, goBack: '进店拜访' }),
    },
    {
      label: '收款',
      icon: HandCoins,
      starts: true,
      run: () => openRoute('新增收款', { ...about, goBack: true }),
    },
    { label: '陈列检查', icon: Presentation, run: check },
    { label: '理货拍照', icon: Camera, starts: true, run: onPhoto },
    {
      label: '新增费用',
      icon: ReceiptText,
      starts: true,
      run: () => openRoute('客户费用申请', { ...about, goBack: true }),
    },
  ];
  return (
    <Group inset={8}>
      <IconGrid
        columns={3}
        items={links.map(({ label, icon, starts, run: onPress }) => ({
          key: label,
          label,
          icon: <IconTile icon={icon} group="sales" starts={starts} />,
          onPress,
        }))}
      />
    </Group>
  );
}
