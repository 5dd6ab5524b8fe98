import { areaList } from '@vant/area-data';
import { regionTree } from '../../regions/regionTree';
import { pickedPlace } from './pickedPlace';

const regions = regionTree(areaList);
const point = { latitude: 34.75, longitude: 113.62 };

test.each([
  ['河南省', '郑州市', '金水区', '河南省郑州市金水区花园路', '花园路', ['410000', '410100', '410105']],
  ['河南省', '郑州市', '', '河南省郑州市花园路', '花园路', ['410000', '410100', '']],
  ['北京市', '北京市', '东城区', '北京市东城区东长安街', '东长安街', ['110000', '110100', '110101']],
  ['', '', '', '黄河', '黄河', ['', '', '']],
  ['河南省', '郑州市', '金水区', '花园路', '花园路', ['410000', '410100', '410105']],
])('%s %s %s of %s is %s', (province, city, district, formatted, subTitle, ids) => {
  const place = pickedPlace(point, { province, city, district, formatted }, regions);
  expect(place).toMatchObject({ title: '', subTitle, location: point, province, city, district });
  expect([place.provinceId, place.cityId, place.districtId]).toEqual(ids);
});

test('a municipality is its own city, also where the map leaves the city empty', () => {
  const address = { province: '北京市', city: '', district: '东城区', formatted: '北京市东城区东长安街' };
  expect(pickedPlace(point, address, regions)).toMatchObject({
    subTitle: '东长安街',
    city: '北京市',
    provinceId: '110000',
    cityId: '110100',
    districtId: '110101',
  });
});
