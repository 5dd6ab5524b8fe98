/*
 * Shows the agreement's HTML under its title and hands the route's `refreshTTTCount` on as
 * `onLeft`.
 */
import { LegalText } from '@/core/legal';
import { useRouteParams } from '@/core/nav';
import { userAgreement } from './userAgreement';

export default function UserAgreementScreen() {
  const { refreshTTTCount } = useRouteParams<'用户协议'>();
  return <LegalText title="用户协议" titled html={userAgreement} onLeft={refreshTTTCount} />;
}
