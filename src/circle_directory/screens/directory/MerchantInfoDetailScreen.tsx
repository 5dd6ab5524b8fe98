/*
 * Shows a merchant's profile in the published view, taking the id from the route's key, or 0.
 */
import { useRouteParams } from '@/core/nav';
import { MerchantProfile } from '../merchants/MerchantProfile';
import { publishedView } from '../merchants/profileViews';

export function MerchantInfoDetailScreen() {
  const { key = 0 } = useRouteParams<'商户信息详情'>();
  return <MerchantProfile id={key} view={publishedView} />;
}
