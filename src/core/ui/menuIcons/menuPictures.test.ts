import { pictureOf } from './menuPictures';

test.each([
  ['cw9', 'cw1'],
  ['cw5', 'cw1'],
  ['ck13', 'ck4'],
  ['zj3', 'cy1'],
  ['XS2', 'xs1'],
  ['xs16', 'xs1'],
  [undefined, 'xs1'],
])('%s shows the picture of %s', (code, same) => {
  expect(pictureOf(code)).toBe(pictureOf(same));
});

test('57 codes show 44 pictures', () => {
  const family = (name: string, count: number) =>
    Array.from({ length: count }, (_, index) => `${name}${index + 1}`);
  const codes = [
    'cy1',
    ...family('xs', 15),
    ...family('cg', 7),
    ...family('zj', 4),
    ...family('ck', 14),
    ...family('cw', 9),
    ...family('wl', 4),
    ...family('bb', 3),
  ];
  expect(codes).toHaveLength(57);
  expect(new Set(codes.map((code) => pictureOf(code).icon)).size).toBe(44);
});
