import { areaList } from '@vant/area-data';
import { regionOf } from './regionOf';
import { regionTree } from './regionTree';

const tree = regionTree(areaList);

test.each([
  [
    ['河南省', '郑州市', '金水区'],
    ['410000', '410100', '410105'],
  ],
  [
    ['河南省', '郑州市', ''],
    ['410000', '410100', null],
  ],
  [
    ['河南省', '武汉市', '金水区'],
    ['410000', null, null],
  ],
  [
    ['河南省', '郑州市', '江岸区'],
    ['410000', '410100', null],
  ],
  [
    ['河南', '郑州市', '金水区'],
    [null, null, null],
  ],
  [
    [undefined, undefined, undefined],
    [null, null, null],
  ],
  // Municipalities are their own only city.
  [
    ['北京市', '北京市', '东城区'],
    ['110000', '110100', '110101'],
  ],
  // Counties under no city.
  [
    ['河南省', '济源市', '济源市'],
    ['410000', '419000', '419001'],
  ],
  [
    ['河南省', '济源市', ''],
    ['410000', '419000', '419001'],
  ],
  [
    ['重庆市', '重庆市', '城口县'],
    ['500000', '500200', '500229'],
  ],
])('%j has the codes %j', (names, codes) => {
  expect(regionOf(tree, names)).toEqual(codes);
});
