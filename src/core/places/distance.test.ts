import { isFarther, nearestFirst, withDistance } from './distance';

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

const door = { latitude: 34.75, longitude: 113.62 };
const north = (metres: number) => `${34.75 + metres / 111_194.93},113.62`;

test.each([
  ['500 metres', door, north(500), false],
  ['501 metres', door, north(501), true],
  ['a place without a position', door, '', false],
  ['no fix', undefined, north(9000), false],
])('%s: farther than 500 metres %j', (_case, position, location, farther) => {
  expect(isFarther(position, location, 500)).toBe(farther);
});
