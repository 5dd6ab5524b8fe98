import { type AntiRepeat, antiRepeat } from './antiRepeat';

type Event = Parameters<typeof antiRepeat>[1];
const sent: Event = { sent: true };
const received = (value?: string): Event => ({ received: value });

describe('antiRepeat', () => {
  test.each<[string, Event[], AntiRepeat]>([
    ['nothing is held before the first reply', [sent], { antiRepeat: '', lastAntiRepeat: '' }],
    [
      'a value stays until another comes',
      [received('A'), sent, sent],
      { antiRepeat: 'A', lastAntiRepeat: 'A' },
    ],
    [
      'a late reply with the value sent before changes nothing',
      [received('A'), sent, received('B'), received('A')],
      { antiRepeat: 'B', lastAntiRepeat: 'A' },
    ],
    [
      'a late reply with a third value wins',
      [received('A'), sent, received('B'), received('C')],
      { antiRepeat: 'C', lastAntiRepeat: 'A' },
    ],
    [
      'a reply without a value changes nothing',
      [received('A'), received('')],
      { antiRepeat: 'A', lastAntiRepeat: '' },
    ],
  ])('%s', (_, events, expected) => {
    expect(events.reduce(antiRepeat, { antiRepeat: '', lastAntiRepeat: '' })).toEqual(expected);
  });
});
