import { apiRequest } from '@/core/api';
import { ckStorageName } from '@/core/constants';
import { orSay } from '@/core/forms';
import { Group, toast } from '@/core/ui';
import { CustomerPicker, type GoodsCardProps, lookup, MovedCard, postAs, type StockLine } from '@/documents';
import { hasPartner, movementBody } from '../../rules/entry/stockBody';
import { BusinessDay } from './BusinessDay';
import type { EntryKind, HeaderRowsProps } from './entryKind';
import { HeaderChoice } from './HeaderChoice';
import { PartnerRow } from './PartnerRow';
import { StockEntry } from './StockEntry';
import { SubTypeRow } from './SubTypeRow';
import { useStockEntry } from './useStockEntry';

const types = [
  { value: 5, label: '其他出库' },
  { value: 3, label: '报损出库' },
];

function OutboundRows({ lists, ...rows }: HeaderRowsProps) {
  const { work } = rows;
  return (
    <Group divided>
      <SubTypeRow {...rows} label="出库类型：" types={types} />
      <HeaderChoice {...rows} label="出库仓库：" field="warehouseId" list={lists.warehouses} />
      <BusinessDay work={work} label="出库时间" />
      {hasPartner(work.document.header) ? (
        <PartnerRow work={work} label="选择客户：" picker={(close) => <CustomerPicker close={close} />} />
      ) : null}
      <HeaderChoice {...rows} label="出库人：" field="exPersonId" list={lists.workers} />
    </Group>
  );
}

function OutboundCard(card: GoodsCardProps<StockLine>) {
  return (
    <MovedCard
      {...card}
      facts={['packNorms', 'stock', 'barcode', 'norms']}
      dateLabel="生产日期："
      datePlaceholder="2000-01-01"
    />
  );
}

const outbound: EntryKind = {
  title: { fresh: '新增出库', stored: '修改出库单' },
  draft: { key: ckStorageName, question: '当期有一个正在进行的出库单，是否继续？' },
  list: '出库单列表',
  wanted: {
    warehouses: lookup.warehouses,
    workers: (ask) =>
      orSay(ask('/common/inventory/info/exPerson/list', {}), () => toast.fail('没有找到出库人信息')),
  },
  load: (id) => apiRequest('/inventory/outbound/detail', { id }),
  send: (post, as, document, id) =>
    postAs(
      post,
      as,
      { kept: '/inventory/outbound/save', audited: '/inventory/outbound/approve' },
      movementBody(5, document, id),
    ),
  subType: 5,
  demands: [
    { field: 'warehouseId', text: '请选择出库仓库' },
    { field: 'subType', text: '请选择出库仓类型' },
  ],
  source: { field: 'warehouseId', missing: '请先选择出库仓库！' },
  Card: OutboundCard,
  HeaderRows: OutboundRows,
  sums: { title: '合计:' },
  checkMs: 2000,
};

export default function OutboundDocumentEntryScreen() {
  return <StockEntry entry={useStockEntry(outbound)} />;
}
