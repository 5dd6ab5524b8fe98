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
