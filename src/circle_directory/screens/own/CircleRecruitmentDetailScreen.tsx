import { useRouteParams } from '@/core/nav';
import { RecruitmentDetail } from '../portal/RecruitmentDetail';

/** As the company that wrote it sees it. */
export default function CircleRecruitmentDetailScreen() {
  const { id } = useRouteParams<'招聘详情(商圈)'>();
  return <RecruitmentDetail id={id} colon="：" />;
}
