/*
 * Tests quotations from picking goods to the body that is sent: prices, margins, the link of
 * discount and account period, and the questions before saving. The cases share one product with a
 * price per box and one per bottle, and most start from a quotation on the wholesale price type.
 * No service is called, since the functions return new objects.
 */
import type { NumberLike } from '@/core/numbers';
import type { PriceEntry } from '@/documents/rules';
import {
  inUnit,
  newQuotation,
  openedQuotation,
  type QuotationDocument,
  type QuotationItem,
  withAccountPeriod,
  withDiscount,
  withPicked,
  withTerms,
} from './quotation';
import { lossQuestion, quotationBody, quotationProblems } from './quotationBody';
import { pricedFrom, withMargins } from './quotationPricing';

const wholesale = 1;
/**
 * Price and value differ on purpose, so that an assertion on prePrice shows which of the two was
 * taken. The number is that of bottles in a box.
 */
const box: PriceEntry = { priceTypeId: wholesale, unit: '箱', price: 20, number: 12, value: 21 };
const bottle: PriceEntry = { priceTypeId: wholesale, unit: '瓶', price: 1.8, number: 1, value: 1.9 };
const goods: QuotationItem = {
  goodsId: 7,
  goodsName: '酱油',
  unit: '箱',
  arrivePrice: 1.5,
  retailPrice: 2.5,
  priceList: [box, bottle],
  basicNumber: 3,
};

/**
 * The terms come first, because picked goods are priced from the header as it stands when they are
 * added.
 */
const quoted = (...lines: QuotationItem[]): QuotationDocument =>
  withPicked(withTerms(newQuotation(), { customerLevelId: wholesale }), lines);

// An empty discount counts as 100 percent. 97 percent of 11.11 is 10.7767, which becomes 10.78.
test.each<[NumberLike, number, number]>([
  [95, 20, 19],
  ['97', 11.11, 10.78],
  ['', 20, 20],
  [100, 0, 0],
])('at %p percent, %p becomes %p', (discount, price, result) => {
  expect(pricedFrom(goods, { ...box, price }, { discount }).price).toBe(result);
});

// At 19 a box, twelve bottles cost 18, so 1 / 19 gives 0.05; a bottle comes to 1.58, which leaves
// the shop 0.92 / 2.5, or 0.37. A negative price is divided by 1 instead of itself: -2 - 12 gives
// -14. A lone minus sign is no number and ends as 0.
test.each<[price: NumberLike, cost: number, retail: number, own: number, shop: number]>([
  [19, 1.5, 2.5, 0.05, 0.37],
  ['10', 1, 12, -0.2, 0.93],
  ['', 1.5, 2.5, 0, 1],
  ['-2', 1, 0, -14, 0],
  ['-', 1, 2, 0, 0],
])('a box at %p that costs %p and sells at %p a bottle', (price, arrivePrice, retailPrice, own, shop) => {
  const terms = { customerLevelId: wholesale };
  expect(withMargins({ ...goods, price, arrivePrice, retailPrice }, terms)).toMatchObject({
    saleRatio: own,
    reatilRatio: shop,
  });
});

// The field that was typed in keeps its text, and only the other is worked out. 100.5 percent
// gives 5 days, and anything up to 100 gives 0. The way back rounds to whole percent: 25 days make
// 102.5, so 103, while -25 make 97.5, so 98.
test('discount and account period set each other once', () => {
  const periods = ['105', '100.5', '100.1', '90', '100', ''].map(
    (typed) => withDiscount(newQuotation(), typed).header,
  );
  expect(periods.map(({ discount }) => discount)).toEqual(['105', '100.5', '100.1', '90', '100', '']);
  expect(periods.map(({ accountPeriod }) => accountPeriod)).toEqual([50, 5, 1, 0, 0, 0]);
  const discounts = ['25', '24', '35', '-25', ''].map((typed) => withAccountPeriod(newQuotation(), typed));
  expect(discounts.map(({ header }) => header.discount)).toEqual([103, 102, 104, 98, 100]);
  expect(discounts[0]?.header.accountPeriod).toBe('25');
});

test('goods are added once, and new terms price them all again', () => {
  const quotation = quoted(goods);
  expect(quotation.lines).toMatchObject([{ id: null, price: 20, prePrice: 21 }]);
  // The bottle of goods 7 is skipped because goods are told apart by id alone, not by unit.
  const more = withPicked(quotation, [
    { ...goods, unit: '瓶' },
    { ...goods, goodsId: 8 },
  ]);
  expect(more.lines.map(({ goodsId, unit }) => [goodsId, unit])).toEqual([
    [7, '箱'],
    [8, '箱'],
  ]);
  // A price typed by hand does not outlive new terms: 25 days set 103 percent, and 20 becomes
  // 20.6. The prePrice moves from the entry's value, taken when picking, to its price.
  const typed = { ...quotation, lines: quotation.lines.map((line) => ({ ...line, price: '33' })) };
  expect(withAccountPeriod(typed, '25').lines).toMatchObject([{ price: 20.6, prePrice: 20 }]);
  const [line = goods] = quotation.lines;
  expect(inUnit(line, bottle, quotation.header)).toMatchObject({ unit: '瓶', price: 1.8, prePrice: 1.8 });
  // Choosing the unit that a line already has returns the line itself, so the typed 33 stands.
  expect(typed.lines.map((one) => inUnit(one, box, quotation.header))).toEqual(typed.lines);
  // The goods have no retail price list.
  expect(withTerms(quotation, { customerLevelId: 2 }).lines).toMatchObject([{ price: 0, saleRatio: 0 }]);
});

test('a stored line without its price list keeps what can’t be worked out', () => {
  // Without `gus` the opened line has no price list, so neither a new discount nor a typed price
  // touches its stored margin.
  const stored = { id: 70, goodsId: 7, goodsName: '酱油', unit: '箱', price: 19, saleRatio: 0.05 };
  const opened = openedQuotation({ header: { customerLevelId: wholesale, discount: 95 }, items: [stored] });
  expect(withDiscount(opened, '90').lines).toMatchObject([stored]);
  const typed = withMargins({ ...stored, price: '18' }, opened.header);
  expect(typed).toMatchObject({ price: '18', saleRatio: 0.05 });
});

test('what is wrong, asked and sent', () => {
  // The discount is not among the problems, since a new quotation starts at 100.
  expect(quotationProblems(newQuotation()).map(({ text }) => text)).toEqual([
    '请填写报价单名称',
    '请填写价格类型',
    '请选择产品',
  ]);
  // The second goods cost 1.5, are quoted at 1.8 and sell at 12, so the question must end after
  // the first.
  const quotation = quoted(goods, { ...goods, goodsId: 8, goodsName: '陈醋', retailPrice: 12, unit: '瓶' });
  // A price per box is held against that of a bottle.
  expect(lossQuestion(quotation)).toMatch(/\n\n1\.酱油的毛利率或零售利率小于0。$/);
  const [sent] = quotationBody(quotation, 0).quotationItemList;
  expect(sent).toEqual({
    id: null,
    goodsId: 7,
    unit: '箱',
    price: 20,
    prePrice: 21,
    retailPrice: 2.5,
    saleRatio: 0.1,
    reatilRatio: 0.33,
  });
  const emptied = { ...quotation, lines: quotation.lines.map((line) => ({ ...line, price: '' })) };
  expect(quotationBody(emptied, 0).quotationItemList[0]).toMatchObject({ price: 0 });
});
