import { getDistanceNum } from './getDistanceNum';

const here = { latitude: 34.75, longitude: 113.62 };

test.each([
  ['a hundredth of a degree north', here, { latitude: 34.76, longitude: 113.62 }, '1.112'],
  ['texts', { latitude: '34.75', longitude: '113.62' }, { latitude: '34.76', longitude: '113.62' }, '1.112'],
  ['no latitude', { longitude: 113.62 }, here, ''],
  ['an empty longitude', { latitude: 34.75, longitude: '' }, here, ''],
  ['a zero', here, { latitude: 0, longitude: 113.62 }, ''],
  ['a zero as text', here, { latitude: '0', longitude: 113.62 }, ''],
  ['no point', null, here, ''],
  ['words', { latitude: '北', longitude: '东' }, here, ''],
])('%s', (_case, from, to, distance) => {
  expect(getDistanceNum(from, to)).toBe(distance);
});

test('a phone that stands still is 0.000 away from itself, wherever it stands', () => {
  const distances = new Set<string>();
  for (let step = 0; step < 2000; step++) {
    const point = { latitude: 20 + step * 0.0137, longitude: 100 + step * 0.0071 };
    distances.add(getDistanceNum(point, point));
  }
  expect([...distances]).toEqual(['0.000']);
});
