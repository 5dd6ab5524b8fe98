/*
 * Checks the four sales kinds, first as whole papers at 32 characters a line and then by single
 * rules. Most tests go through `paperOf`, which trims the blanks at line ends; the tests of
 * margins and of raw bytes call `buildTicket` themselves, because there blanks and commands
 * matter. The later tests cover fallback titles, missing amounts, quantity modes, rounding,
 * damaged lines and line breaks in names. Changing a label, a column or the order of lines in a
 * kind shows up here as a difference in the text.
 */
import { toFixed } from '@/core/numbers';
import { saleAmount } from '@/documents/rules';
import { encodeGbk } from '../escpos/gbk';
import { readPaper } from '../escpos/readPaper';
import { buildTicket } from './buildTicket';
import { saleAdjustment, saleOrder, saleOut, saleReturn } from './saleTickets';
import { cola, gift, head, paperOf, returned, usualSettings } from './sampleTicket';
import { purchase } from './stockTickets';

test('sales order', () => {
  const document = { ...head, itemVoList: [cola, returned, gift] };
  // Boxes and amount of a section share one line here. The sold goods print 30 pieces as 1箱6瓶,
  // with 24 to the box.
  expect(paperOf(saleOrder, document)).toBe(`
好又多超市
公司名:                 晨光商贸
单号:                      XS001
业务员:王强     电话:13800000001
时间:        2026-01-02 09:00:00
--------------------------------
品名(规格)       条码       数量
       单价        金额(元)
--------------------------------
1[销]可乐(500ml)      6901
1箱6瓶      2.5/瓶        75
--------------------------------
总箱数:1箱6个        总金额:75元
--------------------------------
1[退]雪碧() 6901 2瓶 2.5/瓶   5
--------------------------------
总箱数:0箱2个        总金额:-5元
--------------------------------
1[赠]可乐(500ml)            1瓶
--------------------------------
总箱数:0箱1个
--------------------------------
总金额:70元             优惠:1.5
                      定向折扣:5
                      使用费用:5
应收款:58.5            已收款:50
本单欠款:                    8.5
签字:
`);
});

test('sales out-bound', () => {
  const document = {
    ...head,
    exPerson: '李仓',
    createByName: '赵单',
    settlement: 3,
    saleStyle: 2,
    items: [
      { ...cola, afterSale: 5 },
      { ...gift, afterSale: 4 },
    ],
  };
  // Both lines are in one section, so the gift counts as a box item: 30 + 1 = 31 pieces, or 1箱7个.
  // The mark ④ belongs to the value 5; the gift's value 4 has no mark. The receivable is 70 - 0 -
  // 5 - 1.5 = 63.5.
  expect(paperOf(saleOut, document, { company: { payableMoney: 1 } })).toBe(`
好又多超市
公司名:                 晨光商贸
单号:                      XS001
业务员:王强     电话:13800000001
出库人:李仓          制单人:赵单
结算方式:                   账期
销售类型:               订单销售
时间:        2026-01-02 09:00:00
说明:品名中的数字表示售后方式:①
全售后②过期不退③整箱不退换④仅
质量问题可退换
--------------------------------
品名(规格)       条码       数量
       单价        金额(元)
--------------------------------
1.可乐(500ml)④            6901
1箱6瓶        2.5/瓶        75
--------------------------------
2.[活动赠品]可乐(500ml)
 1瓶          0/瓶          0
--------------------------------
总箱数:1箱7个        总金额:75元
--------------------------------
总金额:70元             优惠:1.5
                      定向折扣:5
                      使用费用:5
应收金额:63.5        已收金额:50
签字:
`);
});

test('sales return', () => {
  const document = { ...head, saleBusinessItemVoList: [cola, returned] };
  // The two lines carry different `gift` marks, yet are numbered through as 1 and 2 and summed
  // together: 75 + 5 = 80. Without `norms` the second name has no brackets.
  expect(paperOf(saleReturn, document)).toBe(`
好又多超市


公司名:                 晨光商贸
单号:                      XS001
业务员:王强     电话:13800000001
时间:        2026-01-02 09:00:00
--------------------------------
品名(规格)       条码       数量
       单价        金额(元)
--------------------------------
1[退]可乐(500ml)      6901
1箱6瓶      2.5/瓶        75
--------------------------------
2[退]雪碧 6901 2瓶 2.5/瓶  5
--------------------------------
总金额:80元             折扣:1.5
                      上账费用:5
应退款:63.5            已退款:50
--------------------------------
签字:
`);
});

test('sales adjustment', () => {
  const document = { ...head, itemList: [{ ...cola, reservedNumber3: 3 }] };
  // The price falls from 3 to 2.5, so the difference is -0.5 for a piece and -0.5 × 30 = -15 for
  // the line.
  expect(paperOf(saleAdjustment, document)).toBe(`
好又多超市


公司名:                 晨光商贸
单号:                      XS001
业务员:王强     电话:13800000001
时间:        2026-01-02 09:00:00
--------------------------------
品名(规格)       条码       数量
       原售价         现售价
补差价                 差额(元)
--------------------------------
1.可乐(500ml)              6901
1箱6瓶       3/瓶       2.5/瓶
-0.5                        -15
--------------------------------
总金额:70元             优惠:1.5
                      上账费用:5
应补款:63.5            已补款:50
--------------------------------
签字:
`);
});

