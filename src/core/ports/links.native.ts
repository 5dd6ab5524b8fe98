import { Linking, Platform } from 'react-native';
import { settings } from '../settings';
import type { Destination } from './links';

export type { Destination } from './links';

export function routeLinks({ name, latitude, longitude }: Destination): string[] {
  const label = encodeURIComponent(name);
  const amap = Platform.OS === 'ios' ? 'iosamap://path' : 'amapuri://route/plan/';
  const target = encodeURIComponent(`name:${name}|latlng:${latitude},${longitude}`);
  return [
    `${amap}?dlat=${latitude}&dlon=${longitude}&t=0&dname=${label}`,
    // Stored positions are GCJ-02; named wgs84, the route would end some 500 metres beside the customer.
    `baidumap://map/direction?destination=${target}&mode=driving&coord_type=gcj02&src=${settings.mapSourceTag}`,
  ];
}

export async function openLink(link: string): Promise<boolean> {
  try {
    if (!(await Linking.canOpenURL(link))) return false;
    await Linking.openURL(link);
    return true;
  } catch {
    return false;
  }
}
