import type { BodyOf, ReplyOf } from '../../src/core/api/contract';
import { customerAccount, documentsOf, supplierAccount } from '../books';
import { now } from '../clock';
import { handlers, matches, named, page, pageOf, refuse, removeRow, reply } from '../handlers';
import type { Company } from '../installation';
import { regionNames } from '../regionNames';
import { visitLines } from '../sample/partners';
import { companyId } from '../sample/people';
import { storeArea } from './display/programmes';
import { lastVisitOf } from './field_work/visitRecords';

type Customer = ReplyOf<'/customer/detail'>;
type Supplier = ReplyOf<'/supplier/detail'>;
type PartnerFile = NonNullable<Customer['logoFile']>;
type CustomerRow = Company['customers'][number];
type SupplierRow = Company['suppliers'][number];

/** What the forms add to the rows of the sample company. */
const customerForms = (company: Company) => company.table<Customer>('customerForms', () => []);
const supplierForms = (company: Company) => company.table<Supplier>('supplierForms', () => []);

const nameIn = (rows: readonly { id: number; name: string }[], id: number | undefined) =>
  rows.find((row) => row.id === id)?.name;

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

const after = (ids: readonly number[]) => Math.max(0, ...ids) + 1;
const stored = (file: PartnerFile | undefined, old: PartnerFile | undefined) =>
  file ? { ...file, id: Date.now() % 1_000_000_000 } : old;

/** The columns of the sample tables that both forms fill. */
function shared(sent: BodyOf<'/customer/save'> | BodyOf<'/supplier/save'>) {
  return {
    name: sent.name ?? '',
    contactor: sent.contactor ?? '',
    phone: sent.phone ?? '',
    settlement: sent.settlement ?? 2,
    provinceId: Number(sent.provinceId),
    province: sent.province ?? '',
    cityId: Number(sent.cityId),
    city: sent.city ?? '',
    countyId: Number(sent.countyId),
    county: sent.county ?? '',
    address: sent.address ?? '',
    location: sent.location ?? '',
    note: sent.note ?? '',
  };
}

const fresh = (id: number) => ({
  id,
  companyId,
  onlineId: 0,
  pinyin: '',
  pyjc: '',
  valid: 1,
  createdTime: now(),
});

const customerCode = (id: number) => `KH${String(id).padStart(5, '0')}`;

/** Puts a changed or new row where its table has it. */
function put<Row extends { id: number }>(rows: Row[], row: Row): void {
  const place = rows.findIndex(({ id }) => id === row.id);
  if (place < 0) rows.push(row);
  else rows[place] = row;
}

/** Accounts and documents outlive a deleted customer: the next one must not inherit them. */
const nextCustomer = (company: Company) =>
  after(company.customerAccounts.map(({ customerId }) => customerId));

