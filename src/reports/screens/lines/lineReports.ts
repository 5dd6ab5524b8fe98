import { toFixed } from '@/core/numbers';
import type { RecordFacts, RecordsQuery } from '@/core/records';
import type { LineReportQuery, LineReportRow, LineReportSums } from '../../contract';
import type { Sums } from '../frame/DaysHead';
import { reportQuery } from '../frame/ReportList';

export const lineQuery = (asked: RecordsQuery<'时间' | '业务员' | '商品'>): LineReportQuery => ({
  ...reportQuery(asked),
  customerIds: [],
  workerIds: asked.filters.业务员,
  goodsIds: asked.filters.商品 ?? [],
  type: 0,
  sortList: [{ column: '', sort: 0 }],
});

export const lineSums = ({ sumNumber, sumMoney }: LineReportSums): Sums => [
  ['数量总汇总(个)：', toFixed(sumNumber)],
  ['金额总汇总(元)：', toFixed(sumMoney)],
];

const isTransfer = ({ warehouseName1, warehouseName }: LineReportRow) => !!(warehouseName1 || warehouseName);

export const lineFacts = (row: LineReportRow): RecordFacts => ({
  name: { label: '业务员：', value: row.workerName },
  lines: [
    [{ label: '商品名：', value: row.goodsName, as: 'word' }],
    [
      { label: '数量：', value: toFixed(row.totalNumber), as: 'number' },
      { label: '价格：', value: toFixed(row.price), as: 'number' },
      { label: '单位：', value: row.unit },
    ],
    [
      { label: '单号：', value: row.businessCode },
      { label: '业务员：', value: row.workerName },
    ],
    isTransfer(row) && [
      { label: '出库仓库：', value: row.warehouseName1, as: 'word' },
      { label: '入库仓库：', value: row.warehouseName, as: 'word' },
    ],
    [{ label: '审核时间：', value: row.auditTime }],
  ],
});
