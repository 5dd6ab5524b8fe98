import { fromStoredSale } from '@/documents/rules';
import { editDraft, fromEditDraft } from './editDraft';

const water = {
  goodsId: 1,
  goodsName: '溪水',
  basicUnit: '瓶',
  reservedNumber5: 2,
  basicNumber: 30,
  gus: [
    { unitName: '瓶', value: 1 },
    { unitName: '箱', value: 12 },
  ],
};
const stored = {
  id: 7,
  merchantId: 8,
  merchantName: '阿娟便利店',
  settlement: 3,
  invoice: 1,
  departId: 2,
  totalNumber: 95,
  saleBusinessItemVoList: [
    { ...water, gift: 0 },
    { ...water, gift: 1, giftFrom: 1, basicNumber: 5 },
    { ...water, gift: 1, giftFrom: 0, basicNumber: 60 },
  ],
};

test('a stored order comes apart into sold lines and both kinds of gifts', () => {
  const order = fromStoredSale(stored);
  expect(order).toMatchObject({ customerId: 8, settlement: 3, invoice: true, departmentLocked: true });
  expect(order.sales).toMatchObject([
    {
      saleUnit: '瓶',
      saleUnitPrice: 2,
      maxUnitNumber: 2,
      saleUnitNumber: 6,
      number: 30,
      key: expect.any(String),
    },
  ]);
  expect([order.gifts, order.promotionGifts].map(([gift]) => gift?.basicNumber)).toEqual([5, 60]);
  expect(order.header).toMatchObject({ totalNumber: 30, addProNumber: 65 });
});

test('the kept changes come back as they were', () => {
  const awaited = { repricing: [1], chosenWith: { settlement: 2, companyWorkerId: 3 } };
  const order = { ...fromStoredSale(stored), ...awaited };
  const kept = JSON.parse(JSON.stringify(editDraft(order)));
  const { header, sales, accounts, stored: asStored } = order;
  expect(fromEditDraft(kept)).toMatchObject({ header, sales, accounts, stored: asStored, ...awaited });
});
