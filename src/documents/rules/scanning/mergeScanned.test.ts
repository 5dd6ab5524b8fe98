import { mergeScanned, type ScanMode, scannedKey } from './mergeScanned';

interface Line {
  goodsId: number;
  produceDate?: string;
  batch?: string;
  gift?: number;
  basicNumber: number | string;
}

const page: Line[] = [
  { goodsId: 1, produceDate: '2024-01-01', gift: 0, basicNumber: '2.5' },
  { goodsId: 2, gift: 0, basicNumber: 4 },
];

function merged(mode: ScanMode, scanned: Line[], { gift = 0, batches = false } = {}) {
  return mergeScanned(page, scanned, {
    mode,
    keyOf: scannedKey(batches),
    prepare: (line) => ({ ...line, gift }),
  });
}

const known = { goodsId: 1, produceDate: '2024-01-01', basicNumber: 1 };

test.each<[string, ScanMode, Line[], unknown]>([
  ['goods on the page are asked about', 0, [{ goodsId: 3, basicNumber: 1 }, known], { ask: [0, 2.5] }],
  [
    'another date is another line',
    0,
    [{ ...known, produceDate: '2024-02-01' }],
    { lines: [page[0], page[1], { ...known, produceDate: '2024-02-01', gift: 0 }] },
  ],
  ['quantities add up in place', 1, [known], { lines: [{ ...known, gift: 0, basicNumber: 3.5 }, page[1]] }],
  ['quantities are replaced in place', 2, [known], { lines: [{ ...known, gift: 0 }, page[1]] }],
  [
    'two batches of one date both stay',
    2,
    [
      { ...known, batch: 'A', basicNumber: 5 },
      { ...known, batch: 'B', basicNumber: 3 },
    ],
    {
      lines: [
        { ...known, gift: 0, batch: 'A', basicNumber: 5 },
        page[1],
        { ...known, gift: 0, batch: 'B', basicNumber: 3 },
      ],
    },
  ],
])('%s', (_, mode, scanned, result) => expect(merged(mode, scanned)).toEqual(result));

test('the mark of the page is part of the key', () => {
  expect(merged(0, [known], { gift: 1 })).toEqual({ lines: [...page, { ...known, gift: 1 }] });
});

test('where batches are kept, another one leaves the line of the first alone', () => {
  const other = { ...known, batch: 'B' };
  expect(merged(2, [other], { batches: true })).toEqual({ lines: [...page, { ...other, gift: 0 }] });
  expect(merged(0, [known], { batches: true })).toEqual({ ask: [2.5] });
});

test('a line keeps its supplier, its note and its stored id when its goods are scanned again', () => {
  const own = { id: 12, merchantId: 9, merchantName: '北方食品', note: '早上送' };
  const scan = { ...known, merchantId: 4, merchantName: '豆野食品' };
  const result = mergeScanned([{ ...known, ...own }], [scan], {
    mode: 2,
    keyOf: scannedKey(false),
    prepare: (line) => line,
  });
  expect(result).toEqual({ lines: [{ ...known, ...own }] });
});
