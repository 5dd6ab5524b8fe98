import { numberOf, toFixed } from '@/core/numbers';
import {
  badDate,
  checkLines,
  type LineContext,
  laterThan,
  missing,
  noBatch,
  noDate,
  noQuantity,
  type StockLine,
  spokenFailure,
  sumLines,
  type WrongLines,
  wrongLines,
} from '@/documents/rules';

export interface TransferHeader {
  code?: string;
  createdTime?: string;
  createByName?: string;
  /** The warehouse that the goods leave, and the one that they go to. */
  warehouseId1?: number;
  warehouseId?: number;
  exPersonId?: number;
  /** Day of the transfer. */
  reservedStr6?: string | null;
  note?: string | null;
  totalNumber: number;
  totalAmount: number;
}

export interface Transfer {
  header: TransferHeader;
  items: StockLine[];
}

export const emptyTransfer = (): Transfer => ({ header: { totalNumber: 0, totalAmount: 0 }, items: [] });

/** Moved goods are worth what they cost. */
const cost = (line: StockLine) => toFixed(line.arrivePrice) * toFixed(line.basicNumber);

export function transferTotals(transfer: Transfer): Transfer {
  const { quantity, amount } = sumLines(transfer.items, cost);
  const sums = { totalNumber: toFixed(quantity), totalAmount: toFixed(amount) };
  return { ...transfer, header: { ...transfer.header, ...sums } };
}

const lineChecks = [
  { fails: noQuantity, text: '没有填写数量' },
  { fails: noDate, text: '的生产日期请输入2000-01-01格式的生产日期!' },
  { fails: badDate, text: '生产日期格式不正确' },
  { fails: laterThan(0), text: '的生产日期不能大于今天！' },
  { fails: noBatch, text: '没有填写批次' },
];

/** The lines that can't be saved. */
export const wrongInTransfer = ({ items }: Transfer, context: LineContext): WrongLines =>
  wrongLines([items], lineChecks, context);

export function transferProblem({ header, items }: Transfer, context: LineContext) {
  return spokenFailure([
    missing(items.length, '请选择产品'),
    { check: () => checkLines(items, lineChecks, context) },
    missing(numberOf(header.warehouseId) !== numberOf(header.warehouseId1), '出入仓库不能相同'),
    missing(header.warehouseId1, '出库仓库不能为空'),
    missing(header.warehouseId, '入库仓库不能为空'),
  ]);
}
