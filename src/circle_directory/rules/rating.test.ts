/*
 * Checks which criteria each kind of merchant is rated for and which one is asked for first.
 */
import { criteriaOf, listedCriteria, ratingProblems } from './rating';

// 9 and undefined fall back to the criteria of kind 2.
test.each([
  [1, '产品品质', 4],
  [2, '运营能力', 4],
  [3, '服务态度', 4],
  [4, undefined, 1],
  [9, '运营能力', 4],
  [undefined, '运营能力', 4],
])('kind %s is rated for %s and %i criteria in all', (kind, third, count) => {
  expect(criteriaOf(kind)[2]?.name).toBe(third);
  expect(criteriaOf(kind)).toHaveLength(count);
});

test('ratings of carriers and of unknown kinds list the overall score alone', () => {
  expect([1, 2, 3, 4, 9, undefined].map((kind) => listedCriteria(kind).length)).toEqual([4, 4, 4, 0, 0, 0]);
});

test('the first criterion without stars is asked for', () => {
  // Kind 3 passes item1Score, then stops at item2Score, where 0 counts as no stars. Kind 4 needs
  // item1Score alone.
  const rating = { companyInfoId: 1, item1Score: 5, item2Score: 0, item4Score: 3 };
  expect(ratingProblems(rating, 3)[0]?.text).toBe('请评价店内环境');
  expect(ratingProblems(rating, 4)).toEqual([]);
});
