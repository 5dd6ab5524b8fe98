/*
 * Shows a recruitment post in the portal, with half-width colons after the captions.
 */
import { useRouteParams } from '@/core/nav';
import { RecruitmentDetail } from './RecruitmentDetail';

export default function PortalRecruitmentDetailScreen() {
  const { id } = useRouteParams<'招聘详情'>();
  return <RecruitmentDetail id={id} colon=":" />;
}
