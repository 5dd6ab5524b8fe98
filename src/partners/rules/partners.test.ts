/*
 * Tests the rules behind the partner forms: which problem is reported, what a save sends, and
 * which figures and area ids are accepted. `shop` and `maker` are complete records without
 * problems, and most cases change a few of their fields, so that a result can be traced to the
 * change. The bodies are checked with photos as `photosOf` reads them from a record.
 */
import { regionPath } from '@/core/regions';
import { customerBody, customerProblems, newCustomer } from './customer';
import { isFloorArea, zzsReg } from './figures';
import { type Customer, photosOf, type Supplier } from './partner';
import { newSupplier, supplierBody, supplierProblems } from './supplier';

const address = { provinceId: '410000', cityId: '410100', countyId: '410105', address: '经三路8号' };
const shop: Customer = {
  ...newCustomer,
  name: '惠民超市',
  contactor: '王娟',
  phone: '0371-6000',
  workerList: [{ id: 2, name: '李晓峰' }],
};
/**
 * A supplier may open with a negative amount, while for a customer "-1" is a problem.
 */
const maker: Supplier = {
  ...newSupplier,
  name: '溪澄饮品',
  contactor: '刘勇',
  phone: '13721152019',
  initialMoney: '-5',
};

test.each<[string, Customer, string | undefined]>([
  ['complete', {}, undefined],
  ['an empty opening amount', { initialMoney: '' }, undefined],
  ['no name and telephone', { name: '', phone: '' }, '请输入联系电话'],
  ['nothing typed', { name: '', phone: '', contactor: '' }, '请输入联系人'],
  ['a debt at the opening', { name: '', initialMoney: '-1' }, '请输入期初金额'],
  ['no salesman', { workerList: [] }, '请输入业务员'],
  ['nothing at all', { name: '', type: undefined, initialMoney: 'abc' }, '请输入经营类型'],
])('of a customer the last problem speaks: %s', (_, change, said) => {
  // `at(-1)` takes the last problem and gives undefined when there is none. A missing name and the
  // amount "-1" are both problems, and the amount, standing later in the list, is the one
  // expected.
  expect(customerProblems({ ...shop, ...change }).at(-1)?.text).toBe(said);
});

test.each<[string, Supplier, string | undefined]>([
  ['complete', {}, undefined],
  ['no name and a wrong number', { name: '', phone: '12' }, '供货商名字不能为空！'],
  ['no opening amount', { initialMoney: undefined }, '期初金额不能为空！'],
  [
    'settled on the 29th',
    { settlement: 3, reconciliationStartDate: '29' },
    '对账日不能为空并且是1-28的数字！',
  ],
  ['settled in no days', { settlement: 4, reconciliationStartDate: '28' }, '账期天数不能为空！'],
  ['hidden days', { settlement: 1, reconciliationStartDate: '29' }, undefined],
])('of a supplier the first problem speaks: %s', (_, change, said) => {
  // Here the first problem counts, unlike for customers. Day 29 fails because the limit is 28, and
  // day 28 passes, so that the missing number of days is reported. With settlement 1 the day is
  // hidden and not checked.
  expect(supplierProblems({ ...maker, ...change })[0]?.text).toBe(said);
});

