import { numberOf } from '../../src/core/numbers';
import type { GoodsLine } from '../../src/documents/rules';
import type { SampleCompany } from '../sample';
import { movementsAbout, owedOf } from './balances';
import { bill, billedBy, sum } from './bills';
import { isPosted, kindOf } from './kinds';
import { settledOn } from './partners';
import { placeOf, type StockRow, stockOf } from './stock';
import type { BookDocument, StockMovement } from './types';

type Move = Omit<StockMovement, 'documentId'>;

/** Goods that leave without a date or a batch are taken from what matches, the oldest first. */
function take(stock: readonly StockRow[], warehouseId: number, line: GoodsLine): Move[] {
  const { goodsId, produceDate, batch } = line;
  const matching = stock.filter(
    (row) =>
      row.goodsId === goodsId &&
      row.warehouseId === warehouseId &&
      row.baseNumber > 0 &&
      (!produceDate || row.produceDate === produceDate) &&
      (!batch || row.batch === batch),
  );
  let left = numberOf(line.basicNumber);
  const moves = matching.map((row) => {
    const number = Math.min(left, row.baseNumber);
    left -= number;
    row.baseNumber -= number;
    return { ...placeOf(row), number: -number };
  });
  const missing = { ...placeOf({ ...line, warehouseId }), number: -left };
  return [...moves, missing].filter(({ number }) => number);
}

function moveGoods(company: SampleCompany, document: BookDocument): void {
  const { leaves, enters } = kindOf(document);
  const source = leaves && numberOf(document[leaves] as number);
  const target = enters && numberOf(document[enters]);
  const stock = source
    ? stockOf(company, new Set(document.lines.map(({ goodsId }) => goodsId))).sort((a, b) =>
        a.produceDate.localeCompare(b.produceDate),
      )
    : [];
  const moves = document.lines.flatMap((line): Move[] => {
    const taken = source ? take(stock, source, line) : [];
    if (!target) return taken;
    if (!source)
      return [{ ...placeOf({ ...line, warehouseId: target }), number: numberOf(line.basicNumber) }];
    // Goods that change their warehouse keep their dates and batches.
    return [...taken, ...taken.map((move) => ({ ...move, warehouseId: target, number: -move.number }))];
  });
  for (const move of moves) company.stockMovements.push({ documentId: document.id, ...move });
}

function removeFrom<Row extends { documentId: number }>(rows: Row[], id: number): Row[] {
  const removed = rows.filter(({ documentId }) => documentId === id);
  if (removed.length > 0) rows.splice(0, rows.length, ...rows.filter(({ documentId }) => documentId !== id));
  return removed;
}

/** A document is booked as soon as money was settled on it, by itself or by another. */
function refreshSettled(company: SampleCompany, ids: Iterable<number | undefined>): void {
  for (const id of new Set(ids)) {
    const document = company.documents.find((one) => one.id === id);
    if (!document) continue;
    const { bills } = kindOf(document);
    const { fund, fees, paidMoney } = settledOn(company, document);
    const settled = sum([fund, fees, paidMoney]);
    if (bills) {
      const open = Math.abs(billedBy(document) - settled) >= 0.005;
      document.financialStatus = settled === 0 ? 1 : open ? 3 : 4;
      const order = company.documents.find(({ outboundId, inboundId }) => id === (outboundId ?? inboundId));
      if (order) order.financialStatus = document.financialStatus;
    } else if (movementsAbout(company, document.id).length > 0) {
      // The state of a statement says whether it is settled.
      document.status = owedOf(company, document.id) === 0 ? 4 : 3;
      document.financialStatus = document.status;
    }
  }
}

/** Takes back everything that a document moved. */
export function unpost(company: SampleCompany, id: number): void {
  removeFrom(company.stockMovements, id);
  const money = removeFrom(company.accountMovements, id);
  refreshSettled(company, [id, ...money.map(({ settles }) => settles)]);
}

/** Writes what a document moves in its state. Posted again, it moves what it says now, not twice. */
export function post(company: SampleCompany, document: BookDocument): void {
  unpost(company, document.id);
  if (!isPosted(document)) return;
  const { bills, money } = kindOf(document);
  moveGoods(company, document);
  const changes = [...(bills ? bill(document, bills) : []), ...(money?.(document, company) ?? [])];
  for (const change of changes) {
    if (change.money) company.accountMovements.push({ documentId: document.id, ...change });
  }
  refreshSettled(company, [document.id, ...changes.map(({ settles }) => settles)]);
}
