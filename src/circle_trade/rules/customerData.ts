import type { NumberLike } from '@/core/numbers';

/** A customer whose stock and sales of the company's goods the service knows. */
export interface DataCustomer {
  id: number;
  customerId: number;
  /** His own company on the platform. */
  customerOnlineId?: number;
  customerName?: string;
  customerTypeName?: string;
  contactor?: string;
  phone?: string;
  number?: NumberLike;
}

interface Batch {
  batch?: string;
  produceDate?: string;
  /** As the service writes it, with its units. */
  baseNumber?: string;
}

export interface CustomerStock extends Batch {
  id: number;
  goodsName?: string;
  brandName?: string;
  barcode?: string;
  unit?: string;
  packNorms?: string;
  /** By warehouse. */
  items?: (Batch & { warehouseName?: string })[];
}

export interface CustomerSale {
  id: number;
  goodsId: number;
  goodsName?: string;
  brandName?: string;
  barcode?: string;
  /** The service's spelling. */
  packnorms?: string;
  unit?: string;
  saleNumber?: NumberLike;
  saleTime?: string;
  /** The heat map of these goods. */
  spotId?: number;
}

export interface BrowseRecord {
  id: number;
  browseDate: string;
  browseNumber?: NumberLike;
}

/** Whole views only. */
export const totalViews = (records: readonly BrowseRecord[]) =>
  records.reduce((total, { browseNumber }) => total + (Number.parseInt(String(browseNumber), 10) || 0), 0);
