import { nearestFirst, withDistance } from './distance';

const here = { latitude: 34.7802, longitude: 113.6867 };
const places = ['34.7902,113.6867', '34.7802,113.6867', '34.7812,113.6867', '34.7802', '', undefined].map(
  (location, id) => ({ id, location }),
);

test('a place has a distance only where its position text holds a point', () => {
  const distances = withDistance(places, here).map(({ distance }) => distance);
  expect(distances).toEqual(['1.112', '0.000', '0.111', '', '', '']);
  expect(withDistance(places, undefined)[0]?.distance).toBe('');
});

test('the nearest comes first, and what has no distance before it', () => {
  expect(nearestFirst(withDistance(places, here)).map(({ id }) => id)).toEqual([1, 3, 4, 5, 2, 0]);
});
