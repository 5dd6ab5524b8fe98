import type { Problem } from '@/core/problem';
import {
  checkLines,
  type LineContext,
  type SaveProblem,
  spokenFailure,
  stockLineChecks,
  wrongLines,
} from '@/documents/rules';
import type { StockDocument, StockHeader } from './stockDocument';

/** What a header must hold, in the order of the checks: the last one that fails speaks. */
export interface Demand extends Problem<keyof StockHeader> {
  /** Whether the header has it; the field must be filled unless given. */
  met?: (header: StockHeader) => boolean;
}

const isMet = ({ field, met }: Demand, header: StockHeader) => (met ? met(header) : Boolean(header[field]));

export const unmet = (header: StockHeader, demands: readonly Demand[]): Demand[] =>
  demands.filter((demand) => !isMet(demand, header));

const lineChecks = stockLineChecks();

export function stockProblem(
  { header, items }: StockDocument,
  demands: readonly Demand[],
  context: LineContext,
): SaveProblem | undefined {
  const filled = items.filter(({ goodsName }) => goodsName);
  return spokenFailure([
    filled.length === 0 && '请选择产品',
    checkLines(filled, lineChecks, context),
    ...unmet(header, demands).map(({ text }) => text),
  ]);
}

/** The lines that can't be saved. The same goods may stand in several of them. */
export const wrongInStock = ({ items }: StockDocument, context: LineContext) =>
  wrongLines([items], lineChecks, context, ({ key }) => key ?? '');