function openAccount(company: Company, customerId: number, money: number): void {
  company.customerAccounts.push({
    id: after(company.customerAccounts.map((account) => account.id)),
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
  row: Omit<CustomerRow, keyof ReturnType<typeof fresh> | 'code'> & { onlineId: number },
): void {
  const id = nextCustomer(company);
  company.customers.push({ ...fresh(id), code: customerCode(id), ...row });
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
  put(customerForms(company), {
    ...fields,
    id,
    name: fields.name,
    workerList: workerIds.map((worker) => ({ id: worker, name: nameIn(company.workers, worker) ?? '' })),
    customerAreaList: old ? before?.customerAreaList : areas,
    logoFile: stored(addLogo, before?.logoFile),
    publishStatus: fields.publish,
    createUserStatus: fields.createUser,
  });
  put(company.customers, {
    ...fresh(id),
    code: customerCode(id),
    departId: 1,
    ...old,
    ...shared(sent),
    type: sent.type ?? 3,
    customerTypeId: sent.customerTypeId ?? 1,
    customerLevelId: sent.customerLevelId ?? 0,
    workerId: workerIds[0] ?? 0,
    visitLineId: sent.visitLineId ?? old?.visitLineId ?? 0,
    img: addImg?.url ?? old?.img ?? '',
  });
  if (!old) openAccount(company, id, Number(sent.initialMoney) || 0);
}

function supplierOf(company: Company, row: SupplierRow): Supplier {
  const form = supplierForms(company).find(({ id }) => id === row.id);
  return { initialMoney: 0, type: 1, ...form, ...row, money: supplierAccount(company, row.id).money };
}

function saveSupplier(company: Company, sent: BodyOf<'/supplier/save'>): void {
  const id = sent.id ?? after([...company.suppliers, ...supplierForms(company)].map((row) => row.id));
  const old = company.suppliers.find((row) => row.id === id);
  const { addLegalList, addLicenseList, addPermitsList, addLogo, addImg, ...rest } = sent;
  const { delLegalIdList, delLicenseIdList, delPermitsIdList, delLogoId, delImgId, ...fields } = rest;
  const one = (file: PartnerFile | undefined, gone: number | undefined, held?: PartnerFile) =>
    stored(file, held?.id === gone ? undefined : held);
  const list = (files: PartnerFile[], gone: number[] | undefined, held: PartnerFile[] = []) => [
    ...held.filter((file) => !gone?.includes(file.id ?? 0)),
    ...files.map((file) => ({ ...file, id: Date.now() % 1_000_000_000 })),
  ];
  put(supplierForms(company), {
    ...fields,
    id,
    name: fields.name ?? '',
    publishStatus: fields.publish,
    logoFile: one(addLogo, delLogoId, fields.logoFile),
    imgFile: one(addImg, delImgId, fields.imgFile),
    legalCardImgFileList: list(addLegalList, delLegalIdList, fields.legalCardImgFileList),
    licenseList: list(addLicenseList, delLicenseIdList, fields.licenseList),
    permitsList: list(addPermitsList, delPermitsIdList, fields.permitsList),
  });
  const supplierTypeId = sent.supplierTypeId ?? 0;
  const workerId = sent.workerId ?? 0;
  put(company.suppliers, {
    ...fresh(id),
    code: `GHS${String(id).padStart(4, '0')}`,
    // The column holds what we owe him; the form asks for what he has of us.
    money: -Number(sent.initialMoney) || 0,
    cost: 0,
    ...old,
    ...shared(sent),
    supplierTypeId,
    supplierTypeName: nameIn(company.customerTypes, supplierTypeId) ?? '',
    workerId,
    worker: nameIn(company.workers, workerId) ?? '',
  });
}

function change<Row extends { id: number }>(rows: Row[], wanted: number, edit: (row: Row) => void) {
  const row = rows.find(({ id }) => id === wanted);
  if (!row) return refuse<null>('记录不存在或已删除');
  edit(row);
  return reply(null);
}

const switchValid = (row: { valid: number }) => {
  row.valid = row.valid === 1 ? 0 : 1;
};
const unrelate = (row: { onlineId: number }) => {
  row.onlineId = 0;
};

const newestFirst = <Row extends { id: number }>(rows: readonly Row[]) =>
  [...rows].sort((a, b) => b.id - a.id);

/** A member company that has the name and number of the partner it is. */
const companyBehind = ({ name, contactor, phone, address, city }: CustomerRow | SupplierRow, id: number) => ({
  id,
  name,
  contactor,
  phone,
  address: city + address,
});

export const partnerHandlers = handlers({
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
    change(company.customers, customerId, switchValid),
  '/customer/relate/off': ({ customerId }, { company }) => change(company.customers, customerId, unrelate),

  '/supplier/list': ({ criteria, ...paging }, { company }) => {
    const found = newestFirst(company.suppliers).filter(({ name, pinyin, pyjc, worker, contactor }) =>
      matches(criteria, name, pinyin, pyjc, worker, contactor),
    );
    return pageOf(found, paging, (row) => supplierOf(company, row));
  },
  '/supplier/detail': ({ supplierId }, { company }) => {
    const row = company.suppliers.find(({ id }) => id === supplierId);
    return row ? reply(supplierOf(company, row)) : refuse('供货商不存在');
  },
  '/supplier/save': (sent, { company }) => {
    const twin = company.suppliers.find(({ id, name }) => name === sent.name && id !== sent.id);
    if (twin) return refuse(`供货商 ${sent.name} 已存在`);
    saveSupplier(company, sent);
    return reply(null);
  },
  '/supplier/del': ([wanted = 0], { company }) => {
    if (company.goods.some(({ supplierId }) => supplierId === wanted)) {
      return refuse('供货商还有商品，不能删除');
    }
    removeRow(company.suppliers, wanted);
    return reply(null);
  },
  '/supplier/status/switch': ({ supplierId }, { company }) =>
    change(company.suppliers, supplierId, switchValid),
  '/supplier/relate/off': ({ supplierId }, { company }) => change(company.suppliers, supplierId, unrelate),
  '/supplier/relate/apply/no/list': ({ phone }, { company }) =>
    reply(
      company.suppliers
        .filter((row) => row.phone === phone && !row.onlineId)
        .map((row) => companyBehind(row, 2000 + row.id)),
    ),
  '/supplier/relate/apply': ({ companyId: onlineId, supplierId }, { company }) =>
    change(company.suppliers, supplierId, (row) => {
      row.onlineId = onlineId;
    }),
  '/supplier/apply/related/company/detail': ({ companyId: onlineId }, { company }) => {
    const partner = [...company.customers, ...company.suppliers].find((row) => row.onlineId === onlineId);
    return partner ? reply(companyBehind(partner, onlineId)) : refuse('企业不存在');
  },
});
