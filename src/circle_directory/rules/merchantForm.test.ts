/*
 * Checks the pure functions behind the merchant form: which missing field is named first, what a
 * save sends, and how another record, a region or a plate number is merged in. The cases start
 * from one complete form and place and change only what they are about. None of them touches the
 * screen or the network.
 */
import {
  merchantBody,
  merchantProblems,
  openedMerchant,
  takeOver,
  withPlate,
  withRegion,
} from './merchantForm';

const place = {
  names: ['河南省', '郑州市'],
  ids: ['410000', '410100'],
  text: '河堤路1号',
  location: '34.8,113.6',
};
const full = { name: '丰源', contactor: '宋丽', phone: '13903712000', concernedGroup: 1 };

/**
 * Lays the changes over the complete form and place and gives the text of the first problem, or
 * undefined when nothing is missing. The rows below therefore also fix the order of the checks.
 */
const first = (form: object, kind: number, where: object = {}) =>
  merchantProblems({ ...full, ...form }, { ...place, ...where }, kind)[0]?.text;

// The area is tested for being falsy, so the number 0 is missing while the text '0' passes. With
// kind 4 and no contact two things are missing, and the type of carrier is named before the
// contact.
test.each([
  [{ name: '', contactor: '' }, 1, '工厂名字为必填项，请填写！'],
  [{ name: ' ' }, 3, '名字为必填项，请填写！'],
  [{ contactor: '' }, 4, '物流类型为必填项，请选择！'],
  [{ concernedGroup: undefined }, 3, '经营面积为必填项，请填写！'],
  [{ businessArea: 0 }, 3, '经营面积为必填项，请填写！'],
  [{ businessArea: '0' }, 3, undefined],
  [{ concernedGroup: undefined }, 2, '是否关注为必填项，请选择！'],
  [{ concernedGroup: -1 }, 2, undefined],
  [{ subType: 1, contents: [{ content1Bigint: '410100' }] }, 4, '终点未选择，请选择！'],
  [{ subType: '2', contents: [{ content1: '豫A7K302' }] }, 4, undefined],
  [{ subType: 3 }, 4, '业务区域为必填项，请填写！'],
])('%j as kind %i: %s', (form, kind, text) => expect(first(form, kind)).toBe(text));

test('an address that was typed is no position', () => {
  expect(first({}, 2, { location: '' })).toBe('定位未选择，请选择定位！');
});

test('what the form does not show goes back as it came', () => {
  const industryTypeList = [
    { id: 1, name: '食品' },
    { id: 2, name: '饮料' },
  ];
  const stored = { ...full, id: 7, boughtTimes: 3, latitude: 34.8, industryTypeList };
  // The missing group becomes -1 when the record is opened and null again in the body; countyId is
  // '' because the place has only two levels.
  const body = merchantBody(openedMerchant({ ...stored, concernedGroup: undefined }), place, 2, 7);
  expect(body).toMatchObject({ id: 7, publishId: 7, boughtTimes: 3, concernedGroup: null, countyId: '' });
  expect(body).toMatchObject({ industryType: '食品,饮料', cityId: '410100', type: 2 });
  expect(body).not.toHaveProperty('latitude');
  // A store's form has no industry row, so its text passes through untouched instead of being
  // rebuilt from a list.
  expect(merchantBody({ industryType: '酒水' }, place, 3, 0)).toMatchObject({
    industryType: '酒水',
    publishId: null,
  });
});

test('a record that is taken over replaces what it tells, and the place as a whole', () => {
  const form = {
    name: '新店',
    note: '旧',
    businessArea: '90',
    concernedGroup: 2,
    address: '河堤路1号',
    location: '34.8,113.6',
  };
  const chosen = { ...full, id: 9, type: 1, note: '新', businessArea: undefined, concernedGroup: undefined };
  const { phone } = full;
  // toEqual ignores keys that are undefined, such as the province and the codes that takeOver
  // copies without a value.
  expect(takeOver(form, chosen, 3)).toEqual({
    ...form,
    contactor: full.contactor,
    phone,
    id: 9,
    type: 3,
    note: '新',
  });
  // The old position belongs to the old address, so a new address without a position has to clear
  // it.
  expect(takeOver(form, { ...chosen, address: '金桥路3号' }, 3)).toMatchObject({
    address: '金桥路3号',
    location: undefined,
  });
  expect(takeOver(form, { ...chosen, location: '30.2,120.1' }, 3)).toMatchObject({
    address: form.address,
    location: form.location,
  });
});

test('a new region replaces the first alone', () => {
  const contents = [{ content1: '甲', content1Bigint: '1' }, { content1: '乙' }];
  expect(withRegion(contents, 1, '丙', '3')).toEqual([
    { content1: '丙', content1Bigint: '3' },
    { content1: '乙' },
  ]);
  expect(withRegion(undefined, 2, '丁', '4')).toEqual([{ content2: '丁', content2Bigint: '4' }]);
});

test('a plate number is no region that a line could start from', () => {
  // The plate goes into content1 and empties content1Bigint. A vehicle is checked by the text, a
  // line by the code, so the same entry passes as one and fails as the other.
  const contents = withPlate([{ content1: '河南省', content1Bigint: '410000' }], '豫A7K302');
  expect(first({ subType: 2, contents }, 4)).toBeUndefined();
  expect(first({ subType: 1, contents }, 4)).toBe('起点未选择，请选择！');
});
