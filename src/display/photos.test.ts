import { checkPhotos } from './photos';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

test.each([
  ['2026-11-30T20:00', true],
  ['2026-12-01T08:00', false],
])('a check photo whose answer was lost on %s is looked for in that month: %s', async (sent, isThere) => {
  jest.useFakeTimers({ now: new Date('2026-12-01T09:00') });
  const november = { displayItemList: [{ pictures: [{ url: 'a.jpg' }] }] };
  global.fetch = async (_address, init) => {
    const { displayDate } = JSON.parse(String(init?.body));
    return new Response(JSON.stringify({ code: 0, item: displayDate === '2026-11' ? november : null }));
  };
  const taken = { displayId: 1, address: '', location: '' };
  const answer = await checkPhotos.isEntered?.({ url: 'a.jpg', name: '' }, taken, Date.parse(sent));
  expect(answer).toMatchObject({ code: 0, item: isThere });
});
