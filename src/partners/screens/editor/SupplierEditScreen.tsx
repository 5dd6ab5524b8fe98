import { apiRequest } from '@/core/api';
import { orSay } from '@/core/forms';
import { refresh } from '@/core/refresh';
import { toast } from '@/core/ui';
import { isNumber } from '../../rules/figures';
import { settledMonthly } from '../../rules/partner';
import { newSupplier, supplierBody, supplierProblems } from '../../rules/supplier';
import type { FormRow } from './formRows';
import { PartnerEditor, type PartnerFormKind } from './PartnerEditor';
import { businessTypeRow, floorAreaRow, settlementRow } from './sharedRows';
import { typeList } from './typeList';

const contact: FormRow[] = [
  { text: 'name', label: '供货商', required: true, placeholder: '输入供货商名称' },
  {
    text: 'phone',
    label: '联系电话',
    required: true,
    keyboard: 'phone',
    placeholder: '输入联系电话',
    tidy: (text) => text.replace(/\s/g, ''),
  },
  { text: 'contactor', label: '联系人', required: true, placeholder: '请输入联系人' },
];

const terms: FormRow[] = [
  {
    text: 'initialMoney',
    label: '期初金额',
    required: true,
    keyboard: 'signed',
    placeholder: '请输入期初金额',
  },
  businessTypeRow,
  settlementRow,
  {
    choice: 'workerId',
    label: '采购员',
    required: true,
    list: 'workers',
    chosen: ({ workerId: id, worker: name }) => ({ id, name }),
    choose: ({ id, name }) => ({ workerId: id, worker: name }),
  },
  {
    text: 'reconciliationStartDate',
    label: '对账日',
    required: true,
    keyboard: 'number',
    unit: '日',
    placeholder: '请输入对账日',
    when: settledMonthly,
    takes: { test: isNumber, refusal: '请输入数字！' },
  },
  {
    text: 'reconciliationDays',
    label: '账期天数',
    required: true,
    keyboard: 'number',
    unit: '天',
    placeholder: '请输入账期天数',
    when: settledMonthly,
  },
  {
    choice: 'supplierTypeId',
    label: '供货商类型',
    list: 'types',
    chosen: ({ supplierTypeId: id, supplierTypeName: name }) => ({ id, name }),
    choose: ({ id, name }) => ({ supplierTypeId: id, supplierTypeName: name }),
  },
];

const business: FormRow[] = [
  { text: 'legal', label: '法人', placeholder: '请输入法人' },
  { text: 'businessScope', label: '经营范围', placeholder: '请输入经营范围' },
  { text: 'brandStr', label: '经营品牌', placeholder: '请输入经营品牌' },
  floorAreaRow({ placeholder: '请输入经营面积', unit: '㎡' }),
];

const account: FormRow[] = [
  { text: 'accountPerson', label: '账户名', placeholder: '请输入账户名' },
  { text: 'accountName', label: '开户行', placeholder: '请输入开户行' },
  { text: 'accountNumber', label: '账号', placeholder: '请输入账号' },
];

const photos: FormRow[] = [
  { photo: 'legalCard', label: '法人身份证：' },
  { photo: 'logo', label: '供货商logo：' },
  { photo: 'enterprise', label: '企业照片：' },
  { photo: 'license', label: '营业执照：' },
  { photo: 'permit', label: '经营许可证：' },
];

const supplierForm: PartnerFormKind = {
  noun: '供货商',
  button: '保存',
  above: [contact, terms, business],
  below: [account, photos, [{ on: 'publish', done: 'publishStatus', label: '是否发布商圈' }]],
  removablePhotos: true,
  lookups: {
    workers: (ask) => ask('/common/company/worker/list', {}),
    types: (ask) => orSay(typeList('supplierTypes')(ask), (msg) => toast.fail(msg ?? '', 1000)),
  },
  blank: newSupplier,
  defaults: ({ types }, { workerId }) => ({ supplierTypeId: types?.[0]?.id, workerId }),
  load: (supplierId) => apiRequest('/supplier/detail', { supplierId }),
  problems: supplierProblems,
  speak: 'first',
  save: (post, { fields, address, photos: held }, { id, stored }) =>
    post(
      '/supplier/save',
      supplierBody(fields.values, {
        id,
        address: address.body(),
        photos: held,
        stored,
      }),
    ),
  onSaved: () => {
    toast.success('保存成功！', 1000);
    refresh('供货商列表');
  },
};

/** Opens a new supplier, or changes one. */
export default function SupplierEditScreen() {
  return <PartnerEditor kind={supplierForm} />;
}
