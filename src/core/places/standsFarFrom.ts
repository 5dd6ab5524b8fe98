import { fixHere, type PointText } from '../position';
import { getDistanceNum } from '../position/getDistanceNum';
import { readPosition } from '../position/positionText';
import { toast } from '../ui';

/**
 * Whether the user is known to stand more than so many metres from a place. `held`, where he stood a while ago, keeps
 * nobody out: he may have walked there since.
 */
export async function standsFarFrom(
  location: string | null | undefined,
  metres: number,
  held: PointText | null | undefined,
): Promise<boolean> {
  // Rounded: the distance has whole metres, its product with 1000 has not.
  const isFar = (from: PointText | null | undefined) =>
    Math.round(Number(getDistanceNum(from, readPosition(location))) * 1000) > metres;
  if (!isFar(held)) return false;
  const looking = toast.loading('获取定位中', true);
  const fix = await fixHere().finally(looking);
  return isFar(fix ?? held);
}
