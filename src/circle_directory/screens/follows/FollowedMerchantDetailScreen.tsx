/*
 * Shows the merchant with the route's id as its followers see it, under the title the route
 * passes.
 */
import { useHeader, useRouteParams } from '@/core/nav';
import { MerchantProfile } from '../merchants/MerchantProfile';
import { followedView } from '../merchants/profileViews';

export default function FollowedMerchantDetailScreen() {
  const { id = 0, title } = useRouteParams<'我的关注详情'>();
  useHeader({ title });
  return <MerchantProfile id={id} view={followedView} />;
}
