import type { BodyOf, ReplyOf } from '../../../src/core/api/contract';
import { customerAccount, documentsOf } from '../../books';
import { handlers, matches, named, page, pageOf, refuse, removeRow, reply } from '../../handlers';
import type { Company } from '../../installation';
import { regionNames } from '../../regionNames';
import { visitLines } from '../../sample/partners';
import { companyId } from '../../sample/people';
import { storeArea } from '../display/programmes';
import { lastVisitOf } from '../field_work/visitRecords';
import {
  changeRow,
  keptFile,
  nameIn,
  newestFirst,
  newRow,
  nextId,
  putRow,
  sharedColumns,
  switchValid,
  unrelate,
} from './partnerRows';

type Customer = ReplyOf<'/customer/detail'>;
type CustomerRow = Company['customers'][number];

/** What the form adds to the rows of the sample company. */
const customerForms = (company: Company) => company.table<Customer>('customerForms', () => []);

function customerOf(company: Company, row: CustomerRow): Customer {
  const form = customerForms(company).find(({ id }) => id === row.id);
  const { workerId, img, customerTypeId, customerLevelId } = row;
  const salesman = nameIn(company.workers, workerId);
  const workerList = form?.workerList ?? (salesman ? [{ id: workerId, name: salesman }] : []);
  return {
    initialMoney: 0,
    imgFile: img ? { id: row.id, fileName: '门头.svg', suffix: 'svg', url: img } : undefined,
    ...form,
    ...row,
    area: storeArea(row.id),
    customerTypeName: nameIn(company.customerTypes, customerTypeId),
    customerLevelName: nameIn(company.customerTypes, customerLevelId),
    workerList,
    workerNames: workerList.map(({ name }) => name).join(','),
  };
}

const customerCode = (id: number) => `KH${String(id).padStart(5, '0')}`;

/** Accounts and documents outlive a deleted customer: the next one must not inherit them. */
const nextCustomer = (company: Company) =>
  nextId(company.customerAccounts.map(({ customerId }) => customerId));

function openAccount(company: Company, customerId: number, money: number): void {
  company.customerAccounts.push({
    id: nextId(company.customerAccounts.map((account) => account.id)),
    companyId,
    customerId,
    money,
    debt: 0,
    cost: 0,
    costRatio: 20,
    orientPayment: 0,
    status: 1,
  });
}

/** Takes a company of the marketplace as a customer. */
export function addCustomer(
  company: Company,
  row: Omit<CustomerRow, keyof ReturnType<typeof newRow> | 'code'> & { onlineId: number },
): void {
  const id = nextCustomer(company);
  company.customers.push({ ...newRow(id), code: customerCode(id), ...row });
  openAccount(company, id, 0);
}

function saveCustomer(company: Company, sent: BodyOf<'/customer/save'>): void {
  const id = sent.id ?? nextCustomer(company);
  const old = company.customers.find((row) => row.id === id);
  const before = old && customerOf(company, old);
  const { addImg, addLogo, workerIds, districtIdList, ...fields } = sent;
  const areas = (districtIdList ?? []).map((code) => ({
    id: `${id}${code}`,
    name: regionNames[code] ?? code,
  }));
  putRow(customerForms(company), {
    ...fields,
    id,
    name: fields.name,
    workerList: workerIds.map((worker) => ({ id: worker, name: nameIn(company.workers, worker) ?? '' })),
    customerAreaList: old ? before?.customerAreaList : areas,
    logoFile: keptFile(addLogo, before?.logoFile),
    publishStatus: fields.publish,
    createUserStatus: fields.createUser,
  });
  putRow(company.customers, {
    ...newRow(id),
    code: customerCode(id),
    departId: 1,
    ...old,
    ...sharedColumns(sent),
    type: sent.type ?? 3,
    customerTypeId: sent.customerTypeId ?? 1,
    customerLevelId: sent.customerLevelId ?? 0,
    workerId: workerIds[0] ?? 0,
    visitLineId: sent.visitLineId ?? old?.visitLineId ?? 0,
    img: addImg?.url ?? old?.img ?? '',
  });
  if (!old) openAccount(company, id, Number(sent.initialMoney) || 0);
}

export const customerHandlers = handlers({
  '/common/company/worker/list': ({ keyword, name }, { company }) =>
    reply(named(company.workers, keyword ?? name)),
  '/company/cus/type/list': (kind, { company }) =>
    reply(company.customerTypes.filter(({ type }) => type === kind)),
  '/customer/visit/line/list': (paging) => page(visitLines, paging),

  '/customer/list': ({ name, ...paging }, { company }) => {
    const found = company.customers.filter((row) =>
      matches(name, row.name, row.pinyin, row.pyjc, nameIn(company.workers, row.workerId)),
    );
    return pageOf(newestFirst(found), paging, (row) => customerOf(company, row));
  },
  '/customer/detail': ({ customerId }, { company }) => {
    const row = company.customers.find(({ id }) => id === customerId);
    if (!row) return refuse('客户不存在');
    return reply({
      ...customerOf(company, row),
      money: customerAccount(company, row.id).money,
      lastBusiness: documentsOf(company, 'salesOrder')
        .filter(({ merchantId }) => Number(merchantId) === row.id)
        .at(-1)?.createdTime,
      lastVisit: lastVisitOf(company, row.id)?.visitDate,
    });
  },
  '/customer/save': (sent, { company }) => {
    const twin = company.customers.find(({ id, name }) => name === sent.name && id !== sent.id);
    if (twin) return refuse(`客户 ${sent.name} 已存在`);
    saveCustomer(company, sent);
    return reply(null);
  },
  '/customer/del': ([wanted = 0], { company }) => {
    if (customerAccount(company, wanted).money !== 0) return refuse('客户还有往来余额，不能删除');
    removeRow(company.customers, wanted);
    return reply(null);
  },
  '/customer/status/switch': ({ customerId }, { company }) =>
    changeRow(company.customers, customerId, switchValid),
  '/customer/relate/off': ({ customerId }, { company }) => changeRow(company.customers, customerId, unrelate),
});
