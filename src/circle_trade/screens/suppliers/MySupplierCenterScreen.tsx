import { useUnreadAnnouncements } from '@/core/login';
import { openRoute, useHeader, useRouteParams } from '@/core/nav';
import { alertBox, Badge, Cell, Group, Page } from '@/core/ui';

const comingSoon = () => alertBox({ title: '温馨提示', text: '敬请期待' });

/** Everything that the buyer does with one supplier. */
export default function MySupplierCenterScreen() {
  const { supplierId = 0, supplierName } = useRouteParams<'mysuppliercenter'>();
  const { unread } = useUnreadAnnouncements();
  useHeader({ title: supplierName });
  const params = { supplierId, supplierName };
  const entries: readonly (readonly [label: string, open: () => void])[] = [
    ['我的订单', () => openRoute('mysupplierorders', params)],
    ['报货', () => openRoute('报货', params)],
    ['公告', () => openRoute('供货商公告列表', params)],
    ['首页', comingSoon],
    ['产品列表', comingSoon],
    ['销售目标', () => openRoute('销售目标', params)],
    ['陈列申请', comingSoon],
    ['陈列检核', comingSoon],
    ['陈列列表', comingSoon],
    ['费用列表', () => openRoute('费用列表', params)],
    ['对账列表', () => openRoute('对账列表', params)],
  ];
  return (
    <Page>
      <Group divided>
        {entries.map(([label, open]) => (
          <Cell
            key={label}
            label={label}
            right={label === '公告' && <Badge count={unread.get(supplierId) ?? 0} />}
            onPress={open}
          />
        ))}
      </Group>
    </Page>
  );
}
