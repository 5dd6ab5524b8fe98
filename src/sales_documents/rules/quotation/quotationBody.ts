/*
 * Turns a quotation under work into the body that is sent, and finds what has to be corrected or
 * asked before that. Problems are tied to the field they belong to, while a loss yields only a
 * question. The three functions share no state and don't call each other, so the order is up to
 * the caller.
 */
import { without } from '@/core/keys';
import { type NumberLike, numberOf } from '@/core/numbers';
import { type Problem, problemsOf } from '@/core/problem';
import { sentAmount } from '@/documents/rules';
import type { Quotation, QuotationDocument, QuotationItem } from './quotation';

/**
 * One list both removes the keys at run time and shapes the type of a sent line. `as const` keeps
 * the names literal; without it the Omit would leave out every key.
 */
const notSent = [
  'key',
  'arrivePrice',
  'barcode',
  'goodsName',
  'label',
  'packNorms',
  'value',
  'terminalPrice',
  'code',
  'TempUnit',
  'gus',
  'priceList',
  'basicNumber',
] as const;

type SentItem = Omit<QuotationItem, (typeof notSent)[number]>;

export interface QuotationBody
  extends Pick<Quotation, 'name' | 'customerLevelId' | 'customerTypeId' | 'discount' | 'accountPeriod'> {
  /**
   * Null for a new quotation, which is passed in as 0.
   */
  id: number | null;
  quotationItemList: SentItem[];
}

const sentItem = (line: QuotationItem) =>
  ({ ...without(line, notSent), price: sentAmount(line.price) }) as SentItem;

/** `id`: 0 for a new quotation. */
export function quotationBody({ header, lines }: QuotationDocument, id: number): QuotationBody {
  const { name, customerLevelId, customerTypeId, discount, accountPeriod } = header;
  return {
    name,
    customerLevelId,
    customerTypeId,
    discount,
    accountPeriod,
    id: id > 0 ? id : null,
    quotationItemList: lines.filter(({ goodsId }) => goodsId).map(sentItem),
  };
}

type Field = 'name' | 'customerLevelId' | 'discount' | 'lines';

/**
 * Number('') is 0, so blank text is ruled out first; a typed 0 passes.
 */
const isNumber = (value: NumberLike) => String(value ?? '').trim() !== '' && !Number.isNaN(Number(value));

export function quotationProblems({ header, lines }: QuotationDocument): Problem<Field>[] {
  return problemsOf<Field>(
    [!header.name, 'name', '请填写报价单名称'],
    [!(numberOf(header.customerLevelId) > 0), 'customerLevelId', '请填写价格类型'],
    [!isNumber(header.discount), 'discount', '请填写折扣率'],
    [lines.length === 0, 'lines', '请选择产品'],
  );
}

/**
 * A missing side counts as 0. Text that is no number makes the comparison false, so it raises no
 * question.
 */
const below = (a: NumberLike, b: NumberLike) => Number(a ?? 0) < Number(b ?? 0);

/** Asks before goods are sold below their cost or above the price in the shops; nothing where none are. */
export function lossQuestion({ lines }: QuotationDocument): string | undefined {
  const losing = lines.filter(
    ({ price, retailPrice, arrivePrice }) => below(retailPrice, price) || below(price, arrivePrice),
  );
  if (losing.length === 0) return undefined;
  // Numbered by place among the losing lines, not in the quotation.
  const named = losing.map(({ goodsName }, index) => `${index + 1}.${goodsName}的毛利率或零售利率小于0。`);
  return ['毛利率与折扣利率为负值，是否继续保存', '', ...named].join('\n');
}
