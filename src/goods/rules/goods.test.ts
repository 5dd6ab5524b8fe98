import { addChildren, removeChild, sentChild } from './generalProduct';
import { firstPrices } from './goodsList';
import {
  fillFromPlatformGoods,
  goodsProblems,
  goodsSaveBody,
  noPhotos,
  preparedGoods,
  withBarcode,
} from './goodsRecord';
import type { CompanyGoods, PriceType } from './goodsTypes';
import {
  addExtraUnit,
  type Change,
  deleteExtraUnit,
  hasEmptyUnit,
  margin,
  type Priced,
  priceOf,
  renameBaseUnit,
  renameExtraUnit,
  repeatsUnits,
  setUnitPrice,
  setUnitValue,
} from './unitsAndPrices';

const retail: PriceType = { id: 1, name: '零售价' };
const trade: PriceType = { id: 2, name: '批发价' };
const context = { goodsId: 0, priceTypes: [retail, trade], clash: '单位已存在，请重新添加！' };

function done(change: Change): Priced {
  if (change.refused !== undefined) throw new Error(change.refused);
  return change.goods;
}

/** 瓶 at 2.5 and 2, 箱 of 12. */
function bottles(): Priced {
  let goods = done(renameBaseUnit({}, '瓶'));
  goods = done(setUnitPrice(goods, { goodsId: 0, type: retail, unit: '瓶' }, '2.5'));
  goods = done(setUnitPrice(goods, { goodsId: 0, type: trade, unit: '瓶' }, '2'));
  goods = done(renameExtraUnit(addExtraUnit(goods), 1, '箱', context));
  return done(setUnitValue(goods, 1, '12'));
}

describe('units and prices', () => {
  test('an extra unit takes its prices from the basic unit, and again at every change of it', () => {
    const goods = bottles();
    expect([priceOf(goods, 1, '箱')?.price, priceOf(goods, 2, '箱')?.price]).toEqual([30, 24]);
    const typed = done(setUnitPrice(goods, { goodsId: 0, type: retail, unit: '箱' }, '28'));
    expect([priceOf(typed, 1, '箱')?.price, priceOf(typed, 2, '箱')?.price]).toEqual(['28', 24]);
    const dearer = done(setUnitPrice(typed, { goodsId: 0, type: retail, unit: '瓶' }, '3.333'));
    expect(priceOf(dearer, 1, '箱')?.price).toBe(40);
  });

  test('the basic unit is renamed letter by letter and keeps its prices', () => {
    const goods = done(renameBaseUnit(done(renameBaseUnit(bottles(), '')), '罐'));
    expect(goods.companyGoodsUnitsList?.map((unit) => unit.unitName)).toEqual(['罐', '箱']);
    expect(priceOf(goods, 1, '罐')?.price).toBe('2.5');
  });

  test.each<[string, (goods: Priced) => Change, string]>([
    ['basic unit', (goods) => renameBaseUnit(goods, '箱'), '箱 在多单位已存在，请修改或删除多单位！'],
    ['extra unit', (goods) => renameExtraUnit(goods, 1, '瓶', context), '单位已存在，请重新添加！'],
    ['value', (goods) => setUnitValue(goods, 1, '十二'), '请输入正确的数字！'],
  ])('a clash or a wrong number refuses the change: %s', (_, change, refused) => {
    expect(change(bottles())).toEqual({ refused });
  });

  test('.5 can be typed over another value', () => {
    const point = done(setUnitValue(bottles(), 1, '.'));
    expect(point.companyGoodsUnitsList?.[1]?.value).toBe('');
    expect(priceOf(done(setUnitValue(point, 1, '.5')), 1, '箱')?.price).toBe(1.25);
  });

  test('a unit that was deleted and added again starts from derived prices', () => {
    const typed = done(setUnitPrice(bottles(), { goodsId: 0, type: retail, unit: '箱' }, '28'));
    const again = done(renameExtraUnit(addExtraUnit(deleteExtraUnit(typed, 1)), 1, '箱', context));
    expect(priceOf(again, 1, '箱')?.price).toBe(2.5);
  });

  test('names and values share one tally', () => {
    const units = (name: string, value: string) => [
      { unitName: '瓶', value: 1 },
      { unitName: name, value },
    ];
    expect(repeatsUnits(units('箱', '12'))).toBe(false);
    expect(repeatsUnits(units('箱', '1'))).toBe(true);
    expect(repeatsUnits(units('1', '12'))).toBe(true);
    expect(['12', '', '0', '-6'].map((value) => hasEmptyUnit(units('箱', value)))).toEqual([
      false,
      true,
      true,
      true,
    ]);
  });

  test.each([
    [12, 10, 20],
    ['12', '', 1200],
    [4, 3, 33.33],
  ])('margin of price %p over cost %p is %p percent', (price, cost, percent) => {
    expect(margin(price, cost)).toBe(percent);
  });
});

