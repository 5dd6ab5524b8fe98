import { apiRequest } from '@/core/api';
import { useRecord } from '@/core/forms';
import { StoredForm } from '../StoredForm';
import { CompanyForm } from './CompanyForm';

export default function CompanyInfoEditScreen() {
  const record = useRecord(() => apiRequest('/company/center/detail'));
  return <StoredForm record={record}>{(company) => <CompanyForm company={company} />}</StoredForm>;
}
