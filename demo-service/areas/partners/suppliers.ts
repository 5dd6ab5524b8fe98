import type { BodyOf, ReplyOf } from '../../../src/core/api/contract';
import type { StoredFile } from '../../../src/core/storedFile';
import { supplierAccount } from '../../books';
import { handlers, matches, pageOf, refuse, removeRow, reply } from '../../handlers';
import type { Company } from '../../installation';
import {
  changeRow,
  companyBehind,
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

type Supplier = ReplyOf<'/supplier/detail'>;
type SupplierRow = Company['suppliers'][number];

/** What the form adds to the rows of the sample company. */
const supplierForms = (company: Company) => company.table<Supplier>('supplierForms', () => []);

/** On which day of the month a supplier is settled, and for how many days before it. */
const monthly = { reconciliationStartDate: 5, reconciliationDays: 30 };

function supplierOf(company: Company, row: SupplierRow): Supplier {
  const form = supplierForms(company).find(({ id }) => id === row.id);
  return {
    initialMoney: 0,
    type: 1,
    ...monthly,
    ...form,
    ...row,
    money: supplierAccount(company, row.id).money,
  };
}

function saveSupplier(company: Company, sent: BodyOf<'/supplier/save'>): void {
  const id = sent.id ?? nextId([...company.suppliers, ...supplierForms(company)].map((row) => row.id));
  const old = company.suppliers.find((row) => row.id === id);
  const { addLegalList, addLicenseList, addPermitsList, addLogo, addImg, ...rest } = sent;
  const { delLegalIdList, delLicenseIdList, delPermitsIdList, delLogoId, delImgId, ...fields } = rest;
  const one = (file: StoredFile | undefined, gone: number | undefined, held?: StoredFile) =>
    keptFile(file, held?.id === gone ? undefined : held);
  const list = (files: StoredFile[], gone: number[] | undefined, held: StoredFile[] = []) => [
    ...held.filter((file) => !gone?.includes(file.id ?? 0)),
    ...files.map((file) => ({ ...file, id: Date.now() % 1_000_000_000 })),
  ];
  putRow(supplierForms(company), {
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
  putRow(company.suppliers, {
    ...newRow(id),
    code: `GHS${String(id).padStart(4, '0')}`,
    // The column holds what we owe him; the form asks for what he has of us.
    money: -Number(sent.initialMoney) || 0,
    cost: 0,
    ...old,
    ...sharedColumns(sent),
    supplierTypeId,
    supplierTypeName: nameIn(company.customerTypes, supplierTypeId) ?? '',
    workerId,
    worker: nameIn(company.workers, workerId) ?? '',
  });
}

export const supplierHandlers = handlers({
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
    changeRow(company.suppliers, supplierId, switchValid),
  '/supplier/relate/off': ({ supplierId }, { company }) => changeRow(company.suppliers, supplierId, unrelate),
  '/supplier/relate/apply/no/list': ({ phone }, { company }) =>
    reply(
      company.suppliers
        .filter((row) => row.phone === phone && !row.onlineId)
        // As in the sample: a supplier that is related again has its former id.
        .map((row) => companyBehind(row, 1999 + row.id)),
    ),
  '/supplier/relate/apply': ({ companyId: onlineId, supplierId }, { company }) =>
    changeRow(company.suppliers, supplierId, (row) => {
      row.onlineId = onlineId;
    }),
  '/supplier/apply/related/company/detail': ({ companyId: onlineId }, { company }) => {
    const partner = [...company.customers, ...company.suppliers].find((row) => row.onlineId === onlineId);
    return partner ? reply(companyBehind(partner, onlineId)) : refuse('企业不存在');
  },
});
