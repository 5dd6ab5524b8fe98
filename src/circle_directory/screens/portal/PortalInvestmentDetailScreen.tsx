/*
 * Shows an investment post in the portal, headed by its company: the name A gives "A公司活动".
 */
import { useRouteParams } from '@/core/nav';
import { validity } from '../../rules/posts';
import { InvestmentDetail } from './InvestmentDetail';

export default function PortalInvestmentDetailScreen() {
  const { id } = useRouteParams<'招商详情'>();
  return (
    <InvestmentDetail id={id} heading={({ companyName = '' }) => `${companyName}公司活动`} state={validity} />
  );
}
