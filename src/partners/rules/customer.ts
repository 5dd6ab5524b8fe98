/*
 * Checks what was typed into the customer form and builds the body that saves it.
 * `customerProblems` works on the form's values alone; `customerBody` also needs the address, the
 * photos and the lists that the choices came from. Fields that the settlement or the business type
 * hides are sent empty, whatever they still hold.
 */
import { type Problem, problemsOf } from '@/core/problem';
import type { SentAddress } from '@/core/regions';
import { regionCode } from '@/core/regions';
import { type StoredFile, sentFile } from '@/core/storedFile';
import {
  type Customer,
  hasIndustry,
  isDistributor,
  isOn,
  type Named,
  type Photos,
  settledMonthly,
} from './partner';

export const newCustomer: Customer = { settlement: 2, type: 3, initialMoney: 0 };

/** Of these, the user hears the last. */
export function customerProblems(customer: Customer): Problem[] {
  const { name, phone, contactor, workerList, initialMoney, type } = customer;
  // The order decides the message: without a name and a telephone, the telephone is the one heard.
  // The amount is tested as "not at least 0" so that text such as "abc", which becomes NaN, fails
  // as well; an empty amount counts as 0 and passes.
  return problemsOf<keyof Customer>(
    [!name, 'name', '请输入客户名称'],
    [!phone, 'phone', '请输入联系电话'],
    [!contactor, 'contactor', '请输入联系人'],
    [!workerList?.length, 'workerList', '请输入业务员'],
    [!(Number(initialMoney ?? 0) >= 0), 'initialMoney', '请输入期初金额'],
    [!type, 'type', '请输入经营类型'],
  );
}

type List = readonly Named[] | undefined;

/** What the choices were made from. */
interface Choices {
  types?: List;
  levels?: List;
  industries?: List;
}

/** A record keeps the name it came with as long as its list is missing. */
function nameIn(list: List, id: number | undefined, name: string | undefined) {
  // Ids are compared as text, so 4 and "4" are the same choice. The old name also stays when the
  // list is there but lacks the id.
  return list?.find((one) => String(one.id) === String(id))?.name ?? name;
}

/**
 * A photo without a url counts as none.
 */
const sentPhoto = (photo: StoredFile | undefined) => (photo?.url ? sentFile(photo) : undefined);

interface Filled {
  /** 0 for a new customer. */
  id: number;
  address: SentAddress;
  photos: Photos;
  choices: Choices;
}

export function customerBody(customer: Customer, { id, address, photos, choices }: Filled) {
  const monthly = settledMonthly(customer);
  // The first industry is the one that is sent; the empty default keeps a customer without any
  // from failing here.
  const [industry = {}] = customer.industryTypeList ?? [];
  // Areas without an id are dropped and the others cut to their region code: "7410100", "" and
  // 7410105 become "410100" and "410105".
  const districts = (customer.customerAreaList ?? [])
    .filter((area) => area.id)
    .map((area) => regionCode(area.id));
  // Id 0 is sent as null, which marks a new customer. The address is spread in the middle, so its
  // keys would win over those above it and lose to those below.
  return {
    id: id || null,
    name: customer.name ?? '',
    contactor: customer.contactor ?? '',
    phone: customer.phone ?? '',
    settlement: customer.settlement,
    reconciliationStartDate: (monthly && customer.reconciliationStartDate) || '',
    reconciliationDays: (monthly && customer.reconciliationDays) || '',
    customerTypeId: customer.customerTypeId,
    customerTypeName: nameIn(choices.types, customer.customerTypeId, customer.customerTypeName),
    customerLevelId: customer.customerLevelId,
    customerLevelName: nameIn(choices.levels, customer.customerLevelId, customer.customerLevelName),
    type: customer.type,
    vehicles: (isDistributor(customer) && customer.vehicles) || '',
    industryTypeList: hasIndustry(customer)
      ? [{ id: industry.id, name: nameIn(choices.industries, industry.id, industry.name) }]
      : [],
    workerIds: (customer.workerList ?? []).map((worker) => worker.id),
    initialMoney: customer.initialMoney ?? 0,
    ...address,
    publish: isOn(customer.publish) ? 1 : 0,
    createUser: isOn(customer.createUser) ? 1 : 0,
    businessScope: customer.businessScope ?? '',
    brandStr: customer.brandStr ?? '',
    businessArea: customer.businessArea ?? '',
    invoiceTitle: customer.invoiceTitle ?? '',
    taxCode: customer.taxCode ?? '',
    legal: customer.legal ?? '',
    accountPerson: customer.accountPerson ?? '',
    accountNumber: customer.accountNumber ?? '',
    accountName: customer.accountName ?? '',
    note: customer.note ?? '',
    districtIdList: districts.length > 0 ? districts : null,
    districts: '',
    visitLineId: customer.visitLineId,
    visitingId: customer.visitLineId,
    addImg: sentPhoto(photos.enterprise),
    addLogo: sentPhoto(photos.logo),
  };
}