describe('the body of a customer', () => {
  // With no lists in `choices`, the names must come from the record itself.
  const bodyOf = (customer: Customer) =>
    customerBody(customer, { id: 7, address, photos: photosOf(customer), choices: {} });

  test('what his settlement and business type hide is sent empty', () => {
    // `shop` has settlement 2 and type 3, which hide all the fields filled in here.
    const typed: Customer = {
      ...shop,
      reconciliationStartDate: '5',
      reconciliationDays: '30',
      vehicles: '3',
      industryTypeList: [{ id: 4, name: '食品' }],
    };
    const empty = { reconciliationStartDate: '', reconciliationDays: '', vehicles: '', industryTypeList: [] };
    expect(bodyOf(typed)).toMatchObject(empty);
    // The same values are sent once settlement 3 shows the day and the number of days, and type 2
    // the vehicles and the industry.
    expect(bodyOf({ ...typed, settlement: 3, type: 2 })).toMatchObject({
      reconciliationStartDate: '5',
      reconciliationDays: '30',
      vehicles: '3',
      industryTypeList: [{ id: 4, name: '食品' }],
    });
  });

  test('an edit keeps names whose lists are missing, sales areas and the stored photos', () => {
    const logoFile = { id: 3, fileName: 'logo.png', suffix: 'png', url: '/a/logo.png' };
    // One id as text, one empty and one as a number: the empty one has to disappear, and the
    // others to come out as text of six digits.
    const areas = [{ id: '7410100' }, { id: '' }, { id: 7410105 }];
    const body = bodyOf({
      ...shop,
      customerTypeId: 9,
      customerTypeName: '批发商',
      customerAreaList: areas,
      logoFile,
    });
    expect(body).toMatchObject({ id: 7, customerTypeName: '批发商', districtIdList: ['410100', '410105'] });
    // The file's own id isn't sent along.
    expect(body.addLogo).toEqual({ fileName: 'logo.png', suffix: 'png', url: '/a/logo.png' });
    // No sales areas are sent as null and not as an empty list.
    expect(bodyOf(shop).districtIdList).toBeNull();
  });
});

test('what was not published stays so, also where the service says "0" as text', () => {
  // Parsing JSON gets text past the numeric type. As text, "0" would be true; `isOn` turns it into
  // a number first.
  const flags = JSON.parse('{"publish":"0","createUser":"0"}') as Customer;
  const opened = { id: 7, address, photos: {} };
  expect(customerBody({ ...shop, ...flags }, { ...opened, choices: {} })).toMatchObject({
    publish: 0,
    createUser: 0,
  });
  expect(supplierBody({ ...maker, ...flags }, { ...opened, stored: maker }).publish).toBe(0);
});

test('a supplier goes back whole, with the photos that came and went', () => {
  // `revision` isn't a field of the form, so it shows that unknown fields of the stored record are
  // sent back too.
  const stored = {
    ...maker,
    revision: 4,
    ...{ latitude: 34.8, longitude: 113.6 },
    logoFile: { id: 3, url: '/a/logo.png' },
    imgFile: { id: 4, url: '/a/shop.png' },
    licenseList: [{ id: 5, url: '/a/license.png' }],
  };
  // The license is taken out and the logo replaced, while the photo of the enterprise stays as it
  // was.
  const { license, ...held } = photosOf(stored);
  const photos = { ...held, logo: { url: '/a/new.png' } };
  const body = supplierBody(stored, { id: 7, address: { ...address, location: 'x' }, photos, stored });
  // The new logo is added and the old one, id 3, deleted. For the license there is nothing to add
  // and id 5 to delete. The location handed in as "x" is sent empty.
  expect(body).toMatchObject({
    id: 7,
    revision: 4,
    initialMoney: '-5',
    publish: 0,
    location: '',
    addLicenseList: [],
    addLogo: { url: '/a/new.png' },
    delLogoId: 3,
    delLicenseIdList: [license?.id],
  });
  // The unchanged photo is neither added nor deleted, and a legal card that never existed leaves
  // nothing to delete.
  expect([body.addImg, body.delImgId, body.delLegalIdList]).toEqual([undefined, undefined, undefined]);
  expect(Object.keys(body)).not.toEqual(expect.arrayContaining(['latitude']));
});

// The last six digits are the region's code, and the path runs from the province down: a code
// ending in 0000 gives one step, one ending in 00 two, any other here three.
test.each([
  ['7410000', ['410000']],
  ['7410100', ['410000', '410100']],
  [7410105, ['410000', '410100', '410105']],
])('area %p lies in %j', (id, path) => expect(regionPath(id)).toEqual(path));

test.each([
  ['1', true],
  ['100', true],
  ['0', false],
  ['07', false],
  ['1.5', false],
  ['-3', false],
  ['', false],
])('%p is a positive whole number: %p', (text, is) => expect(zzsReg(text)).toBe(is));

// An empty text passes, since the field may stay blank. ".5" fails because a point needs a digit
// before it, and "1..5" because a digit takes one point at most.
test.each([
  ['120.5', true],
  ['1 200', true],
  ['', true],
  ['.5', false],
  ['1..5', false],
  ['12a', false],
  ['1,200', false],
])('%p is a floor area: %p', (text, is) => expect(isFloorArea(text)).toBe(is));
