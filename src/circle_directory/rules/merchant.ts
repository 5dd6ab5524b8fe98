import type { NumberLike } from '@/core/numbers';
import type { StoredFile } from '@/core/storedFile';
import type { Scores } from './rating';

/** What every list of merchants tells. */
interface ListedMerchant {
  id: number;
  name: string;
  phone?: string;
  brandStr?: string;
  score?: NumberLike;
}

/** A company that was found by its region, its business or its name. */
export interface FoundMerchant extends ListedMerchant {
  /** The published information, which is what gets rated. */
  companyInfoId: number;
  /** 1 factory, 2 distributor, 3 store, 4 carrier. */
  type?: number;
  eveluationNumber?: NumberLike;
  contactor?: string;
  businessScope?: string;
  industryType?: string;
  /** A position text. */
  location?: string;
}

export interface LocalDistributor extends ListedMerchant {
  companyInfoId: number;
  type?: number;
  industryType?: string;
  status?: number;
}

/** Information on a merchant that the company has paid for. */
export interface BoughtMerchantInfo extends ListedMerchant {
  address?: string;
  contactor?: string;
  industry?: string;
  createdTime?: string;
  /** The account of the merchant, if he has one. */
  onlineCompanyId?: NumberLike;
}

export interface FollowedMerchant extends ListedMerchant {
  companyInfoId: number;
  type?: number;
  contactor?: string;
  businessScope?: string;
  industryType?: string;
  address?: string;
  location?: string;
}

/** A line's ends, a plate number or an area, as the type of the carrier has it. */
export interface CarrierContent {
  content1?: string;
  content1Bigint?: NumberLike;
  content2?: string;
  content2Bigint?: NumberLike;
}

/** What was published about a merchant. */
export interface MerchantInfo extends ListedMerchant, Scores {
  type?: number;
  /** Of a carrier. */
  subType?: NumberLike;
  storeType?: NumberLike;
  industryType?: string;
  province?: string;
  city?: string;
  county?: string;
  address?: string;
  contactor?: string;
  businessScope?: string;
  workerSize?: NumberLike;
  turnover?: NumberLike;
  provinceId?: NumberLike;
  cityId?: NumberLike;
  countyId?: NumberLike;
  /** A position text. */
  location?: string;
  latitude?: number;
  longitude?: number;
  industryTypeList?: { id: number | string; name: string }[];
  demandGoods?: string;
  vehicles?: NumberLike;
  /** Of a store. */
  businessArea?: NumberLike;
  contents?: CarrierContent[];
  /** 1: the line also runs back. */
  twoWay?: number;
  /** 1: collects the payment for the goods. */
  collect?: number;
  drivingLicenceFile?: StoredFile;
  gatePhotoImg?: StoredFile;
  /** 1 a customer to be, 2 a supplier to be, 0 others. */
  concernedGroup?: number;
  note?: string;
  comment?: string;
}

/** A merchant in the list of what the company has published. */
export interface PublishedMerchant extends ListedMerchant {
  type?: number;
  subType?: NumberLike;
  storeType?: NumberLike;
  industry?: string;
  contactor?: string;
  boughtTimes?: NumberLike;
  address?: string;
  location?: string;
}

export interface ListedRating extends Scores {
  id: number;
  score?: NumberLike;
  evaluatedCompanyType?: NumberLike;
  createdTime?: string;
  comment?: string;
}

export interface RatedMerchant {
  name: string;
  address?: string;
  contactor?: string;
  phone?: string;
  list?: ListedRating[];
}

/** Goods that a member offers. */
export interface FoundGoods {
  id: number;
  goodsName?: string;
  barcode?: string;
  unit: string;
  classiTitle?: string;
  packNorms?: NumberLike;
  price?: NumberLike;
  days?: number;
  companyName?: string;
}

export const merchantKinds = { factory: 1, distributor: 2, store: 3, carrier: 4 } as const;
