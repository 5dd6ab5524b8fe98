import { type Ask, apiRequest } from '@/core/api';
import { customerBody, customerProblems, newCustomer } from '../../rules/customer';
import { hasIndustry, isDistributor, settledMonthly } from '../../rules/partner';
import type { FormRow } from './formRows';
import { PartnerEditor, type PartnerFormKind } from './PartnerEditor';
import { SalesAreaRows } from './SalesAreaRows';
import { SalesmenRow } from './SalesmenRow';
import { businessTypeRow, floorAreaRow, settlementRow } from './sharedRows';
import { typeList } from './typeList';

const contact: FormRow[] = [
  { text: 'name', label: '客户名称', required: true, placeholder: '输入客户名称' },
  { text: 'contactor', label: '联系人', required: true, placeholder: '输入联系人' },
  { text: 'phone', label: '联系电话', required: true, keyboard: 'phone', placeholder: '输入联系电话' },
];

const terms: FormRow[] = [
  settlementRow,
  {
    text: 'reconciliationStartDate',
    label: '对账日',
    required: true,
    keyboard: 'number',
    placeholder: '输入1~31日',
    when: settledMonthly,
  },
  {
    text: 'reconciliationDays',
    label: '对账天数',
    required: true,
    keyboard: 'number',
    placeholder: '输入天数',
    when: settledMonthly,
  },
  {
    choice: 'customerTypeId',
    label: '客户类型',
    required: true,
    list: 'types',
    chosen: ({ customerTypeId: id, customerTypeName: name }) => ({ id, name }),
    choose: ({ id, name }) => ({ customerTypeId: id, customerTypeName: name }),
  },
  businessTypeRow,
  {
    text: 'vehicles',
    label: '客户车辆',
    keyboard: 'number',
    placeholder: '输入客户车辆',
    when: isDistributor,
  },
  {
    choice: 'industryTypeList',
    label: '行业分类',
    required: true,
    list: 'industries',
    when: hasIndustry,
    chosen: ({ industryTypeList }) => industryTypeList?.[0],
    choose: (industry) => ({ industryTypeList: [industry] }),
  },
  { Own: SalesmenRow },
  {
    text: 'initialMoney',
    label: '期初金额',
    required: true,
    keyboard: 'decimal',
    placeholder: '输入期初金额',
  },
];

const business: FormRow[] = [
  { on: 'publish', done: 'publishStatus', label: '是否发布商圈' },
  { on: 'createUser', done: 'createUserStatus', label: '是否创建账户', required: true },
  { text: 'businessScope', label: '经营范围', placeholder: '输入经营范围' },
  { text: 'brandStr', label: '经营品牌', placeholder: '输入经营品牌' },
  floorAreaRow({ placeholder: '输入经营面积' }),
  { text: 'invoiceTitle', label: '发票抬头', placeholder: '输入发票抬头' },
  { text: 'taxCode', label: '税号', placeholder: '输入税号' },
  { Own: SalesAreaRows, when: ({ id, customerAreaList }) => !id || Boolean(customerAreaList?.length) },
];

const account: FormRow[] = [
  { text: 'legal', label: '法人', placeholder: '输入法人' },
  { text: 'accountPerson', label: '户名', placeholder: '输入户名' },
  { text: 'accountNumber', label: '账号', keyboard: 'code', placeholder: '输入账号' },
  { text: 'accountName', label: '开户行', placeholder: '输入开户行' },
  {
    choice: 'customerLevelId',
    label: '客户等级',
    list: 'levels',
    chosen: ({ customerLevelId: id, customerLevelName: name }) => ({ id, name }),
    choose: ({ id, name }) => ({ customerLevelId: id, customerLevelName: name }),
  },
  {
    choice: 'visitLineId',
    label: '拜访线路',
    list: 'visitLines',
    chosen: ({ visitLineId }) => ({ id: visitLineId }),
    choose: ({ id }) => ({ visitLineId: id }),
  },
];

const photos: FormRow[] = [
  { photo: 'logo', label: '客户logo：' },
  { photo: 'enterprise', label: '企业照片：' },
];

async function visitLines(ask: Ask) {
  const lines = { condition: '', currentPage: 1, pageSize: 10 } as const;
  const { item, ...result } = await ask('/customer/visit/line/list', lines);
  return { ...result, item: item?.list };
}

const customerForm: PartnerFormKind = {
  noun: '客户',
  button: '完成',
  above: [contact, terms],
  below: [business, account, photos],
  removablePhotos: false,
  lookups: {
    workers: (ask) => ask('/common/company/worker/list', {}),
    levels: typeList('customerLevels'),
    types: typeList('customerTypes'),
    visitLines,
    industries: async (ask) => {
      const { item, ...result } = await ask('/common/industry/type/list', {});
      return { ...result, item: item?.map(({ id, name }) => ({ id: Number(id), name })) };
    },
  },
  blank: newCustomer,
  defaults: ({ types }, { workerId, realname = '' }) => ({
    customerTypeId: types?.[0]?.id,
    customerTypeName: types?.[0]?.name,
    workerList: workerId ? [{ id: workerId, name: realname }] : [],
  }),
  load: (customerId) => apiRequest('/customer/detail', { customerId }),
  problems: customerProblems,
  speak: 'last',
  save: (post, { fields, address, photos: held, lists }, { id }) =>
    post(
      '/customer/save',
      customerBody(fields.values, { id, address: address.body(), photos: held, choices: lists }),
    ),
};

/** Opens a new customer, or changes one. */
export default function CustomerEditScreen() {
  return <PartnerEditor kind={customerForm} />;
}
