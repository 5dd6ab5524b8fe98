/*
 * Loads what the service holds on the company's verification and opens the form on that record.
 */
import { apiRequest } from '@/core/api';
import { StoredRecord, useRecord } from '@/core/forms';
import { VerificationForm } from './VerificationForm';

export default function CompanyVerificationScreen() {
  const record = useRecord(() => apiRequest('/company/center/get/authentication', {}));
  return <StoredRecord record={record}>{(stored) => <VerificationForm record={stored} />}</StoredRecord>;
}
