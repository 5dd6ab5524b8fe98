/*
 * Holds the rules for money paid to a supplier in advance, from opening a record to the body that
 * is sent. `openedPrePayment` makes an editable record from a stored one or from nothing, the
 * goods functions return changed lines, `prePaymentProblems` lists what stops a save, and
 * `prePaymentBody` builds the request. The body builder doesn't check the record itself, so the
 * problems have to be asked for first.
 */
import { type NumberLike, numberOf, randomString } from '@/core/numbers';
import { type Problem, problemsOf } from '@/core/problem';
import { type AccountRow, type GoodsLine, numberText } from '@/documents/rules';
import { isAmount } from '../isAmount';
import {
  accountProblems,
  type OrientedPrepayment,
  openedAccounts,
  sentAccounts,
  strategy,
} from './orientedPrepayment';

/** Goods that a supplier is paid for in advance; the key tells the lines apart on screen. */
export interface PrepaidLine
  extends Pick<
    GoodsLine,
    'id' | 'goodsId' | 'goodsName' | 'barcode' | 'brandName' | 'packNorms' | 'unit' | 'price'
  > {
  key: string;
  goodsNumber?: NumberLike;
}

export interface PrePayment {
  supplierId?: number;
  supplierName?: string;
  workerId?: number;
  code: string;
  name: string;
  /** See `strategy`. */
  type?: number;
  /**
   * Stays as it was typed, so it can be text that is no number until `prePaymentProblems` refuses
   * it.
   */
  payMoney: NumberLike;
  bonus: NumberLike;
  brandId?: number;
  brandName?: string;
  /**
   * Lines without a `goodsId` may stand here while the record is edited; they don't count as goods
   * and aren't sent.
   */
  goods: PrepaidLine[];
  accounts: AccountRow[];
}

/**
 * Without an argument this gives a new record: bonus strategy, empty code and name, no goods and
 * one account row with money 0. Stored lines take their id as key, which stays the same each time
 * the record is opened.
 */
export function openedPrePayment(stored: Partial<OrientedPrepayment> = {}): PrePayment {
  const { supplierId, supplierName, workerId, code = '', name = '' } = stored;
  const { type = strategy.bonus, payMoney, bonus, brandId, brandName } = stored;
  return {
    supplierId,
    supplierName,
    workerId,
    code,
    name,
    type,
    payMoney,
    bonus,
    brandId,
    brandName,
    goods: (stored.companyOrientPaymentGoodsList ?? []).map(({ goodsId = 0, goodsName = '', ...line }) => ({
      ...line,
      goodsId,
      goodsName,
      key: String(line.id),
    })),
    accounts: openedAccounts(stored),
  };
}

/**
 * The null id marks a line that isn't stored yet, and the random key stands in for the id on
 * screen. Only the listed fields are taken, so an id or a quantity on the picked row doesn't slip
 * into the record.
 */
function newLine(row: GoodsLine): PrepaidLine {
  const { goodsId, goodsName, barcode, brandName, packNorms, unit, price } = row;
  return {
    goodsId,
    goodsName,
    barcode,
    brandName,
    packNorms,
    unit,
    price,
    id: null,
    key: randomString(10),
  };
}

/** The goods of a brand go before the lines that are there; goods that have a line get no second one. */
export function withBrandGoods(lines: readonly PrepaidLine[], rows: readonly GoodsLine[]): PrepaidLine[] {
  const known = new Set(lines.map(({ goodsId }) => goodsId));
  const added = rows.flatMap((row) => {
    if (known.has(row.goodsId)) return [];
    // Noting the id at once also catches repeats within `rows`: with a line for 8 and rows 8, 9,
    // 9, a single line for 9 is added.
    known.add(row.goodsId);
    return newLine(row);
  });
  return [...added, ...lines];
}

/** A goods picker hands back the lines that it was opened with, and rows of the goods list. */
export const withPickedGoods = (lines: readonly PrepaidLine[], picked: readonly GoodsLine[]): PrepaidLine[] =>
  picked.map((row) => lines.find(({ key }) => key === row.key) ?? newLine(row));

/** Goods with a barcode are counted in whole numbers. */
export function countedGoods(line: PrepaidLine, typed: string): PrepaidLine {
  // Cuts toward zero instead of rounding, so 12.7 becomes 12. Text that is no number empties the
  // quantity.
  const whole = isAmount(typed) ? String(Math.trunc(Number(typed))) : '';
  return { ...line, goodsNumber: line.barcode ? whole : numberText(typed) };
}

/**
 * The order of the entries is the order in which the problems are reported. `buyer` is the name
 * found for the chosen worker, so a `workerId` without a name is refused too. One line with a
 * `goodsId` is enough, and the bonus matters only under the bonus strategy.
 */
export function prePaymentProblems(
  record: PrePayment,
  buyer: string | undefined,
): Problem<keyof PrePayment>[] {
  const { code, name, type, payMoney, bonus, supplierName, goods, accounts } = record;
  return [
    ...problemsOf<keyof PrePayment>(
      [!code, 'code', '请填写活动编号！'],
      [!name, 'name', '请填写活动名称！'],
      [!isAmount(payMoney), 'payMoney', '请填写预付金额！'],
    ),
    ...accountProblems(accounts, '付款'),
    ...problemsOf<keyof PrePayment>(
      [!goods.some(({ goodsId }) => goodsId), 'goods', '请添加产品'],
      [type === strategy.bonus && !(numberOf(bonus) > 0), 'bonus', '请填写赠送金额且大于0'],
      [!supplierName, 'supplierName', '请选择供货商！！'],
      [!buyer, 'workerId', '请选择采购人！！'],
      [!type, 'type', '请选择优惠策略！！'],
    ),
  ];
}

interface Sending {
  status: number;
  /** The buyer's name. */
  worker?: string;
  /**
   * The record being changed; absent for a new one. It supplies the id and the fields that the
   * screen doesn't edit.
   */
  stored?: OrientedPrepayment;
}

export function prePaymentBody(record: PrePayment, { status, worker, stored }: Sending) {
  // These four are taken out of `fields` because each is sent in another form. An absent brand
  // becomes an empty string.
  const { goods, accounts, bonus, brandName = '', ...fields } = record;
  // Later entries win over the stored ones, also when they are undefined: a supplier or bonus that
  // was cleared doesn't come back from `stored`.
  return {
    ...(stored ?? ({} as Partial<OrientedPrepayment>)),
    ...fields,
    status,
    worker,
    brandName,
    bonus: isAmount(bonus) ? bonus : undefined,
    paymentAccountList: sentAccounts(accounts),
    companyOrientPaymentGoodsList: goods
      .filter(({ goodsId }) => goodsId)
      .map(({ id = null, goodsId, goodsName, barcode, brandName: brand, unit, goodsNumber }) => ({
        id,
        goodsId,
        goodsName,
        barcode,
        brandName: brand,
        unit,
        ...(record.type === strategy.goods && { goodsNumber: isAmount(goodsNumber) ? goodsNumber : 0 }),
      })),
  };
}

export type PrePaymentBody = ReturnType<typeof prePaymentBody>;
