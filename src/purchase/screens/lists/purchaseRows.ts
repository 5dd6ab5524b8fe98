import { cgdjTP, getTypeName } from '@/core/dictionaries';
import { toFixed } from '@/core/numbers';
import type { FilterTabDef } from '@/core/pickers';
import type { RecordFacts, RecordsQuery } from '@/core/records';
import { statusFact, workerTab } from '@/documents';
import type { PurchaseRecord } from '../../rules/purchaseRecords';

export const placeholder = '单号、供货商';

export const buyerTab = workerTab('采购员');

export const statusTab: FilterTabDef<'状态'> = {
  title: '状态',
  choices: cgdjTP.map(({ id, name }) => ({ value: id, label: name })),
};

/** What all lists of purchase documents ask for. */
export function purchasesQuery({ text, size, filters }: RecordsQuery<'采购员'>) {
  return { condition: text, currentPage: 1, pageSize: size, workerIds: filters.采购员 ?? [] };
}

/** Orders and receipts look alike; their financial states have names of their own. */
export function boughtFacts(row: PurchaseRecord, settled: string): RecordFacts {
  return {
    name: { label: '供货商：', value: row.merchantName },
    amount: { label: '金额：', value: toFixed(row.totalAmount) },
    lines: [
      [
        { label: '时间：', value: row.createdTime },
        { label: '单号：', value: row.code },
      ],
      [
        { label: '数量：', value: row.totalNumber, as: 'number' },
        { label: '入库仓库：', value: row.warehouseName, as: 'word' },
      ],
      [
        { label: '结算状态：', value: settled, as: 'word' },
        statusFact(row.status, getTypeName(cgdjTP, row.status)),
      ],
    ],
    note: { label: '备注：', value: row.note },
  };
}
