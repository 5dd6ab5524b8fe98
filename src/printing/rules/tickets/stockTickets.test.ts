/*
 * Prints one sample document for each of the four stock tickets and compares the paper with the
 * expected text, so a change in wording, order, sums or spacing shows up as a difference. The
 * full-ticket tests spread the shared head over the document where the kind needs it and add lines
 * such as cola and returned. The shorter tests pin down single rules: a missing mark, a missing
 * price and a given number of boxes. Settings of the company go in as the third argument of
 * paperOf.
 */
import { cola, gift, head, paperOf, returned } from './sampleTicket';
import { purchase, purchaseInbound, purchaseReturn, transfer } from './stockTickets';

// The three lines fall into three sections, and each section numbers its lines from 1. Bought
// goods of 75 less returned goods of 5 match the 70 of the head, and 58.5 due less 50 paid leaves
// 8.5.
test('purchase', () => {
  const document = { ...head, otherFees: 3, itemVoList: [cola, returned, gift] };
  expect(paperOf(purchase, document)).toBe(`
晨光商贸采购单


供货商:               好又多超市
单号:                      XS001
采购员:王强     电话:13800000001
时间:        2026-01-02 08:00:00
--------------------------------
品名(规格)       条码       数量
       单价        金额(元)
--------------------------------
1[购]可乐(500ml)       6901
  1箱6瓶       2.5         75
--------------------------------
总箱数1箱6个         总金额:75元
--------------------------------
1[退]雪碧() 6901 2瓶 2.5   5
--------------------------------
总箱数0箱2个         总金额:-5元
--------------------------------
1[赠]可乐(500ml)  1瓶  0    0
--------------------------------
总箱数0箱1个
--------------------------------
总金额:                     70元
                      定向折扣:5
优惠金额:1.5          采购花费:3
                      使用费用:5
应付款:58.5            已付款:50
本单欠款:                    8.5
签字:
`);
});

// Without its gift field the line must still land in the section for gift 0, or it would vanish
// from the paper.
test('a line without a mark is a bought one', () => {
  const { gift: _, ...unmarked } = cola;
  expect(paperOf(purchase, { ...head, itemVoList: [unmarked] })).toContain('1[购]可乐(500ml)');
});

// One section takes both lines whatever their mark, so the numbers run on. The total of 80 is
// summed from the lines, while the refund starts from the 70 of the head: 70 - 1.5 - 5 = 63.5.
test('purchase return', () => {
  const document = { ...head, businessItemList: [cola, returned] };
  expect(paperOf(purchaseReturn, document)).toBe(`
晨光商贸采购退货单


供货商:               好又多超市
单号:                      XS001
采购员:王强     电话:13800000001
时间:        2026-01-02 08:00:00
--------------------------------
品名(规格)       条码       数量
       单价        金额(元)
--------------------------------
1.可乐(500ml)        6901
 1箱6瓶        2.5        75
--------------------------------
2.雪碧()  6901  2瓶  2.5   5
--------------------------------
总金额:80元             折扣:1.5
                      上账费用:5
应退款:63.5            已退款:50
签字:
`);
});

// The second line has neither numberStr nor price: its quantity column is left out, but its price
// still prints as 0/瓶. The time on the paper is the moment of printing, not createdTime.
test('purchase in-bound', () => {
  const document = {
    ...head,
    exPerson: '李仓',
    warehouseName: '主仓',
    settlement: 3,
    financialStatus: 1,
    otherFees: 3,
    items: [
      { ...cola, numberStr: '1箱6瓶', orientMoney: 75 },
      { ...returned, price: undefined },
    ],
  };
  expect(paperOf(purchaseInbound, document)).toBe(`
好又多超市


公司名:                 晨光商贸
单号:                      XS001
采购员:王强          入库人:李仓
入库仓库:                   主仓
时间:        2026-01-02 09:00:00
--------------------------------
品名(规格)       条码       数量
       单价        金额(元)
--------------------------------
1.可乐(500ml)              6901
1箱6瓶        2.5/瓶        75
--------------------------------
2.雪碧()    6901    0/瓶    0
--------------------------------
总箱数:1箱8个        总金额:75元
--------------------------------
订单金额:70元       优惠金额:1.5
结算方式:销结    结算状态:待结算
                      使用费用:5
应付金额:63.5         采购费用:3
签字:
`);
});

// The first line has a batch, yet no batch is printed, because only productionTime is switched on.
// The 32 at the end adds 30 and 2 basic units.
test('transfer', () => {
  const document = {
    code: 'DB001',
    createByName: '赵单',
    exPerson: '李仓',
    createdTime: '2026-01-02 08:00:00',
    warehouseName1: '主仓',
    warehouseName: '车仓',
    items: [{ ...cola, numberStr: '1箱6瓶', note: '易碎', produceDate: '2026-01-01', batch: 'B1' }, returned],
  };
  expect(paperOf(transfer, document, { company: { productionTime: 1 } })).toBe(`
调拨单


单号:                      DB001
制单人:赵单          调拨人:李仓
时间:        2026-01-02 08:00:00
调出仓库:                   主仓
调入仓库:                   车仓
--------------------------------
品名  条码  规格  单位  箱数
--------------------------------
1.可乐  6901  500ml    1箱6瓶
备注:                       易碎
生产日期:             2026-01-01
--------------------------------
2.雪碧        6901         2瓶
--------------------------------
总箱数:1箱8个                 32
--------------------------------
仓库签字:
业务员签字:
`);
});

// The single 0 in the row is the price, which is text; the amount is the number 0 and gets no
// column.
test('a returned purchase line without a price has no column for its amount', () => {
  const paper = paperOf(purchase, { itemVoList: [{ ...returned, price: null }] });
  expect(paper).toContain('\n采购单\n');
  expect(paper).toContain('1[退]雪碧()   6901   2瓶    0\n');
});

test('a transfer keeps its own number of boxes', () => {
  const document = { reservedStr7: '3箱', items: [{ ...cola, produceDate: '2026-01-01' }] };
  const paper = paperOf(transfer, document);
  expect(paper).toContain('总箱数:3箱                    30');
  expect(paper).not.toContain('生产日期');
});
