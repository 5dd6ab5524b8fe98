import { useRouteParams } from '@/core/nav';
import { MerchantRatings } from '../merchants/MerchantRatings';

export default function FollowedMerchantRatingsScreen() {
  const { id = 0 } = useRouteParams<'我的关注评分'>();
  return <MerchantRatings id={id} paged />;
}
