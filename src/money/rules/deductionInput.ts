import { exact, exceeds, numberOf } from '@/core/numbers';
import type { CustomerAccount } from '@/documents/rules';
import { type KindKey, keyOf } from './documentKinds';
import type { SettlementLine, TypedAmount } from './settlementLine';

/** The four documents that settle others or gather them. */
export type EntryKind = 'receipt' | 'payment' | 'salesStatement' | 'purchaseStatement';

/** 1: 0 or more; -1: 0 or less; "owed": on the side of what the line owes. */
type Sign = 1 | -1 | 'owed';

const signs: Record<EntryKind, Partial<Record<KindKey, readonly [sign: Sign, words: string]>>> = {
  receipt: {
    '5/1': [1, '本单据为销售出库单，请填写大于等于0的数据'],
    '6/7': [-1, '本单据为销售退货单，请填写小于等于0的数据'],
    '11': ['owed', '本单据为销售调整单，请填写与应收金额相同符号的数据'],
  },
  payment: {
    '5/2': [-1, '本单据为采购退货单，请填写小于等于0的数据'],
    '6/6': [1, '本单据为采购入库单，请填写大于等于0的数据'],
  },
  salesStatement: {
    '5/1': [1, '本单据为销售出库单，请填写大于等于0的数据'],
    '6/7': [-1, '本单据为销售退货单单，请填写小于等于0的数据'],
  },
  purchaseStatement: {
    '6/6': [1, '本单据为采购入库单，请填写大于等于0的数据!'],
    '5/2': [-1, '本单据为采购退货出库单，请填写小于等于0的数据!'],
  },
};

type FeeCap = (
  line: SettlementLine & { orientMoney?: number; fullCutAmount?: number },
  share: number,
) => number;

/** How much of an out-bound document its customer may pay with fees, where that is limited. */
const feeCaps: Partial<Record<EntryKind, FeeCap>> = {
  receipt: ({ busiTotalAmount, fullCutAmount = 0, orientMoney = 0 }, share) =>
    (busiTotalAmount - fullCutAmount - orientMoney) * share,
  salesStatement: ({ busiTotalAmount, busiDiscount, preFees = 0 }, share) =>
    (busiTotalAmount - busiDiscount) * share - preFees,
};

/** Digits with a sign and a point, also while they are being typed. */
export const isNumberText = (text: string): boolean => /^-?\d*\.?\d*$/.test(text);

/** Why a line does not take an amount that was typed into it, or nothing. */
export function deductionInput(
  kind: EntryKind,
  line: SettlementLine,
  { field, text }: TypedAmount,
  { orderCostRadio = 0 }: CustomerAccount = {},
): string | undefined {
  const key = keyOf(line) as KindKey;
  const value = numberOf(text);
  const [sign, words] = signs[kind][key] ?? [];
  if (sign !== undefined && value * (sign === 'owed' ? line.money : sign) < 0) return words;
  const cap = feeCaps[kind];
  const limited = cap && key === '5/1' && field === 'fees';
  return limited && exceeds(value, exact(cap(line, orderCostRadio / 100)))
    ? '本单据已超出当前单据的所能使用的最大费用！！'
    : undefined;
}
