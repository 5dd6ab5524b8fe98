import type { Call, Posting } from '@/core/api';
import type { CustomerAccount, OrientedPayment, PurchaseHeader, StockLine } from '@/documents/rules';

interface SupplierTerms {
  supplier?: { workerId?: number; worker?: string; settlement?: number };
  supplierAccount?: CustomerAccount;
}

declare module '@/core/api' {
  interface ServiceContract {
    '/common/supplier/get/one': Call<{ id: number }, SupplierTerms>;
    '/purchase/orient/goods': Call<{ supplierId: number }, OrientedPayment[]>;
    '/app/purchase/save': Posting<PurchaseHeader & { status: 3; itemVoList: StockLine[] }, null>;
    '/purchase/return/goods/save': Posting<PurchaseHeader & { businessItemList: StockLine[] }, null>;
  }
}