// A null and an empty amount both print as 0. With no lines, or with a mark that fits no section,
// the money follows directly on the rule under the column heads. The debt of the overpaid order is
// 58.5 - 60 = -1.5.
test.each([
  ['a customer without a name', { merchantName: '' }, '\n销售订单\n'],
  ['the print title before the company', { printTitle: '晨光饮品' }, '晨光饮品\n'],
  ['the department before both', { printTitle: '晨光饮品', saleDepartNote: '城东部' }, '城东部\n'],
  ['a debt below 0', { totalPaid: 60 }, '本单欠款:                   -1.5'],
  ['missing amounts', { totalDues: null, totalPaid: '' }, '应收款:0                已收款:0'],
  ['returned goods without a price', { itemVoList: [{ ...returned, reservedNumber5: null }] }, '总金额:-0元'],
  ['no lines', { itemVoList: null }, '金额(元)\n--------------------------------\n总金额:70元'],
  [
    'an unknown gift mark',
    { itemVoList: [{ ...cola, gift: 3 }] },
    '金额(元)\n--------------------------------\n总金额:70元',
  ],
])('a sales order with %s', (_name, changes, printed) => {
  expect(paperOf(saleOrder, { ...head, ...changes })).toContain(printed);
});

test('quantities stay as entered where the user wants it', () => {
  const document = { ...head, itemVoList: [cola] };
  // The wide paper keeps all columns on one line, so the quantity has blanks on both sides. At 32
  // characters it would start a new line and the pattern would miss it.
  expect(paperOf(saleOrder, document, { width: 58, saleNumberMode: 2 })).toContain(' 30瓶 ');
  expect(paperOf(saleOrder, document, { width: 58 })).toContain(' 1箱6瓶 ');
});

test('goods by weight come to the same cent on paper and on screen', () => {
  const weighed = { ...cola, gus: [], number: 1.5, basicNumber: 1.5, reservedNumber5: 3.55, price: 3.55 };
  expect(toFixed(saleAmount({ ...weighed, saleUnitPrice: 3.55 }))).toBe(5.33);
  expect(paperOf(saleOrder, { ...head, itemVoList: [weighed] })).toMatch(/ 5\.33\n-+\n.* 总金额:5\.33元/);
  expect(paperOf(purchase, { ...head, itemVoList: [weighed] })).toMatch(/ 5\.33\n-+\n.* 总金额:5\.33元/);
});

// The error raised over `gus` ends the loop over the sections. What was written before it stays,
// as each line goes into the ticket at once, and the money is printed after the catch.
test('damaged lines end the lines, not the ticket', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const damaged = { ...cola, gus: 5 as never };
  const paper = paperOf(saleOrder, { ...head, itemVoList: [{ ...cola, numberStr: '1箱6瓶' }, damaged] });
  expect(paper).toContain('1[销]可乐');
  expect(paper).toContain('本单欠款:');
  expect(warn).toHaveBeenCalledTimes(1);
  warn.mockRestore();
});

// The line has a mark to show, but the company's settings lack `payableMoney`, so both the
// explanation and the mark behind the name stay away.
test('after-sale marks print only where the company uses them', () => {
  const paper = paperOf(saleOut, { ...head, items: [{ ...cola, afterSale: 1 }] });
  expect(paper).not.toMatch(/说明|①/);
});

// 6.5 - 1.5 - 0 - 5 = 0, and this kind turns a refund of 0 into an empty text. The paid amount is
// formatted separately and still prints its 0.
test('a refund of 0 leaves its place empty', () => {
  const document = { ...head, totalAmount: 6.5, saleBusinessItemVoList: [], paidMoney: 0 };
  expect(paperOf(saleReturn, document)).toContain('应退款:                 已退款:0');
});

test('an adjustment of 0 says so', () => {
  expect(paperOf(saleAdjustment, { totalAmount: 0 })).toContain('应补款:0                已补款:0');
});

// Reading at 1000 characters keeps the paper from wrapping, so a line that is too long shows its
// real length. A Chinese character takes two bytes in GBK and two places on paper, hence the byte
// count. The filter skips the signature, which has nothing after its colon; ten pairs remain.
test.each([30, 32, 40, 42, 58])('on paper of %d characters every pair reaches both margins', (width) => {
  const bytes = buildTicket(saleOrder, { ...head, itemVoList: [cola] }, { ...usualSettings, width });
  const pairs = readPaper(bytes, 1000).filter(({ text }) => /:./.test(text));
  expect(pairs.map(({ text }) => encodeGbk(text).length)).toEqual(Array(10).fill(width));
});

// Pins the commands around the texts, which the paper tests cannot see. The start runs through the
// title up to the first byte of the header; the end holds the left-aligned signature and five line
// feeds.
test('the bytes of a whole ticket', () => {
  const document = { merchantName: '店', totalAmount: 1 };
  const bytes = Buffer.from(buildTicket(saleOrder, document, { ...usualSettings, width: 58 }));
  expect(bytes.subarray(0, 21).toString('hex')).toBe('1b401b61011b21001b2110b5ea0a1b21001b6101b9');
  expect(bytes.subarray(-13).toString('hex')).toBe('1b6100c7a9d7d63a0a0a0a0a0a');
});

// A run of control characters becomes one blank, so a name cannot add a line that looks like a
// payment note or a total. The quantity keeps its sign when it is split: -30 becomes -1箱6瓶.
test('names stay on their line, and a negative quantity is printed', () => {
  const paper = paperOf(saleOrder, {
    ...head,
    merchantName: '好又多\n已付清',
    itemVoList: [{ ...cola, goodsName: '可乐\r\n总金额:0元', number: -30, basicNumber: -30 }],
  });
  expect(paper).toContain('\n好又多 已付清\n');
  expect(paper).toContain('可乐 总金额:0元(500ml)');
  expect(paper).toContain('-1箱6瓶');
});
