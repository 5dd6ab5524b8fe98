import type { Call, PageResult, Paging, Posting } from '@/core/api';
import type { CustomerAccount, OrientedPayment, PurchaseHeader, StockLine } from '@/documents/rules';

interface SupplierTerms {
  supplier?: { workerId?: number; worker?: string; settlement?: number };
  supplierAccount?: CustomerAccount;
}

interface ReturnsQuery extends Paging {
  condition?: string;
  status?: number | readonly number[];
}

interface ReturnRow {
  id: number;
  code?: string;
  merchantName?: string;
  createdTime?: string;
}

declare module '@/core/api' {
  interface ServiceContract {
    '/common/supplier/get/one': Call<{ id: number }, SupplierTerms>;
    '/purchase/orient/goods': Call<{ supplierId: number }, OrientedPayment[]>;
    '/purchase/return/goods/list': Call<ReturnsQuery, PageResult<ReturnRow>>;
    '/app/purchase/save': Posting<PurchaseHeader & { status: 3; itemVoList: StockLine[] }, null>;
    '/purchase/return/goods/save': Posting<PurchaseHeader & { businessItemList: StockLine[] }, null>;
  }
}
