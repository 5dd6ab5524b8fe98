import { apiRequest } from '@/core/api';
import { rkStorageName } from '@/core/constants';
import { useLogin } from '@/core/login';
import { Group } from '@/core/ui';
import { type GoodsCardProps, lookup, MovedCard, postAs, type StockLine, SupplierPicker } from '@/documents';
import { hasPartner, movementBody } from '../../rules/entry/stockBody';
import { BusinessDay } from './BusinessDay';
import { companyWorkers, type EntryKind, type HeaderRowsProps } from './entryKind';
import { HeaderChoice } from './HeaderChoice';
import { PartnerRow } from './PartnerRow';
import { StockEntry } from './StockEntry';
import { SubTypeRow } from './SubTypeRow';
import { useStockEntry } from './useStockEntry';

const types = [
  { value: 8, label: '报溢入库' },
  { value: 10, label: '其他入库' },
];
const production = { value: 13, label: '生产入库' };
/** The type of companies that make goods themselves. */
const producer = 1;

function InboundRows({ lists, ...rows }: HeaderRowsProps) {
  const { work } = rows;
  const produces = useLogin(({ login }) => login.companyType) === producer;
  return (
    <Group divided>
      <SubTypeRow {...rows} label="入库类型：" types={produces ? [...types, production] : types} />
      <BusinessDay work={work} label="入库时间" />
      <HeaderChoice {...rows} label="入库人：" field="exPersonId" list={lists.workers} />
      <HeaderChoice {...rows} label="入库仓库：" field="warehouseId" list={lists.warehouses} />
      <HeaderChoice {...rows} label="采购员：" field="companyWorkerId" list={lists.workers} />
      {hasPartner(work.document.header) ? (
        <PartnerRow work={work} label="选择供货商：" picker={(close) => <SupplierPicker close={close} />} />
      ) : null}
    </Group>
  );
}

function InboundCard(card: GoodsCardProps<StockLine>) {
  return (
    <MovedCard
      {...card}
      facts={['barcode', 'norms', 'packNorms', 'stock']}
      dateLabel="生产日期:"
      datePlaceholder="2000-01-01"
    />
  );
}

const inbound: EntryKind = {
  title: { fresh: '新增入库', stored: '修改入库单' },
  draft: { key: rkStorageName, question: '当期有一个正在进行的入库单，是否继续？' },
  list: '入库单列表',
  wanted: { warehouses: lookup.warehouses, workers: companyWorkers },
  load: (id) => apiRequest('/inventory/inbound/detail', { id }),
  send: (post, as, document, id) =>
    postAs(
      post,
      as,
      { kept: '/inventory/inbound/save', audited: '/inventory/inbound/approve' },
      movementBody(6, document, id),
    ),
  demands: [
    { field: 'warehouseId', text: '请选择入库仓库' },
    { field: 'companyWorkerId', text: '请选择采购员' },
    { field: 'subType', text: '请选择入库仓类型' },
  ],
  source: { field: 'warehouseId', missing: '请先选择入库仓库！' },
  scan: 11,
  Card: InboundCard,
  HeaderRows: InboundRows,
  sums: { title: '合计:' },
};

export default function InboundDocumentEntryScreen() {
  return <StockEntry entry={useStockEntry(inbound)} />;
}
