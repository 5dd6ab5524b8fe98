import type { Call, PageResult, Paging, Posting } from '@/core/api';
import type { FilterValue } from '@/core/pickers';
import type { CustomerAccount, SentLine, UnboughtGoods } from '@/documents/rules';
import type { OrientedPayment } from './rules/document/purchaseDocument';
import type { StoredOrder, StoredReceipt, StoredReturn } from './rules/document/storedPurchase';
import type { ChangedOrder } from './rules/order/editOrder';
import type { NewPurchaseOrder } from './rules/order/newOrder';
import type { PurchaseOrder, PurchaseReceipt, PurchaseReturn } from './rules/purchaseRecords';
import type { SentReturn } from './rules/purchaseReturn';
import type { SentReceipt } from './rules/receipt';

export interface SupplierTerms {
  supplier?: {
    name?: string;
    contactor?: string;
    phone?: string;
    address?: string;
    /** His buyer. */
    workerId?: number;
    worker?: string;
    settlement?: number;
  };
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
    '/purchase/list': Call<PurchasesQuery & { status: FilterValue[] }, PageResult<PurchaseOrder>>;
    '/app/purchase/print': Call<{ id: number }, PurchaseOrder>;
    '/purchase/del': Call<[id: number], null>;
    '/inventory/inbound/purchase/list': Call<
      PurchasesQuery & { orderStatus: FilterValue[] },
      PageResult<PurchaseReceipt>
    >;
    '/inventory/inbound/purchase/detail': Call<{ id: number }, PurchaseReceipt & StoredReceipt>;
    '/inventory/inbound/purchase/del': Call<{ id: number }, null>;
    '/purchase/return/goods/list': Call<
      PurchasesQuery & { status?: number | readonly number[] },
      PageResult<PurchaseReturn>
    >;
    /** Takes the bare id. */
    '/purchase/return/goods/detail': Call<number, PurchaseReturn & StoredReturn>;
    '/purchase/return/goods/del': Call<[id: number], null>;

    '/app/purchase/save': Posting<NewPurchaseOrder, null>;
    /** Takes the bare id. */
    '/purchase/detail': Call<number, StoredOrder>;
    '/purchase/save': Posting<ChangedOrder, null>;
    '/batch/purchase/save': Posting<SentLine[], null>;

    '/inventory/inbound/purchase/save': Posting<SentReceipt, null>;
    '/inventory/inbound/purchase/approve': Posting<SentReceipt, null>;

    /** Code 4 names goods that were never bought from the supplier. */
    '/purchase/return/goods/save/pre/check': Call<
      { merchantId?: number; businessItemList: SentLine[] },
      UnboughtGoods
    >;
    '/purchase/return/goods/save': Posting<SentReturn, null>;
    '/purchase/return/goods/check': Posting<SentReturn, null>;
  }
}
