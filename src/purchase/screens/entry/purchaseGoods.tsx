import { toFixed } from '@/core/numbers';
import {
  CategoryGoodsPicker,
  DocumentGoodsPicker,
  type GoodsPage,
  linesIn,
  recountedUnseen,
  type StockLine,
  shownLine,
  stockGoods,
  UnpricedStockCard,
  type Work,
} from '@/documents';
import type { PurchaseDocument } from '../../rules/document/purchaseDocument';
import { asBought } from '../../rules/document/storedPurchase';

type PurchasePage = GoodsPage<StockLine>;
type PageName = 'purchases' | 'returns' | 'gifts';
export type GoodsSource = PurchasePage['picker'];

/** What tells the three lists apart: their words, their scanner, and what makes a line one of them. */
const pages = {
  purchases: { word: '采购', button: '采', scan: 4, marks: asBought },
  returns: { word: '退货', button: '退', scan: 5, marks: () => ({ gift: 2 }) },
  gifts: {
    word: '赠品',
    button: '赠',
    scan: 6,
    marks: () => ({ gift: 1, giftFrom: 1, price: 0, priceValue: 0 }),
  },
} as const;

interface Words {
  /** Behind the page's word while it is empty and over its buttons. */
  goods: '' | '商品';
  sum: '小计' | '合计';
}

export const newWords: Words = { goods: '', sum: '小计' };
export const storedWords: Words = { goods: '商品', sum: '合计' };

const supplierOf = ({ document }: Pick<Work<PurchaseDocument>, 'document'>) => ({
  supplierId: document.header.merchantId,
});

/** The goods of the document's own supplier, to buy (1) or to return (15). */
export const offered =
  (work: Work<PurchaseDocument>, type: 1 | 15): GoodsSource =>
  (slot) => <CategoryGoodsPicker type={type} params={supplierOf(work)} {...slot} />;

function pageOf(
  work: Work<PurchaseDocument>,
  name: PageName,
  { goods, sum }: Words,
  { picker, sums }: { picker: GoodsSource; sums: { quantity?: number; amount?: number } },
): PurchasePage {
  const { word, button, scan, marks } = pages[name];
  return {
    ...stockGoods,
    ...linesIn(work, name),
    name,
    button,
    empty: `暂无${word}${goods}数据,请点击下方按钮添加数据`,
    sums: { title: `${word}${sum}`, ...sums },
    mark: (line) => ({ ...shownLine(line), ...marks(line) }),
    picker,
    scan: { type: scan, params: supplierOf(work), showPrice: name !== 'gifts' },
  };
}

export function boughtGoods(work: Work<PurchaseDocument>, words: Words, picker: GoodsSource): PurchasePage {
  const { saleNumber, saleAmount } = work.document.header;
  const sums = { quantity: saleNumber, amount: toFixed(saleAmount) };
  return pageOf(work, 'purchases', words, { picker, sums });
}

export function returnedGoods(work: Work<PurchaseDocument>, words: Words): PurchasePage {
  const { returnNumber, returnAmount } = work.document.header;
  const sums = { quantity: returnNumber, amount: returnAmount };
  return pageOf(work, 'returns', words, { picker: offered(work, 15), sums });
}

export function givenGoods(work: Work<PurchaseDocument>, words: Words): PurchasePage {
  const sums = { quantity: work.document.header.giftNumber };
  const picker: GoodsSource = (slot) => <DocumentGoodsPicker type={1} params={supplierOf(work)} {...slot} />;
  return pageOf(work, 'gifts', words, { picker, sums });
}

/** A page of goods for who may not see what they cost. */
export const withoutPrices = (page: PurchasePage): PurchasePage => ({
  ...page,
  Card: UnpricedStockCard,
  recount: recountedUnseen,
  sums: { ...page.sums, amount: undefined },
  scan: page.scan && { ...page.scan, showPrice: false },
});

/**
 * Stored orders show what goes back behind what is bought. The picker knows the bought lines only: it takes two lines
 * of the same goods for one.
 */
export function withReturned(page: PurchasePage, work: Work<PurchaseDocument>): PurchasePage {
  const returned = linesIn(work, 'returns');
  if (returned.lines.length === 0) return page;
  const { returnNumber = 0, saleNumber = 0, totalAmount } = work.document.header;
  const listOf = ({ gift }: StockLine) => (gift === 2 ? returned : page);
  return {
    ...page,
    lines: [...page.lines, ...returned.lines],
    sums: { ...page.sums, quantity: toFixed(saleNumber + returnNumber), amount: toFixed(totalAmount) },
    replace: (line) => listOf(line).replace(line),
    remove: (line) => listOf(line).remove(line),
    refill: (lines, by) =>
      page.refill(
        lines.filter(({ gift }) => gift !== 2),
        by,
      ),
    picker: (slot) => page.picker({ ...slot, preProdata: page.lines }),
  };
}
