import { figureText, fillOf, mapNameOf, ranked } from './heatMap';
import { heatSpotProblems } from './heatSpotForm';
import { followed, wholeMap, zoomed } from './mapView';
import { type Outline, readableLabels, regionsOf } from './outline';

const size = { width: 400, height: 300 };

test('regions stand from the best down, equal ones as they came', () => {
  const figures = [
    { districtName: 'A', totalNumber: 5 },
    { districtName: 'B', totalNumber: '1000' },
    { districtName: 'C', totalNumber: 100 },
    { districtName: 'D' },
    { districtName: 'E', totalNumber: 100 },
  ];
  const rows = ranked(figures);
  expect(rows.map(({ districtName }) => districtName).join('')).toBe('BCEAD');
  expect(rows.map((row, place) => figureText(row, place, false))).toEqual(['1000', '100', '100', '5', '0']);
  expect(rows.map((row, place) => figureText(row, place, true))).toEqual(['1', '2', '3', '4', '5']);
});

test.each([
  [undefined, 'transparent'],
  [-3, 'transparent'],
  [0.5, '#bae7ff'],
  [99.5, '#bae7ff'],
  ['100', '#91d5ff'],
  [999.9, '#91d5ff'],
  [1000, '#4682B4'],
])('%s sold: %s', (sold, fill) => {
  expect(fillOf(sold)).toBe(fill);
});

test('without a district the map shows the whole country', () => {
  expect([410100, '410100', 0, '0', '', undefined].map(mapNameOf)).toEqual([
    '410100',
    '410100',
    '100000',
    '100000',
    '100000',
    '100000',
  ]);
});

test('an outline fills its window, north up, with holes and islands', () => {
  const square = (x: number, y: number, side: number) => [
    [x, y],
    [x + side, y],
    [x + side, y + side],
    [x, y + side],
    [x, y],
  ];
  const outline = {
    features: [
      { properties: { name: '南' }, geometry: { type: 'Polygon', coordinates: [square(0, -1, 1)] } },
      {
        properties: { name: '北' },
        geometry: { type: 'MultiPolygon', coordinates: [[square(0, 0, 1), square(0.2, 0.2, 0.1)]] },
      },
      { properties: null, geometry: null },
    ],
  } as Outline;
  const [south, north, ...rest] = regionsOf(outline, size);
  expect(rest).toEqual([]);
  expect(north?.place[1]).toBeLessThan(south?.place[1] ?? 0);
  expect(north?.path.match(/M/g)).toHaveLength(2);
  const heights = [south, north].flatMap((region) =>
    [...(region?.path ?? '').matchAll(/,([\d.]+)/g)].map(([, y]) => Number(y)),
  );
  expect([Math.min(...heights), Math.max(...heights)]).toEqual([8, 292]);
  expect(regionsOf({ features: null }, size)).toEqual([]);
});

test('labels without room wait until the map is larger', () => {
  const at = (scale: number) =>
    readableLabels(
      ['金水区：17', '中原区：4'].map((text, index) => ({
        text,
        place: [(100 + 20 * index) * scale, 100] as const,
      })),
      11,
    );
  expect(at(1)).toHaveLength(1);
  expect(at(4)).toHaveLength(2);
});

test('what lies under the fingers stays under them', () => {
  const pinched = followed(
    wholeMap,
    [
      { x: 100, y: 100 },
      { x: 200, y: 100 },
    ],
    [
      { x: 50, y: 120 },
      { x: 250, y: 120 },
    ],
    size,
  );
  expect(pinched).toEqual({ scale: 2, x: -150, y: -80 });
  const panned = followed(pinched, [{ x: 10, y: 10 }], [{ x: 15, y: 0 }], size);
  expect(panned).toEqual({ scale: 2, x: -145, y: -90 });
  // A finger more or less starts a new movement.
  expect(
    followed(
      panned,
      [{ x: 0, y: 0 }],
      [
        { x: 9, y: 9 },
        { x: 1, y: 1 },
      ],
      size,
    ),
  ).toBe(panned);
  expect(zoomed(panned, 0.01, { x: 0, y: 0 }, size).scale).toBe(1);
});

test.each([
  ['', '2024-05-01', '开始时间和结束时间不能为空！'],
  ['2024050', '2024-05-01', '注意时间日期格式！'],
  ['2024-05-02', '2024-05-01', '开始时间不能大于结束时间！'],
  ['2024-05-01', '2024-05-01', undefined],
])('a heat spot from "%s" to "%s": %s', (startTime, endTime, problem) => {
  expect(heatSpotProblems({ startTime, endTime, codeName: '' })[0]?.text).toBe(problem);
});
