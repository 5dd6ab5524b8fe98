import { Linking } from 'react-native';
import { toast } from '../ui/overlay/toast';

export interface Destination {
  name: string;
  latitude: number;
  longitude: number;
}

/** Addresses of map apps that lead to the destination, the preferred one first. */
export function routeLinks({ name, latitude, longitude }: Destination): string[] {
  const to = encodeURIComponent(`${longitude},${latitude},${name}`);
  return [`https://uri.amap.com/navigation?to=${to}&mode=car&coordinate=gaode`];
}

/** False when no app takes the link; a browser opens web addresses only. */
export async function openLink(link: string): Promise<boolean> {
  if (!/^(https?|mailto):/.test(link)) return false;
  window.open(link, '_blank', 'noopener');
  return true;
}

export async function dial(phone: string): Promise<void> {
  await Linking.openURL(`tel:${phone}`).catch(() => toast.fail(`无法拨打电话：${phone}`));
}
