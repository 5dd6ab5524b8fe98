import type { Call, PageResult, Paging, Posting } from '@/core/api';
import type { AnnouncementText, SupplierAnnouncement } from './rules/announcement';
import type {
  CircleSupplierContact,
  DirectedBalanceRow,
  DirectedDetail,
  DirectedGoodsActivity,
  MonthlyReconciliation,
  ReconciliationFundDetail,
  ReconciliationFundSummary,
} from './rules/reconciliation';
import type {
  CircleSupplier,
  SupplierCandidate,
  SupplierExpense,
  SupplierSalesTarget,
} from './rules/supplier';

type Month = { supplierId: number | null; month: string | null };
type DirectedQuery = Paging & {
  supplierCompanyId?: number;
  customerOrientPaymentId: number;
  reconMonth?: string;
};

declare module '@/core/api' {
  interface ServiceContract {
    '/business/circle/supplier/list': Call<Paging & { condition: string }, PageResult<CircleSupplier>>;
    '/business/circle/supplier/query/company/for/supplier': Call<{ keyword: string }, SupplierCandidate[]>;
    '/business/circle/supplier/add': Posting<{ id: number }, null>;
    '/business/circle/supplier/announcement/list': Call<
      Paging & { supplierId: number | null; title?: string; readStatus?: number | null },
      PageResult<SupplierAnnouncement>
    >;
    '/business/circle/supplier/announcement/detail': Call<{ id: number }, AnnouncementText>;

    '/business/circle/sale/target/list': Call<
      Paging & { yearValue: number | null; type: null; supplierCompanyId: number | null },
      PageResult<SupplierSalesTarget>
    >;
    /** Tells which targets are confirmed now. */
    '/business/circle/sale/target/confirm': Call<{ id: number }, number[]>;
    '/business/circle/expenditure/cost/list': Call<
      Paging & {
        startDate: null;
        endDate: null;
        departmentId: null;
        status: null;
        type: number | null;
        activityName: string;
        supplierId: number | null;
      },
      PageResult<SupplierExpense>
    >;

    '/business/circle/supplier/one': Call<{ supplierCompanyId?: number }, CircleSupplierContact>;
    '/business/circle/reconciliation/list': Call<
      Paging & Month & { status: null },
      PageResult<MonthlyReconciliation>
    >;
    '/business/circle/reconciliation/fund/list': Call<Month, ReconciliationFundSummary>;
    '/business/circle/reconciliation/balance/list': Call<Month, DirectedBalanceRow[]>;
    '/business/circle/reconciliation/remindgoods/list': Call<Month, DirectedGoodsActivity[]>;
    '/business/circle/reconciliation/fund/detail': Call<
      {
        busiType: null;
        startDate: string | null;
        endDate: string | null;
        supplierCompanyId?: number;
        reconMonth?: string;
      },
      ReconciliationFundDetail[]
    >;
    '/business/circle/reconciliation/balance/detail': Call<DirectedQuery, PageResult<DirectedDetail>>;
    '/business/circle/reconciliation/goods/detail': Call<
      DirectedQuery & { goodsId: number },
      PageResult<DirectedDetail>
    >;
    /** `approveType` 1: the figures agree, 0: they don't, for the reason given. */
    '/business/circle/reconciliation/confirm': Call<
      { approveType: 0 | 1; reason: string | null; reconMonth?: string; supplierCompanyId?: number },
      null
    >;
  }
}
