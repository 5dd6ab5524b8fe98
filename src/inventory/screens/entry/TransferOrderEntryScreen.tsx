import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { companyHas } from '@/core/company';
import { dbStorageName } from '@/core/constants';
import { numberOf } from '@/core/numbers';
import { Group, scrollableAlert, toast } from '@/core/ui';
import { type GoodsCardProps, MovedCard, postAs, type StockLine } from '@/documents';
import { withSold } from '../../rules/entry/copiedLines';
import { transferBody } from '../../rules/entry/stockBody';
import { takeStockRow } from '../../rules/entry/stockRows';
import { BusinessDay } from './BusinessDay';
import { companyWorkers, type EntryKind, type HeaderRowsProps } from './entryKind';
import { HeaderChoice } from './HeaderChoice';
import { SalesDocumentSheet } from './SalesDocumentSheet';
import { StockEntry } from './StockEntry';
import { useStockEntry } from './useStockEntry';

function TransferRows({ lists, ...rows }: HeaderRowsProps) {
  return (
    <Group divided>
      <HeaderChoice {...rows} label="调拨员：" field="exPersonId" list={lists.workers} />
      <HeaderChoice {...rows} label="出库仓库：" field="warehouseId1" list={lists.warehouses} />
      <HeaderChoice {...rows} label="入库仓库：" field="warehouseId" list={lists.warehouses} />
      <BusinessDay work={rows.work} label="调拨时间" />
    </Group>
  );
}

function TransferCard(card: GoodsCardProps<StockLine>) {
  return (
    <MovedCard
      {...card}
      facts={['barcode', 'norms', 'unit', 'stock']}
      dateLabel="生产日期："
      datePlaceholder="2022-01-01"
      dated={(line, date, row) => takeStockRow(line, date, companyHas('batchEnable'), row)}
      offersStock
    />
  );
}

const transfer: EntryKind = {
  title: { fresh: '新增调拨', stored: '修改调拨单' },
  draft: { key: dbStorageName, question: '当期有一个正在进行的调拨单，是否继续？' },
  list: '调拨单列表',
  wanted: { warehouses: (ask) => ask('/common/warehouse/access/list', {}), workers: companyWorkers },
  load: (id) => apiRequest('/inventory/allocate/order/detail', { id }),
  send: (post, as, document, id) =>
    postAs(
      post,
      as,
      { kept: '/inventory/allocate/order/by/goods/save', audited: '/inventory/allocate/order/approve' },
      transferBody(document, id),
    ),
  demands: [
    {
      field: 'warehouseId',
      text: '出入仓库不能相同',
      met: ({ warehouseId, warehouseId1 }) => numberOf(warehouseId) !== numberOf(warehouseId1),
    },
    { field: 'warehouseId1', text: '出库仓库不能为空' },
    { field: 'warehouseId', text: '入库仓库不能为空' },
  ],
  source: { field: 'warehouseId1', missing: '请先选择出库仓库！' },
  Card: TransferCard,
  HeaderRows: TransferRows,
  sums: { title: '合计：', amount: true },
  notice: '注意：APP端不支持调整调拨单据，因此调整调拨单据的调拨单无法修改',
  refuse: (words) => scrollableAlert('警告', words),
};

export default function TransferOrderEntryScreen() {
  const entry = useStockEntry(transfer);
  const { work, record } = entry;
  const { warehouseId1 } = work.document.header;
  const [choosing, setChoosing] = useState(false);

  const copy = async (document?: { id: number; warehouseId?: number }) => {
    setChoosing(false);
    if (!document) return;
    // Nothing can be saved or changed before the goods are there.
    const loaded = toast.blocking();
    const { code, item } = await apiRequest('/inventory/allocate/order/sale/goods/list', {
      warehouseId: document.warehouseId,
      businessIds: [document.id],
    });
    loaded();
    if (code !== 0) toast.fail('商品数据获取失败！');
    else work.change((old) => ({ ...old, items: withSold(old.items, item ?? []) }));
  };
  const choose = () => {
    if (warehouseId1) setChoosing(true);
    else toast.fail(transfer.source.missing, 1000);
  };
  return (
    <StockEntry entry={entry} actions={record ? [] : [{ text: '选择单据', run: choose }]}>
      <SalesDocumentSheet visible={choosing} warehouseId={warehouseId1} onClose={copy} />
    </StockEntry>
  );
}
