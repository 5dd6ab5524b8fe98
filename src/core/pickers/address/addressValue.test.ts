import {
  type AddressSpelling,
  type AddressValue,
  addressBody,
  addressOfRecord,
  noAddress,
} from './addressValue';

const stored = {
  province: '河南省',
  provinceId: 410000,
  city: '郑州市',
  cityId: 410100,
  county: '金水区',
  countyId: 410105,
  address: '花园路8号',
  location: '34.79,113.67',
};
const loaded = addressOfRecord(stored);
/** From the device's position, its district unknown to the region tree. */
const located: AddressValue = {
  ...noAddress,
  names: ['河南省', '郑州市', '高新区'],
  ids: ['410000', '410100', null],
};
const region = { province: '河南省', city: '郑州市', county: '金水区' };

test('a record fills names, ids as texts, and the point of the map', () => {
  expect(loaded).toMatchObject({
    names: ['河南省', '郑州市', '金水区'],
    ids: ['410000', '410100', '410105'],
    point: { latitude: 34.79, longitude: 113.67 },
  });
  expect(addressOfRecord({ province: '河南省', city: '郑州市' }).names).toEqual(['河南省', '郑州市', '']);
  expect(addressOfRecord({ location: '34.79' })).toEqual({
    ...noAddress,
    location: '34.79',
    point: undefined,
  });
});

test.each<[string, AddressValue, AddressSpelling, object]>([
  [
    'as loaded',
    loaded,
    {},
    {
      ...region,
      provinceId: '410000',
      cityId: '410100',
      countyId: '410105',
      address: '花园路8号',
      location: '34.79,113.67',
    },
  ],
  [
    'a loaded point where only a picked one counts',
    loaded,
    { point: 'picked' },
    { ...region, provinceId: '410000', cityId: '410100', countyId: '410105', address: '花园路8号' },
  ],
  [
    'numbers, an unknown district',
    located,
    { ids: 'number', point: 'never' },
    { ...region, county: '高新区', provinceId: 410000, cityId: 410100, countyId: 0, address: '' },
  ],
  [
    'numbers, nothing held',
    noAddress,
    { ids: 'number' },
    { provinceId: null, cityId: null, countyId: null, address: '' },
  ],
  [
    'ids or zero, no names',
    located,
    { ids: 'zero', names: false },
    { provinceId: '410000', cityId: '410100', countyId: 0, address: '' },
  ],
])('sent %s', (_case, value, spelling, body) => {
  expect(JSON.parse(JSON.stringify(addressBody(value, spelling)))).toEqual(body);
});
