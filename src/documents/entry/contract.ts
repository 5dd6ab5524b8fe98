import type { Call, PageResult } from '@/core/api';
import type { CashAccount, CustomerAccount, CustomerGoodsPrice, Warehouse, Worker } from '../rules';

/** A customer as the lists and the detail name him. */
export interface CustomerRecord {
  id: number;
  name: string;
  address?: string;
  phone?: string;
  contactor?: string;
}

/** What a document needs to know of its customer. */
export interface CustomerTerms {
  customer?: {
    settlement?: number;
    /** His salesman. */
    workerId?: number;
    worker?: string;
    departId?: number;
  };
  customerAccount?: CustomerAccount | null;
}

declare module '@/core/api' {
  interface ServiceContract {
    '/customer/name/list': Call<{ keyword: string | null; [filter: string]: unknown }, CustomerRecord[]>;
    '/customer/detail': Call<{ customerId: number }, CustomerRecord>;
    '/common/customer/get/one': Call<{ id: number }, CustomerTerms>;
    '/business/sale/customer/info': Call<{ customerId: number; goodsIdList: number[] }, CustomerGoodsPrice[]>;
    '/common/warehouse/list': Call<Record<string, never>, Warehouse[]>;
    '/common/company/worker/list/by/jobtitle/type': Call<{ jobTitleType: number }, Worker[]>;
    '/company/cash/account/list': Call<
      { condition: string; currentPage: number; pageSize: number },
      PageResult<CashAccount>
    >;
  }
}
