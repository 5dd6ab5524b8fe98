import type { SampleCompany } from '../sample';
import { balance, movementsAbout, owedOf } from './balances';
import { bill, billedBy, sum } from './bills';
import { goodsMoves } from './goodsMoves';
import { isPosted, kindOf } from './kinds';
import { settledOn } from './partners';
import type { BookDocument } from './types';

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
      // Nothing is left to settle on what was paid in advance.
      const untouched = settled === 0 && (open || !isPosted(document));
      document.financialStatus = untouched ? 1 : open ? 3 : 4;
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
  for (const move of goodsMoves(company, document)) {
    company.stockMovements.push({ documentId: document.id, ...move });
  }
  const left = (id: number) => balance(company, `${bills?.partner ?? 'customer'}Prepaid`, id);
  const changes = [...(bills ? bill(document, bills, left) : []), ...(money?.(document, company) ?? [])];
  for (const change of changes) {
    if (change.money) company.accountMovements.push({ documentId: document.id, ...change });
  }
  refreshSettled(company, [document.id, ...changes.map(({ settles }) => settles)]);
}
