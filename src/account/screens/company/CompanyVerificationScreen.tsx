import { apiRequest } from '@/core/api';
import { useRecord } from '@/core/forms';
import { StoredForm } from '../StoredForm';
import { VerificationForm } from './VerificationForm';

export default function CompanyVerificationScreen() {
  const record = useRecord(() => apiRequest('/company/center/get/authentication', {}));
  return <StoredForm record={record}>{(stored) => <VerificationForm record={stored} />}</StoredForm>;
}
