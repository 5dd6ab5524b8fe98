import { useRouteParams } from '@/core/nav';
import { InvestmentDetail } from '../portal/InvestmentDetail';

/** As the company that wrote it sees it. */
export default function CircleInvestmentDetailScreen() {
  const { id } = useRouteParams<'招商详情(商圈)'>();
  return (
    <InvestmentDetail id={id} heading={({ title }) => title} state={({ status }) => String(status ?? '')} />
  );
}
