/*
 * Shows the growing list of ratings for the route's id, or for 0 without one.
 */
import { useRouteParams } from '@/core/nav';
import { MerchantRatingsScreen } from '../merchants/MerchantRatingsScreen';

export default function FollowedMerchantRatingsScreen() {
  const { id = 0 } = useRouteParams<'我的关注评分'>();
  return <MerchantRatingsScreen id={id} paged />;
}
