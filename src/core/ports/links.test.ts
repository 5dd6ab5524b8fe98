import { routeLinks } from './links';

test('a route is offered to two map apps, the name safe inside the link', () => {
  const [amap = '', baidu = ''] = routeLinks({ name: '阿娟 & 老李', latitude: 34.75, longitude: 113.62 });
  const first = new URL(amap);
  expect([first.protocol, first.host]).toEqual(['iosamap:', 'path']);
  expect(Object.fromEntries(first.searchParams)).toEqual({
    dlat: '34.75',
    dlon: '113.62',
    t: '0',
    dname: '阿娟 & 老李',
  });
  expect(Object.fromEntries(new URL(baidu).searchParams)).toEqual({
    destination: 'name:阿娟 & 老李|latlng:34.75,113.62',
    mode: 'driving',
    coord_type: 'gcj02',
    src: 'brisvane',
  });
});
