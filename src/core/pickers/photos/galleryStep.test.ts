import { galleryStep, positionOf } from './galleryStep';

const three = [{ url: 'a' }, { url: 'b' }, { url: 'c' }];

test.each([
  ['from the last one left stays', three, 'c', 1, 2],
  ['from the last one right shows the second', three, 'c', -1, 1],
  ['from the first one right stays', three, 'a', -1, 0],
  ['a picture outside of the list, left, shows the first', three, 'x', 1, 0],
  ['a picture outside of the list, right, stays', three, 'x', -1, -1],
  ['one entry stays', [{ url: 'a' }], 'a', 1, 0],
  ['no entries', [], 'a', 1, -1],
] as const)('a swipe %s', (_case, images, url, step, position) => {
  expect(galleryStep(images, positionOf(images, url), step)).toBe(position);
});
