/*
 * Loads the company's record and hands it to the form, which takes its starting values from it.
 */
import { apiRequest } from '@/core/api';
import { StoredRecord, useRecord } from '@/core/forms';
import { CompanyForm } from './CompanyForm';

export default function CompanyInfoEditScreen() {
  const record = useRecord(() => apiRequest('/company/center/detail'));
  return <StoredRecord record={record}>{(company) => <CompanyForm company={company} />}</StoredRecord>;
}
