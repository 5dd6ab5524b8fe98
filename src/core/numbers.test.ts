import {
  compare,
  equal,
  exceeds,
  getuuid,
  isAssetTypeAnImage,
  type NumberLike,
  phoneReg,
  randomString,
  regexNum,
  substring,
  toFixed,
  trimSpace,
  typedPhoneDigits,
} from './numbers';

test.each<[NumberLike, number, boolean, number]>([
  ['abc', 2, false, 0],
  ['', 2, false, 0],
  [null, 2, false, 0],
  ['12.345', 2, false, 12.35],
  [2.345, 2, false, 2.35],
  [3, 4, false, 3],
  [0.125, 2, false, 0.13],
  [-0.125, 2, false, -0.13],
  [0.375, 2, false, 0.38],
  [2.5, 0, false, 3],
  [1.005, 2, false, 1],
  [1.239, 2, true, 1.23],
  [-1.239, 2, true, -1.23],
  [-0.004, 2, true, 0],
  [1 - 0.9 - 0.1, 2, false, 0],
  [1e-7, 4, false, 0],
  [1.5e-7, 7, true, 1e-7],
])('toFixed(%p, %p, %p) is %p', (value, digits, truncate, result) => {
  expect(toFixed(value, digits, truncate)).toBe(result);
});

test.each<[NumberLike, NumberLike, number, ReturnType<typeof compare>, boolean]>([
  [1.004, 1, 0.01, 2, false],
  [1.2, 1, 0.01, 1, true],
  [1, 1.2, 0.01, 0, false],
  ['a', 1, 0.01, -1, false],
  ['', undefined, 0.01, 2, false],
  [0.03, 0.02, 0.01, 1, false],
  [100.01, 100, 0.01, 1, false],
  [100.02, 100, 0.01, 1, true],
  [1.00005, 1, 0.0001, 2, false],
])('%p against %p within %p: compare %p, exceeds %p', (a, b, tolerance, compared, above) => {
  expect(compare(a, b, tolerance)).toBe(compared);
  expect(equal(a, b, tolerance)).toBe(compared === 2);
  expect(exceeds(a, b, tolerance)).toBe(above);
});

test.each([
  ['  ab ', 'ab'],
  ['   ', ''],
  ['', ''],
  [0, '0'],
  [null, null],
  [undefined, null],
])('trimSpace(%p) is %p', (value, result) => expect(trimSpace(value)).toBe(result));

test.each([
  ['007', 0],
  ['12.', '12.'],
  ['-', ''],
  ['0', '0'],
  [0, ''],
  ['  ', ''],
  ['1.5', '1.5'],
])('regexNum(%p) is %p', (value, result) => expect(regexNum(value)).toBe(result));

test('random identifiers have their fixed shape', () => {
  expect(getuuid()).toMatch(/^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/);
  expect(randomString(40)).toMatch(/^[0-9a-zA-Z]{40}$/);
  expect(randomString(-1)).toBe('');
});

test.each([
  ['13800000001', true],
  ['15400000001', false],
  ['1380000000', false],
  ['16112345678', false],
  ['19312345678', true],
])('phone %p: %p', (phone, valid) => expect(phoneReg.test(phone)).toBe(valid));

test.each([
  ['+86 138-0371-2200', '', '13803712200'],
  ['138037912200', '13803712200', '13803712200'],
  ['13900001111，3号楼', '13803712200', '13900001111'],
  ['0371-60000000转80', '0371-60000000转801', '03716000000080'],
])('%p typed over %p leaves the phone %p', (text, held, phone) =>
  expect(typedPhoneDigits(text, held)).toBe(phone),
);

test('texts are cut and pictures told by their name', () => {
  expect(substring('一二三四五六')).toBe('一二三四五...');
  expect(substring('一二三四五')).toBe('一二三四五');
  expect(isAssetTypeAnImage('a.png?x=1')).toBe(true);
  expect(isAssetTypeAnImage('a.JPG')).toBe(true);
  expect(isAssetTypeAnImage('a.pdf')).toBe(false);
  expect(isAssetTypeAnImage('')).toBe(false);
});
