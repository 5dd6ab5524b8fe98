/*
 * Fills in the shared partner screen for one partner type: the kind object below supplies the
 * endpoints, the picker and the one-picture limit, and PartnerCertificates draws the list and the
 * form from it.
 */
import { apiRequest } from '@/core/api';
import { quiet } from '@/core/lists';
import { SupplierPicker } from '@/documents';
import { otherSetBody, partnerTypes } from '../rules/certificates';
import { PartnerCertificates, type PartnerKind } from './PartnerCertificates';

const kind: PartnerKind = {
  route: '其他公司证件',
  type: partnerTypes.other,
  placeholder: '客户名称',
  behaviour: { step: 10, growOn: 'pull', ...quiet },
  actions: ['remove'],
  // The body is an array, even for the one partner.
  remove: (partnerId) => apiRequest('/certificates/company/cert/partner/other/del', [partnerId]),
  picker: (close) => <SupplierPicker type={3} close={close} />,
  onePicture: true,
  // No stored set is passed on, as without an edit action the form only opens empty.
  save: (post, form) => post('/certificates/company/cert/partner/save', otherSetBody(form)),
  saved: () => '保存成功！',
};

/** Companies that are neither supplier nor customer: their certificates are entered and deleted, never changed. */
export default function OtherCompanyCertificateScreen() {
  return <PartnerCertificates kind={kind} />;
}