describe('goods record', () => {
  const complete: CompanyGoods = {
    ...bottles(),
    name: '溪澄天然饮用水',
    days: 0,
    categoryId: '3',
    packNorms: '1*12',
    arrivePrice: 0,
  };
  const asNew = { mode: 'new', stored: {}, needsDepartment: false } as const;

  test.each<[string, Partial<CompanyGoods>, Parameters<typeof goodsProblems>[1], string | undefined]>([
    ['0 is a value', {}, asNew, undefined],
    ['an empty text is none', { days: '' }, asNew, '必填项:保质期 没有填写！'],
    ['stored goods may go on lacking a field', { days: '' }, { ...asNew, mode: 'edit' }, undefined],
    [
      'stored goods may not lose one',
      { days: '' },
      { ...asNew, mode: 'edit', stored: { days: 90 } },
      '必填项:保质期 没有填写！',
    ],
    ['new goods with a brand need no producer', { brandName: '溪澄' }, asNew, undefined],
    [
      'a stored producer may not be cleared',
      { brandName: '溪澄' },
      { ...asNew, mode: 'edit', stored: { producer: '溪澄水业' } },
      '必填项:生产厂商 没有填写！',
    ],
    [
      'a department where it is needed',
      {},
      { ...asNew, needsDepartment: true },
      '必填项:所属部门 没有填写！',
    ],
  ])('%s', (_, change, saving, fault) => {
    expect(goodsProblems({ ...complete, ...change }, saving)[0]?.text).toBe(fault);
  });

  test('an edit that touches nothing sends photos and units back as they were', () => {
    const { goods, photos } = preparedGoods(
      {
        ...complete,
        id: 7,
        companyGoodsUnitsList: [
          { id: 21, unitName: '箱', value: 12, barcode: '16901' },
          { id: 20, unitName: '瓶', value: 1, barcode: '6901' },
          { unitName: '', value: 6 },
        ],
        goodsSupplier: { supplierId: 4, supplierName: '溪澄水业' },
        companyGoodsImgVoList: [
          {
            companyGoodsImg: { id: 1, indx: 2, type: 2 },
            miniioFile: { id: 5, fileName: 'side.jpg', suffix: 'jpg', url: '/a/side.jpg' },
          },
        ],
      },
      'edit',
    );
    const body = goodsSaveBody(goods, photos, { mode: 'edit', goodsId: 7, priceTypes: [retail] });
    expect(body).toMatchObject({ id: 7, goodsSupplier: { supplierId: 4, supplierName: '溪澄水业' } });
    expect(body.companyGoodsImgVoList).toEqual([
      {
        companyGoodsImg: { id: null, imgName: 'side.jpg', indx: 2, type: 2 },
        miniioFile: { fileName: 'side.jpg', id: null, suffix: 'jpg', url: '/a/side.jpg' },
      },
    ]);
    // The basic unit keeps its own id and barcode; a unit that was never named stays behind.
    expect(body.companyGoodsUnitsList).toEqual([
      { id: 20, unitName: '瓶', value: 1, barcode: '6901' },
      { id: 21, unitName: '箱', value: 12, barcode: '16901' },
    ]);
    // Prices of a price type that the company gave up are not sent.
    expect(body.goodsPriceVoList?.map((price) => [price.unit, price.price])).toEqual([
      ['瓶', '2.5'],
      ['箱', 30],
    ]);
  });

  test('a barcode that is corrected key by key is corrected at the basic unit too, but not one of its own', () => {
    const corrected = (unitBarcode?: string) => {
      const unit = { unitName: '瓶', value: 1, barcode: unitBarcode };
      let goods: CompanyGoods = { barcode: '69', companyGoodsUnitsList: [unit, { ...unit, unitName: '箱' }] };
      for (const typed of ['6', '', '7']) goods = { ...goods, ...withBarcode(goods, typed) };
      return goods.companyGoodsUnitsList?.map(({ barcode }) => barcode);
    };
    expect([corrected('69'), corrected('16'), corrected()]).toEqual([
      ['7', '69'],
      ['16', '16'],
      [undefined, undefined],
    ]);
  });

  test('filling from the library empties what it does not know and keeps prices and category', () => {
    const filled = fillFromPlatformGoods(
      { ...complete, note: '旧备注', brandId: '9' },
      { id: 5, goodsName: '溪澄水 550ml', unit: '瓶', goodsUnitsList: [{ unitName: '箱', value: 24 }] },
    );
    expect(filled).toMatchObject({ name: '溪澄水 550ml', platGoodsId: 5, brandId: '9', categoryId: '3' });
    expect(filled.note).toBeUndefined();
    expect(filled.companyGoodsUnitsList?.map((unit) => unit.unitName)).toEqual(['瓶', '箱']);
    expect(goodsSaveBody(filled, noPhotos, { mode: 'new', goodsId: 0, priceTypes: [] }).id).toBeNull();
  });
});

describe('lists', () => {
  test('a row shows the first price type in all units', () => {
    const prices = [
      { priceTypeName: '批发价', price: 12.5, unit: '箱' },
      { priceTypeName: '零售价', price: 15, unit: '箱' },
      { priceTypeName: '批发价', price: '1.10', unit: '瓶' },
    ];
    expect(firstPrices({ id: 1, name: '', goodsPriceList: prices })).toBe('批发价：12.5/箱 1.1/瓶');
    expect(firstPrices({ id: 1, name: '' })).toBe('');
  });

  test('children of a general product are chosen once, and go out without what only the phone reads', () => {
    const milk = { goodsId: 7, id: 7, name: '纯牛奶', basicNumber: 2 };
    const offered = { ...milk, promotionId: 5 };
    const bare = { goodsId: 8, name: '水', basicNumber: 1 };
    const chosen = addChildren([milk], [milk, offered, bare]);
    expect(chosen).toEqual([milk, offered, bare]);
    expect(removeChild(chosen, bare)).toEqual([milk, offered]);
    expect(removeChild([bare, { ...bare, goodsId: 9 }], bare)).toHaveLength(1);
    expect(sentChild({ ...milk, goodsPriceList: [{ priceTypeName: '批发价', price: 3 }] })).toEqual({
      goodsId: 7,
      id: 7,
      priceList: [{ price: 3 }],
    });
  });
});
