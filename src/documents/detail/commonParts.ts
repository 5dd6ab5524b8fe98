import { companyHas } from '@/core/company';
import { formatDate } from '@/core/dates';
import { type NumberLike, numberOf, toFixed } from '@/core/numbers';
import { documentStatus } from '../rules/documentStatus';
import type { DetailPart } from './DetailPart';

/** The company's switches that decide which facts of a line are shown. */
export interface ShownFacts {
  productCode: boolean;
  productionTime: boolean;
  batchEnable: boolean;
}

export const shownFacts = (): ShownFacts => ({
  productCode: companyHas('productCode'),
  productionTime: companyHas('productionTime'),
  batchEnable: companyHas('batchEnable'),
});

/** An amount that is left out where there is none. */
export const unlessZero = (caption: string, value: NumberLike, shown = toFixed(value)) =>
  numberOf(value) !== 0 && ([caption, shown] as const);

interface Audited {
  status?: number;
  auditor?: string | null;
  auditTime?: string | null;
}

/** Who audited a document, and when; nothing before its audit. */
export function auditedBy({ status, auditor, auditTime }: Audited): DetailPart[] {
  if (status !== documentStatus.audited) return [];
  const time = auditTime ? formatDate(auditTime, 'yyyy-MM-dd hh:mm:ss') : '';
  return [{ facts: [[['审核人：', auditor]], [['审核时间：', time]]] }];
}

/** What went through each cash account; `way` names it: "收款". */
export const throughAccounts = (
  way: string,
  rows: readonly { money?: NumberLike; accountName?: string | null }[] | null | undefined,
): DetailPart[] =>
  (rows ?? []).map(({ money, accountName }) => ({
    amounts: [
      [`${way}账户：`, accountName],
      [`${way}金额：`, toFixed(money)],
    ],
  }));
