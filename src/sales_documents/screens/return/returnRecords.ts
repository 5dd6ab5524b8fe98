import { apiRequest } from '@/core/api';
import { getTypeName, slipSettlementTP } from '@/core/dictionaries';
import { openRoute } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import type { TitleOf } from '@/core/pickers';
import type { RecordAction, RecordFacts, RecordsQuery, RowTools } from '@/core/records';
import { customerTab, goodsTab, statusFact, warehouseTab, workerTab } from '@/documents';
import { returnStyleOf, type SalesReturn } from '../../rules/return/salesReturn';
import { recordChoices } from '../recordChoices';
import { storedReturn } from '../storedReturn';

type Row = SalesReturn & { id: number };

const statuses: Readonly<Record<number, string>> = { 0: '草稿', 3: '待审核', 4: '已审核' };

function facts(row: Row): RecordFacts {
  return {
    name: { label: '客户名称：', value: row.merchantName },
    amount: { label: '退货金额：', value: toFixed(row.totalAmount) },
    lines: [
      [{ label: '单号：', value: row.code }, statusFact(row.status, statuses[row.status ?? -1])],
      [
        { label: '退货时间：', value: (row.reservedStr6 || row.createdTime)?.slice(0, 10) },
        { label: '单据时间：', value: row.createdTime },
      ],
      [
        { label: '业务员：', value: row.companyWorker },
        { label: '数量：', value: row.totalNumber, as: 'number' },
      ],
      [
        { label: '入库仓库：', value: row.warehouseName },
        { label: '退货方式：', value: returnStyleOf(row.saleStyle) },
      ],
      [
        { label: '退货类型：', value: row.reservedStr1 },
        { label: '结算状态：', value: getTypeName(slipSettlementTP, row.financialStatus), as: 'word' },
      ],
    ],
    note: { label: '备注：', value: row.note },
  };
}

function actions(row: Row, { reload }: RowTools): readonly RecordAction[] {
  const { id } = row;
  return recordChoices(row, {
    show: () => openRoute('销售退货单详情', { id }),
    edit: () => openRoute('修改销售退货单', { id }),
    print: () => storedReturn.print(id),
    remove: () => storedReturn.remove(id),
    reload,
  });
}

const tabs = [workerTab('业务员'), warehouseTab('入库仓库'), customerTab, goodsTab];

export const returnRecords = {
  placeholder: '单号/条码',
  event: '销售退货单记录' as const,
  tabs,
  facts,
  actions,
  load: ({ text, size, filters }: RecordsQuery<TitleOf<typeof tabs> | '营销部门'>) =>
    apiRequest('/business/sale/back/list', {
      criteria: text,
      currentPage: 1,
      pageSize: size,
      workerIds: filters.业务员 ?? [],
      warehouseIds: filters.入库仓库 ?? [],
      goodsIds: filters.商品 ?? [],
      customerIds: filters.客户 ?? [],
      departIds: filters.营销部门,
    }),
};
