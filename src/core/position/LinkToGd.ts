import { openLink, routeLinks } from '../ports/links';
import { alertBox } from '../ui';
import { readPosition } from './positionText';

/** Hands a destination to an installed map app. `location` is a position text: latitude, a comma, longitude. */
export async function LinkToGd(location: string | null | undefined, name: string): Promise<void> {
  const point = readPosition(location);
  if (!point) {
    alertBox({ text: '当前信息没有经纬度无法导航!' });
    return;
  }
  for (const link of routeLinks({ name, ...point })) {
    if (await openLink(link)) return;
  }
  alertBox({ text: '您没有安装高德地图或百度地图,无法进行导航!' });
}
