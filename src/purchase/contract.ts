import type { Call, PageResult, Paging, Posting } from '@/core/api';
import type { FilterValue } from '@/core/pickers';
import type { CustomerAccount, OrientedPayment, PurchaseHeader, StockLine } from '@/documents/rules';
import type {
  PurchaseOrderRecord,
  PurchaseReceiptRecord,
  PurchaseReturnRecord,
} from './rules/purchaseRecords';

interface SupplierTerms {
  supplier?: { workerId?: number; worker?: string; settlement?: number };
  supplierAccount?: CustomerAccount;
}

interface PurchasesQuery extends Paging {
  condition?: string;
  /** The buyers. */
  workerIds?: FilterValue[];
}

declare module '@/core/api' {
  interface ServiceContract {
    '/common/supplier/get/one': Call<{ id: number }, SupplierTerms>;
    '/purchase/orient/goods': Call<{ supplierId: number }, OrientedPayment[]>;
    '/purchase/list': Call<PurchasesQuery & { status: FilterValue[] }, PageResult<PurchaseOrderRecord>>;
    '/app/purchase/print': Call<{ id: number }, PurchaseOrderRecord>;
    '/purchase/del': Call<[id: number], null>;
    '/inventory/inbound/purchase/list': Call<
      PurchasesQuery & { orderStatus: FilterValue[] },
      PageResult<PurchaseReceiptRecord>
    >;
    '/inventory/inbound/purchase/detail': Call<{ id: number }, PurchaseReceiptRecord>;
    '/inventory/inbound/purchase/del': Call<{ id: number }, null>;
    '/purchase/return/goods/list': Call<
      PurchasesQuery & { status?: number | readonly number[] },
      PageResult<PurchaseReturnRecord>
    >;
    /** Takes the bare id. */
    '/purchase/return/goods/detail': Call<number, PurchaseReturnRecord>;
    '/purchase/return/goods/del': Call<[id: number], null>;
    '/app/purchase/save': Posting<PurchaseHeader & { status: 3; itemVoList: StockLine[] }, null>;
    '/purchase/return/goods/save': Posting<PurchaseHeader & { businessItemList: StockLine[] }, null>;
  }
}
