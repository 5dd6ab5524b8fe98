/*
 * Sets up the shared partner certificate screen for customers: which endpoint removes, which
 * picker chooses, and how a set is checked and saved.
 */
import { apiRequest } from '@/core/api';
import { quiet } from '@/core/lists';
import { CustomerPicker } from '@/documents';
import { partnerSetBody, partnerTypes } from '../rules/certificates';
import { PartnerCertificates, type PartnerKind } from './PartnerCertificates';
import { nothingToSave, saveSet } from './saveSet';

const kind: PartnerKind = {
  route: '客户证件',
  type: partnerTypes.customer,
  placeholder: '客户名称',
  behaviour: quiet,
  actions: ['edit', 'remove'],
  remove: (partnerId) => apiRequest('/certificates/company/cert/partner/del', [partnerId]),
  picker: (close) => <CustomerPicker close={close} />,
  // Builds the body only to see whether there is one; the 0 stands in for the partner type and is
  // not sent.
  problem: (form, stored) => (partnerSetBody(form, 0, stored) ? undefined : nothingToSave),
  save: saveSet(partnerTypes.customer),
  saved: (msg) => msg || '保存成功！',
};

export default function CustomerCertificateScreen() {
  return <PartnerCertificates kind={kind} />;
}
