import type { AddressRecord } from '@/core/regions';
import type { StoredFile } from '@/core/storedFile';

/** Typed values stay the text that was typed. */
type Figure = string | number;

export interface Named {
  id: number;
  name: string;
}

/** What the service knows of both customers and suppliers. */
export interface Partner extends AddressRecord {
  address?: string;
  id?: number;
  name?: string;
  contactor?: string;
  phone?: string;
  /** 1 先款后货, 2 货到付款, 3 账期, 4 销结. */
  settlement?: number;
  /** Day of the month and number of days; for settlement 3 and 4. */
  reconciliationStartDate?: Figure;
  reconciliationDays?: Figure;
  /** 1 factory, 2 distributor, 3 store, 4 logistics. */
  type?: number;
  industryTypeList?: Partial<Named>[];
  initialMoney?: Figure;
  businessScope?: string;
  brandStr?: string;
  /** Square metres. */
  businessArea?: Figure;
  /** Of a store, in square metres: what its displays cost depends on it. */
  area?: Figure;
  /** The legal representative. */
  legal?: string;
  accountPerson?: string;
  accountNumber?: string;
  /** The account's bank. */
  accountName?: string;
  note?: string;
  publish?: number;
  /** 1 once the partner is in the business circle, from where he can't be taken back here. */
  publishStatus?: number;
  logoFile?: StoredFile;
  /** Photo of the enterprise. */
  imgFile?: StoredFile;
  /** 1 valid. */
  valid?: number;
  /** The member company that the partner is. */
  onlineId?: number;
}

export interface SalesArea {
  /** Ends in the six digits of the region's code. */
  id: string | number;
  name?: string;
}

export interface Customer extends Partner {
  customerTypeId?: number;
  customerTypeName?: string;
  customerLevelId?: number;
  customerLevelName?: string;
  vehicles?: Figure;
  /** The salesmen. */
  workerList?: Named[];
  workerNames?: string;
  /** Whether the customer gets an account of his own; `createUserStatus` 1 when he has it. */
  createUser?: number;
  createUserStatus?: number;
  invoiceTitle?: string;
  taxCode?: string;
  customerAreaList?: SalesArea[];
  visitLineId?: number;
  /** What he has with us; he owes it when it is not above 0. */
  money?: Figure;
  /** When he last bought, and was last visited. */
  lastBusiness?: string;
  lastVisit?: string;
}

export interface Supplier extends Partner {
  supplierTypeId?: number;
  supplierTypeName?: string;
  /** The buyer. */
  workerId?: number;
  worker?: string;
  /** The balance that can be used with him. */
  money?: Figure;
  legalCardImgFileList?: StoredFile[];
  licenseList?: StoredFile[];
  permitsList?: StoredFile[];
}

/** A member company of the service. */
export interface OnlineCompany {
  id?: number;
  name?: string;
  contactor?: string;
  phone?: string;
  address?: string;
}

/** A partner as the service holds him. */
export type Stored<One extends Partner> = One & { id: number; name: string };

/** The one form for both fills what its kind of partner has. */
export type PartnerValues = Customer & Supplier;

/** The photos of a form by what they show. */
export type PhotoName = 'logo' | 'enterprise' | 'legalCard' | 'license' | 'permit';
export type Photos = Partial<Record<PhotoName, StoredFile>>;

const stored = (file: StoredFile | undefined) => (file?.url ? file : undefined);

/** Of several stored photos of one kind, the form holds the first. */
export const photosOf = (record: PartnerValues): Photos => ({
  logo: stored(record.logoFile),
  enterprise: stored(record.imgFile),
  legalCard: stored(record.legalCardImgFileList?.[0]),
  license: stored(record.licenseList?.[0]),
  permit: stored(record.permitsList?.[0]),
});

/** The customer detail alone calls the first one 工厂. */
export const businessTypes: Named[] = [
  { id: 1, name: '生产工厂' },
  { id: 2, name: '经销商' },
  { id: 3, name: '门店' },
  { id: 4, name: '物流' },
];

// What these hide, a save drops: a code that came as text must not pass for another one.

/** 账期 and 销结: settled on a day of the month. */
export const settledMonthly = ({ settlement }: Partner) => [3, 4].includes(Number(settlement));

/** Factories and distributors. */
export const hasIndustry = ({ type }: Partner) => [1, 2].includes(Number(type));

export const isDistributor = ({ type }: Partner) => Number(type) === 2;

export const isValid = ({ valid }: Partner) => Number(valid) === 1;

/** Of a switch; "0" is off as well. */
export const isOn = (flag: number | undefined) => Boolean(Number(flag ?? 0));
