/*
 * Prints the four offline kinds through `paperOf` and compares the whole paper with the text
 * expected at 32 characters a line. The full tickets take the shared `head` and put the sample
 * goods under the field that their kind reads. Alignment does not show in this text: `buildTicket`
 * centres the title, yet it stands at the left edge here. The short tests at the end look for
 * single lines only, to pin missing fields, amounts of 0 and prices per box.
 */
import {
  offlinePurchase,
  offlinePurchaseReturn,
  offlineSaleOrder,
  offlineSaleReturn,
} from './offlineTickets';
import { cola, gift, head, paperOf, returned } from './sampleTicket';

// The lines arrive in one list and come out in three sections, each numbered from 1 again. `fund`
// and `fullCutAmount` are 0 in `head`, so neither prints a line.
test('offline sales order', () => {
  const document = { ...head, itemVoList: [cola, returned, gift] };
  expect(paperOf(offlineSaleOrder, document)).toBe(`
好又多超市销售单(离线)


公司名:                 晨光商贸
电话:                13800000001
业务员:                     王强
时间:        2026-01-02 09:00:00
--------------------------------
品名(规格)       条码       数量
       单价        金额(元)
--------------------------------
1[销]可乐(500ml)      6901
1箱6瓶      2.5/瓶        75
--------------------------------
总箱数                    1箱6个
总金额                      75元
--------------------------------
1[退]雪碧() 6901 2瓶 2.5/瓶   5
--------------------------------
总箱数                    0箱2个
总金额                      -5元
--------------------------------
1[赠]可乐(500ml)            1瓶
--------------------------------
总箱数                    0箱1个
--------------------------------
总金额:70元             优惠:1.5
                      定向折扣:5
                      使用费用:5
应收款:58.5            已收款:50
本单欠款:                    8.5
签字:
`);
});

test('offline sales return', () => {
  const document = { ...head, saleBusinessItemVoList: [returned] };
  // The total is summed from the lines, 2 × 2.5 = 5, while the refund starts from the record's own
  // total: 70 - 1.5 - 0 - 5 = 63.5.
  expect(paperOf(offlineSaleReturn, document)).toBe(`
好又多超市销售退货单(离线)


公司名:                 晨光商贸
电话:                13800000001
业务员:                     王强
时间:        2026-01-02 09:00:00
--------------------------------
品名(规格)       条码       数量
       单价        金额(元)
--------------------------------
1[退]雪碧() 6901 2瓶 2.5/瓶   5
--------------------------------
总金额:5元              折扣:1.5
                      上账费用:5
应退款:63.5            已退款:50
--------------------------------
签字:
`);
});

test('offline purchase', () => {
  const document = { ...head, itemVoList: [cola, returned, gift] };
  // The time is the record's `createdTime` of 08:00, not the print time of 09:00. The gift has an
  // empty barcode and so no barcode line, but its price and amount of 0 are printed.
  expect(paperOf(offlinePurchase, document)).toBe(`
晨光商贸采购单(离线)


供货商:               好又多超市
采购员:                     王强
电话:                13800000001
时间:        2026-01-02 08:00:00
--------------------------------
品名(规格) 数量 单价 金额(元)
--------------------------------
1[购]               可乐(500ml)
 1箱6瓶         2.5         75
 条码:                      6901
--------------------------------
总箱数                    1箱6个
总金额                      75元
--------------------------------
1[退]                    雪碧()
 2瓶           2.5           5
 条码:                      6901
--------------------------------
总箱数                    0箱2个
总金额                       5元
--------------------------------
1[赠]               可乐(500ml)
 1瓶            0            0
--------------------------------
总箱数                    0箱1个
--------------------------------
总金额:                     70元
定向折扣:                      5
优惠金额:                    1.5
使用费用:                      5
应付款:                     58.5
已付款:                       50
本单欠款:                    8.5
签字:
`);
});

test('offline purchase return', () => {
  const document = { ...head, businessItemList: [cola] };
  expect(paperOf(offlinePurchaseReturn, document)).toBe(`
晨光商贸采购退货单(离线)


供货商:               好又多超市
采购员:                     王强
电话:                13800000001
时间:        2026-01-02 08:00:00
--------------------------------
品名(规格) 数量 单价 金额(元)
--------------------------------
1                   可乐(500ml)
1箱6瓶         2.5          75
 条码:                      6901
--------------------------------
总金额:                     75元
折扣:                        1.5
上账费用:                      5
应退款:                     63.5
已退款:                       50
签字:
`);
});

test('both discounts share a line, and missing dues print as 0', () => {
  const paper = paperOf(offlineSaleOrder, { fullCutAmount: 3, orientMoney: 5 });
  expect(paper).toContain('活动优惠:3            定向折扣:5\n应收款:0                已收款:0');
});

test('an offline refund of 0 says so', () => {
  expect(paperOf(offlineSaleReturn, {})).toContain('应退款:0                已退款:0');
});

test('returned boxes are summed at their price per box', () => {
  // Price per box and price per piece disagree on purpose: 1 × 1000 = 1000, but 12 × 83.33 =
  // 999.96. Only the sale unit's price gives the expected total.
  const box = {
    ...returned,
    number: 1,
    basicNumber: 12,
    basicUnit: '箱',
    price: 83.33,
    reservedNumber5: 1000,
  };
  expect(paperOf(offlineSaleOrder, { itemVoList: [box] })).toContain('-1000元');
});
