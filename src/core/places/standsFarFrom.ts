import { fixHere, type PointText } from '../position';
import { toast } from '../ui';
import { isFarther } from './distance';

/**
 * Whether the user is known to stand more than so many metres from a place. `held`, where he stood a while ago, keeps
 * nobody out: he may have walked there since.
 */
export async function standsFarFrom(
  location: string | null | undefined,
  metres: number,
  held: PointText | null | undefined,
): Promise<boolean> {
  if (!isFarther(held, location, metres)) return false;
  const looking = toast.blocking('获取定位中');
  return isFarther(await fixHere().finally(looking), location, metres);
}
