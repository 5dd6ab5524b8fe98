/*
 * Checks what the supplier cell says and opens, the order of merchants by distance, and the text
 * of a score.
 */
import { nearestMerchants, scoreText, supplierCell } from './homeSearch';

const one = [{ merchantId: 1, companyName: '豆野' }];
const two = [...one, { merchantId: 2, companyName: '溪澄' }];

test.each([
  [one, 0, false, '豆野', undefined],
  [one, 0, true, '豆野', undefined],
  [one, 1, false, '未登录', 'signIn'],
  [one, 1, true, '豆野', 'page'],
  [two, 0, false, '未登录', 'signIn'],
  [two, 0, true, '详情', 'list'],
  [undefined, 0, false, '未登录', 'signIn'],
  [undefined, 0, true, '', undefined],
] as const)('suppliers %j with skip %s, signed in %s', (merchantList, skip, signedIn, text, opens) => {
  // `as const` makes the lists readonly, so they are copied; a missing list stays undefined to
  // reach the default.
  const list = merchantList && [...merchantList];
  expect(supplierCell({ merchantList: list, skip }, signedIn)).toEqual(opens ? { text, opens } : { text });
});

test('the nearest merchant comes first, one without a position last', () => {
  const places = ['', '34.79,113.68', '34.7803,113.6867', '34.78'].map((location, id) => ({ id, location }));
  // Merchant 2 is 0.0001 degrees of latitude away and merchant 1 about 0.01; 0 and 3 have no
  // usable position, count as equal and keep their order.
  expect(nearestMerchants(places, '34.7802,113.6867').map(({ id }) => id)).toEqual([2, 1, 0, 3]);
  expect(nearestMerchants(places, '').map(({ id }) => id)).toEqual([0, 1, 2, 3]);
});

test.each([
  [4.56, '4.6'],
  ['4', '4'],
  [0, '未评分'],
  [undefined, '未评分'],
])('a score of %s reads %s', (score, text) => expect(scoreText(score)).toBe(text));
