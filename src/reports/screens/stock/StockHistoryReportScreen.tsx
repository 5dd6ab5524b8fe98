import Sigma from 'lucide-react-native/icons/sigma';
import { useMemo, useState } from 'react';
import { apiRequest } from '@/core/api';
import { orSay } from '@/core/forms';
import { openRoute, useHeader } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import { daysOf } from '@/core/pickers';
import { type RecordFacts, RecordList, type RecordsQuery } from '@/core/records';
import { IconButton, toast } from '@/core/ui';
import { useItem } from '@/core/useAnswer';
import type { StockHistoryRow } from '../../contract';
import { DaysHead, useDays } from '../frame/DaysHead';
import { goods, warehouses } from '../frame/reportTabs';
import { StockSums } from './StockSums';

const details = {
  1: '采购入库单详情',
  2: '采购退货单详情',
  5: '销售出库单详情',
  6: '销售退货单详情',
} as const;

function openDocument({ type, businessId }: StockHistoryRow): void {
  const route = details[type as keyof typeof details];
  if (route) openRoute(route, { id: businessId });
  else toast.fail('当前单据类型无法查看详情！');
}

const facts = (row: StockHistoryRow): RecordFacts => ({
  name: { label: '商品名：', value: row.goodsName },
  lines: [
    [
      { label: '品牌：', value: row.brandName },
      { label: '出入库类型:', value: row.typeName, as: 'word' },
    ],
    [
      { label: '条码：', value: row.barcode },
      { label: '箱规：', value: row.packNorms },
    ],
    [
      {
        label: '数量：',
        value: `${toFixed(row.totalNumber)}${row.unit ? `/${row.unit}` : ''}`,
        as: 'number',
      },
      { label: '生产日期：', value: row.produceDate },
    ],
    [
      { label: '保质期(天)：', value: row.days || '' },
      { label: '产地:', value: row.productionPlace },
    ],
    [{ label: '单据审核时间：', value: row.auditTime }],
    [{ label: '对方名称:', value: row.otherPartner, as: 'word' }],
    [
      { label: '入库人：', value: row.workerName },
      { label: '单号：', value: row.businessCode, as: 'link' },
    ],
  ],
});

/** The report is about one warehouse, at first the first one that the user may use. */
function useWarehouseTab() {
  const usable = useItem(true, () => orSay(apiRequest('/common/warehouse/access/list', {})));
  return { ...warehouses('仓库名'), multiple: false, chooseArr: usable?.slice(0, 1) ?? [] };
}

/** Whatever moved some goods in or out of a warehouse. */
export default function StockHistoryReportScreen() {
  const [days, setDays] = useDays();
  const [summed, setSummed] = useState(false);
  const warehouse = useWarehouseTab();
  const [query, setQuery] = useState<Query>();
  // Opened by a later press, they must not be those of former rows.
  const sums = useItem(query, async () => {
    const answer = await orSay(apiRequest('/data/io/inventory/history/list/sum', query as Query));
    return { ...answer, item: answer.item ?? [] };
  });
  const button = useMemo(
    () => <IconButton icon={Sigma} label="查看合计" text onPress={() => setSummed(true)} />,
    [],
  );
  useHeader({ right: button });

  const load = (asked: Asked) => {
    const next = queryOf(asked);
    setQuery(next);
    return apiRequest('/data/io/inventory/history/list', { ...next, pageSize: String(asked.size) });
  };
  return (
    <>
      <RecordList
        tabs={[goods, warehouse]}
        freshFilter
        chosen={{ 时间: [...days] }}
        needs={needs}
        load={load}
        summary={(filter) => <DaysHead days={days} onChange={setDays} right={filter} />}
        facts={facts}
        onOpen={openDocument}
        back={null}
      />
      <StockSums visible={summed} sums={query ? sums : []} onClose={() => setSummed(false)} />
    </>
  );
}

type Asked = RecordsQuery<'时间' | '商品' | '仓库名'>;
type Query = ReturnType<typeof queryOf>;

const needs = ({ 商品: chosen, 仓库名: places }: Asked['filters']) => {
  if (!chosen?.length) return '请选择商品！';
  return places?.length ? undefined : '请选择仓库！';
};

const queryOf = ({ size, filters }: Asked) => ({
  currentPage: 1,
  pageSize: size,
  ...daysOf(filters.时间),
  goodsIds: filters.商品 ?? [],
  warehouseId: filters.仓库名?.[0],
  sortList: [],
});
