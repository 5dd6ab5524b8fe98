import { numberOf, toFixed } from '@/core/numbers';
import { goodsNumStr } from '@/core/units';
import { type SaleLine, saleAmount } from '@/documents/rules';
import type { OrderLines, SalesOrderPrintRecord } from './storedOrder';

type Cell = string | number | null | undefined;

/** Number, goods, norms, unit, quantity, price, amount and note of one row of the sheet. */
export type SheetRow = readonly [Cell, Cell, Cell, Cell, Cell, Cell, Cell, Cell];

function row(line: SaleLine, number: string, amount: number): SheetRow {
  const { goodsName, norms, basicUnit, numberStr, reservedNumber5, note } = line;
  const price = `${reservedNumber5 ?? ''}/${basicUnit ?? ''}`;
  return [number, goodsName, norms, basicUnit, numberStr || Number(line.number), price, amount, note];
}

const total = (lines: readonly SaleLine[], amount: number): SheetRow => [
  '',
  '合计',
  '',
  '',
  goodsNumStr(lines),
  '',
  amount,
  '',
];

const amountOf = (line: SaleLine) => toFixed(saleAmount(line));

/** The order's table as the customer gets it: sold goods and gifts with their total, then what he returned. */
export function sheetRows(
  { totalAmount }: SalesOrderPrintRecord,
  { sales, gifts, returns, returnTotal }: OrderLines,
): SheetRow[] {
  return [
    ...sales.map((line, index) => row(line, `${index + 1}`, amountOf(line))),
    ...gifts.map((line, index) => row(line, `${index + 1}[赠送]`, 0)),
    ...(sales.length > 0 ? [total([...sales, ...gifts], toFixed(numberOf(totalAmount) + returnTotal))] : []),
    ...returns.map((line, index) => row(line, `${index + 1}[退货]`, amountOf(line))),
    ...(returns.length > 0 ? [total(returns, returnTotal)] : []),
  ];
}
