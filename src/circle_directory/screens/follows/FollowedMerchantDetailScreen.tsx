import { useHeader, useRouteParams } from '@/core/nav';
import { MerchantProfile } from '../merchants/MerchantProfile';
import { followedFacts } from '../merchants/profileFacts';

export default function FollowedMerchantDetailScreen() {
  const { id = 0, title } = useRouteParams<'我的关注详情'>();
  useHeader({ title });
  return <MerchantProfile id={id} facts={followedFacts} />;
}
