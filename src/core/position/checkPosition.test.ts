import { checkPosition } from './checkPosition';

const held = { latitude: 34.75, longitude: 113.62 };
const north = (degrees: number) => ({ latitude: 34.75 + degrees, longitude: 113.62 });

test.each([
  ['where it stood', held, north(0), 'ok'],
  ['exactly 50 metres on', held, north(0.00045), 'ok'],
  ['51 metres on', held, north(0.000459), 'moved'],
  ['nothing held yet', null, held, 'unknown'],
  ['a fix without coordinates', held, { latitude: 0, longitude: 0 }, 'unknown'],
])('%s: %s', (_case, before, fresh, state) => {
  expect(checkPosition(before, fresh, 50)).toBe(state);
});
