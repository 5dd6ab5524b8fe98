import { toGcj02 } from './gcj02';

test.each([
  ['上海', [31.1774276, 121.5272106], [31.175304, 121.531542]],
  ['郑州', [34.7466, 113.6254], [34.745417, 113.631447]],
  ['outside of China', [48.8566, 2.3522], [48.8566, 2.3522]],
])(
  'shifts a device position as the maps do: %s',
  (_place, [latitude = 0, longitude = 0], [north = 0, east = 0]) => {
    const shifted = toGcj02({ latitude, longitude });
    expect(shifted.latitude).toBeCloseTo(north, 6);
    expect(shifted.longitude).toBeCloseTo(east, 6);
  },
);
