import {
  badDate,
  checkLines,
  fewerThan,
  type LineCheck,
  type LineContext,
  noPrice,
  type SaleDocument,
  type SaleLookups,
  spokenFailure,
  type WrongLines,
  warehouseProblem,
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
  lookups: Pick<SaleLookups, 'warehouses'>,
  context: LineContext,
): string | undefined {
  return spokenFailure([
    ...goodsAndMoney(document),
    checkLines(document.sales, lineChecks, context),
    warehouseProblem(document, lookups),
  ]);
}

export function wrongInWaitingReturn({ sales }: SaleDocument, context: LineContext): WrongLines {
  return wrongLines([sales], lineChecks, context, identity);
}
