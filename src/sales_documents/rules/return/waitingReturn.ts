import {
  badDate,
  checkLines,
  fewerThan,
  type LineCheck,
  type LineContext,
  missing,
  noPrice,
  type SaleDocument,
  type SaleLookups,
  spokenFailure,
  type WrongLines,
  wrongLines,
} from '@/documents/rules';
import { goodsAndMoney, identity } from './returnProblem';

/** The device asks for dates and batches when it stores the return. */
const lineChecks: readonly LineCheck[] = [
  { fails: fewerThan(0.001), text: '没有填写数量' },
  { fails: noPrice('saleUnitPrice', { emptyIsFree: true }), text: '没有填写价格' },
  { fails: badDate, text: '生产日期格式不正确' },
];

/** Why a return that is to wait on the device can't be stored there. */
export function waitingReturnProblem(
  document: SaleDocument,
  { warehouses }: Pick<SaleLookups, 'warehouses'>,
  context: LineContext,
): string | undefined {
  return spokenFailure([
    ...goodsAndMoney(document),
    { check: () => checkLines(document.sales, lineChecks, context) },
    missing(
      warehouses.some(({ id }) => id === document.header.warehouseId),
      '仓库不正确或者没有选择仓库',
    ),
  ]);
}

export function wrongInWaitingReturn({ sales }: SaleDocument, context: LineContext): WrongLines {
  return wrongLines([sales], lineChecks, context, identity);
}
