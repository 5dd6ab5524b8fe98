import { toast } from '../ui/overlay/toast';
import { mayLocate } from './location';

/**
 * `photos` covers taking and choosing pictures, `camera` a live view of the camera. `location` may be rough, which does for
 * a map or a region; `exactLocation` is for what goes by metres, and tells the user why there is none.
 */
export type Permission = 'location' | 'exactLocation' | 'camera' | 'photos' | 'saveImages';

async function askCamera(): Promise<boolean> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } });
    for (const track of stream.getTracks()) track.stop();
    return true;
  } catch {
    // Also the answer of a page served without HTTPS, which has no `mediaDevices`.
    return false;
  }
}

async function askLocation(): Promise<boolean> {
  if (!navigator.geolocation) return false;
  const known = await navigator.permissions?.query({ name: 'geolocation' }).catch(() => undefined);
  if (known && known.state !== 'prompt') return known.state === 'granted';
  return mayLocate();
}

/** Asks the user when he has not answered yet. The browser chooses and saves files without a permission. */
export async function askPermission(permission: Permission): Promise<boolean> {
  if (permission === 'camera') return askCamera();
  return permission === 'location' || permission === 'exactLocation' ? askLocation() : true;
}

export async function openAppSettings(): Promise<void> {
  toast.info('请在浏览器地址栏旁的网站设置中更改权限');
}
