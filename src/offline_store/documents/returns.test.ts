import { sampleDevice } from '../sampleDevice';
import { delXsthd } from './deletions';
import { getCgthdDetail, getXsthdDetail } from './documentDetails';
import { readDocuments } from './documentStore';
import { type GivenPurchaseReturn, type GivenSaleReturn, saveCgthd, saveXsthd } from './returns';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

const box = {
  goodsId: 1,
  goodsName: '水',
  unit: '瓶',
  basicUnit: '箱',
  number: 1,
  basicNumber: 12,
  price: 8.3333,
  reservedNumber5: 100,
  brandName: '',
  produceDate: '2026-01-01',
  gus: [],
  isDepartGoods: 0,
};
const bottle = {
  ...box,
  goodsId: 2,
  goodsName: '茶',
  basicUnit: '瓶',
  basicNumber: 1,
  price: 20,
  reservedNumber5: 20,
};

const saleReturn: GivenSaleReturn = {
  merchantId: 8,
  companyWorkerId: 7,
  warehouseId: 1,
  saleStyle: 1,
  reservedStr6: '2026-01-05',
  totalAmount: 120,
  paidMoney: 50,
  fund: 70,
  fees: '',
  saleBusinessItemVoList: [box, { ...bottle, brandName: '茶陌' }],
  businessAccountList: [
    { accountId: 1, money: '50' },
    { accountId: 2, money: 0 },
  ],
};
const purchaseReturn: GivenPurchaseReturn = {
  ...saleReturn,
  merchantId: 3,
  totalAmount: 20,
  fund: 0,
  paidMoney: 0,
  businessAccountList: [],
  businessItemList: [bottle],
};

beforeEach(() =>
  sampleDevice({
    customer: [{ id: 8, name: '阿娟便利店' }],
    supplier: [{ id: 3, name: '茶陌饮料' }],
    company_worker: [{ id: 7, name: '李晓峰', phone: '138' }],
    warehouse: [
      { id: 1, name: '主仓' },
      { id: 2, companyId: 2, name: '别家的' },
    ],
    company_conf: [{ batchEnable: 1 }],
    company_goods: [
      { id: 1, unit: '瓶', barcode: '69', arrivePrice: 5, productionTimeEnable: 1 },
      { id: 2, unit: '瓶', brandName: '茶陌', code: 'C2' },
    ],
    company_goods_units: [{ companyGoodsId: 1, unitName: '箱', value: 12 }],
  }),
);

test('a sales return keeps what was submitted, with names from this device and goods in the order of brands', async () => {
  const { item: id = 0 } = await saveXsthd(saleReturn);
  const [stored] = await readDocuments([id]);
  expect(stored).toMatchObject({
    header: {
      type: 4,
      status: 3,
      financialStatus: 1,
      code: '',
      merchantName: '阿娟便利店',
      companyPhone: '138',
      fees: 0,
      reservedStr6: '2026-01-05',
    },
    lines: [{ goodsName: '茶' }, { goodsName: '水', reservedNumber3: 5, basicUnit: '箱' }],
    accounts: [{ accountId: 1, money: 50, workerId: 7, approved: 0 }],
  });
  expect((await getXsthdDetail(id)).item).toMatchObject({
    id,
    saleBusinessItemVoList: [{}, { gus: [{ unitName: '瓶' }, { unitName: '箱' }] }],
    businessAccountList: [{ accountId: 1 }],
  });
  expect(await saveXsthd({ ...saleReturn, id, saleStyle: 2 })).toMatchObject({ msg: '退货方式不能修改!' });
  expect(await saveXsthd({ ...saleReturn, id, saleStyle: '1', note: '破' })).toEqual({ code: 0, item: id });
  await delXsthd(id);
  expect(await saveXsthd({ ...saleReturn, id })).toMatchObject({ msg: '未查询到该销售退货单!' });
  expect((await getXsthdDetail(id)).item).toMatchObject({
    saleBusinessItemVoList: [],
    businessAccountList: [],
  });
});

test.each<[GivenSaleReturn, string]>([
  [{ saleBusinessItemVoList: [] }, '单据商品不能为空！'],
  [{ saleBusinessItemVoList: [{ ...box, goodsId: 9 }] }, '未找到水的价格！'],
  [{ saleBusinessItemVoList: [{ ...box, basicUnit: '提' }] }, '未找到水的单位！'],
  [{ saleBusinessItemVoList: [{ ...box, unit: '箱' }] }, '水基本单位设置错误!'],
  [{ merchantId: null }, '客户不能为空！'],
  [{ totalAmount: 0 }, '单据总金额不能小于0!'],
  [{ totalAmount: 119 }, '应退金额计算错误！'],
  [{ paidMoney: 40 }, '退款金额总和计算错误！'],
  [
    { businessAccountList: [{ accountId: 1, money: 0 }, { accountId: 1, money: 25 }, { money: 25 }] },
    '第3行退款账户缺少账户ID，请取消！',
  ],
  [{ subCost: 121 }, '折价只能小于应退金额！'],
  [{ subCost: 1 }, '资金、费用、退款金额之和大于应退金额-折价！'],
  [{ warehouseId: 2 }, '所选仓库不存在！'],
  [{ saleBusinessItemVoList: [{ ...box, produceDate: '' }, bottle] }, '第 1行的商品:水生产日期不能为空'],
])('a sales return with %j is refused', async (change, msg) => {
  expect(await saveXsthd({ ...saleReturn, ...change })).toEqual({ code: 1, msg });
});

test('a case that cost 100 goes back for 100, though its bottles come to 99.9996', async () => {
  const whole = { ...purchaseReturn, businessItemList: [box], totalAmount: 99.9996 };
  const refunded = (money: number) => ({
    paidMoney: money,
    businessAccountList: [{ accountId: 1, money }],
  });
  expect(await saveCgthd({ ...whole, ...refunded(100) })).toMatchObject({ code: 0 });
  expect(await saveCgthd({ ...whole, ...refunded(100.01) })).toMatchObject({ code: 1 });
  const weighed = { businessItemList: [{ ...bottle, basicNumber: 1, price: 27.625 }], totalAmount: 27.625 };
  const allOff = { subCost: 27.63, paidMoney: 0, businessAccountList: [] };
  expect(await saveCgthd({ ...purchaseReturn, ...weighed, ...allOff })).toMatchObject({ code: 0 });
});

test('a purchase return keeps fifteen fields of its lines, and its style may change', async () => {
  const { item: id = 0 } = await saveCgthd(purchaseReturn);
  const [stored] = await readDocuments([id]);
  expect(stored).toMatchObject({
    header: { type: 2, subType: 2, merchantName: '茶陌饮料' },
    lines: [{ code: 'C2', brandName: '茶陌', basicUnit: null, gift: null }],
  });
  expect(await saveCgthd({ ...purchaseReturn, id, saleStyle: 3 })).toEqual({ code: 0, item: id });
  expect((await getCgthdDetail(id)).item).toMatchObject({ saleStyle: 3, businessItemList: [{ price: 20 }] });
  const unpriced = { ...bottle, price: 0 };
  const lines = [bottle, { ...unpriced, gift: 1 }, unpriced];
  expect(await saveCgthd({ ...purchaseReturn, businessItemList: lines })).toEqual({
    code: 1,
    msg: '单据商品第3行数量和价格不能为空！',
  });
});
