import type { Call, PageResult, Paging, Posting } from '@/core/api';
import type { NumberLike } from '@/core/numbers';
import type { FilterValue } from '@/core/pickers';
import type {
  AgreementStore,
  agreementBody,
  DisplayPhoto,
  StoredDisplay,
  TerminalDisplayGroup,
} from './rules/agreements/agreement';
import type { TerminalDisplayCheckStore, TerminalDisplayCheckStoreDetail } from './rules/checks/check';
import type { salesmanSettlementBody, storeSettlementBody } from './rules/checks/settlement';
import type {
  DisplayStore,
  DistributorDisplayApplication,
  DistributorInspection,
  DistributorRow,
  DistributorSummary,
} from './rules/distributor/application';
import type { bookingBody } from './rules/distributor/booking';
import type { distributorBody } from './rules/distributor/entry';
import type { FiledPhoto, PhotoRecord, withPhoto } from './rules/photos/photoRecord';
import type { DisplayActivity, DisplaySalesroom } from './rules/programme';
import type { RetailDisplayApplication, RetailInspection, RetailRow } from './rules/retail/application';
import type { retailBody } from './rules/retail/entry';
import type { settlementBody } from './rules/retail/settlement';

/** What every report of a photographed display says. */
interface InspectionReport {
  code: string;
  /** A position text, and where that is. */
  location: string | null;
  address: string | null;
  displayTypeId?: number;
  picture1Id?: number;
  pictureUrl: string;
}

export interface DistributorReport extends InspectionReport {
  displayApplyId: number;
  customerId?: number;
  displaySalesmanId?: number;
  displayStyleId?: number;
  displayTypeName?: string;
  checkIndex: number;
}

export interface RetailReport extends InspectionReport {
  retailApplyId: number;
  retailDisplayStyleId?: number;
  checkMonth: string;
}

/** 1 passes, 2 rejects. */
type Verdict = 1 | 2;

declare module '@/core/api' {
  interface ServiceContract {
    /** Of distributors (1) or stores (2). */
    '/display/name/list': Call<
      { customerType: 1 | 2; displayName: null },
      { displayId: number; displayName: string }[]
    >;
    '/display/info': Call<{ id: number }, DisplayActivity>;

    '/display/apply/distributor/salesroom/list': Call<{ condition: string | null }, DisplaySalesroom[]>;
    '/display/apply/distributor/list': Call<
      Paging & {
        condition: string | null;
        brandId: null;
        departId: null;
        status: null;
        startTime: null;
        endTime: null;
      },
      PageResult<DistributorRow>
    >;
    /** The body is the application's id. */
    '/display/apply/distributor/add/view/info': Call<number, DistributorDisplayApplication>;
    '/display/apply/distributor/save': Posting<ReturnType<typeof distributorBody>, null>;
    '/customer/cost/info': Call<{ customerId: number; month: string }, { targetMoney?: NumberLike }>;
    '/display/apply/distributor/reply': Call<{ id: number; ok: Verdict }, null>;
    '/display/apply/distributor/detail': Call<{ id: number }, DistributorSummary>;
    '/display/apply/distributor/display/detail': Call<
      { displayApplyId: number; displaySalesmanId?: number },
      DisplayStore[]
    >;
    '/display/apply/distributor/inspect/detail': Call<
      Paging & {
        displayApplyId: number;
        displayId?: number;
        displaySalesmanId?: number;
        /** Of all rounds while it is empty. */
        checkIndex: number | '';
        keyword?: string | null;
      },
      PageResult<DistributorInspection>
    >;
    '/display/apply/distributor/inspect': Call<DistributorReport, null>;
    '/display/apply/distributor/audit/save': Call<
      { displayApplyId: number; ok: Verdict; ids: number[]; auditNote: string },
      null
    >;
    '/display/apply/distributor/cost/book': Posting<ReturnType<typeof bookingBody>, null>;

    '/display/apply/retail/list': Call<
      Paging & { condition: string | null; customerId: number | '' },
      PageResult<RetailRow>
    >;
    '/display/apply/retail/detail': Call<{ id: number }, RetailDisplayApplication>;
    '/display/apply/retail/save': Posting<ReturnType<typeof retailBody>, null>;
    '/display/apply/retail/reply': Call<{ id: number; ok: 1 }, null>;
    '/display/apply/retail/inspect/list': Call<{ id: number; checkMonth?: string }, RetailInspection[]>;
    '/display/apply/retail/inspect': Call<RetailReport, null>;
    '/display/apply/retail/audit': Call<{ displayApplyId: number; id: number; ok: Verdict }, null>;
    '/display/apply/retail/settlement': Posting<ReturnType<typeof settlementBody>, null>;
  }
}

/** Agreements with stores, their monthly checks, and photos that salesmen file. */
declare module '@/core/api' {
  interface ServiceContract {
    '/common/display/type/list': Call<Record<string, never>, { name: string }[]>;
    '/display/terminal/list': Call<
      Paging & {
        displayType?: FilterValue;
        workerId?: FilterValue;
        displayStyle?: FilterValue;
        brandId?: FilterValue;
        status?: FilterValue;
        monthStart?: FilterValue;
        monthEnd?: FilterValue;
        condition: string | null;
        departIds?: FilterValue[];
      },
      PageResult<TerminalDisplayGroup>
    >;
    '/display/terminal/store/select/list': Call<Paging & { kw: string }, PageResult<AgreementStore>>;
    '/display/terminal/audit/detail': Call<{ ids: readonly (string | number)[] }, StoredDisplay[]>;
    '/display/terminal/save': Posting<ReturnType<typeof agreementBody>, null>;
    '/display/terminal/del': Call<{ ids: readonly (string | number)[] }, null>;
    /** 2 valid, 3 invalid. */
    '/display/terminal/confirm': Call<{ ids: string[]; status: 2 | 3 }, null>;

    '/display/terminal/check/store/list': Call<
      Paging & {
        brandId: null;
        checkerId: null;
        condition: string | null;
        /** yyyy-MM */
        displayDate?: FilterValue;
        displayStyle: null;
        displayType?: FilterValue;
        status?: FilterValue;
        location: null;
        workerId: null;
      },
      TerminalDisplayCheckStore[]
    >;
    /** The displays alone stand for all months. */
    '/display/terminal/check/store/detail': Call<
      { displayDate: string; ids: string[] } | string[],
      TerminalDisplayCheckStoreDetail
    >;
    '/display/terminal/picture/upload': Call<
      { address: string; location: string; displayId: number; uploadImg: DisplayPhoto | DisplayPhoto[] },
      null
    >;
    '/display/terminal/picture/del': Call<{ pictureId?: number; displayId: number }, null>;
    '/display/terminal/watermark/set': Call<{ id: number; watermark: string }, null>;
    /** 2 passes, 3 rejects. */
    '/display/terminal/audit': Call<
      { note: string; ids: (string | number | undefined)[]; status: 2 | 3 },
      null
    >;
    '/display/terminal/settle/customer': Posting<ReturnType<typeof storeSettlementBody>, null>;
    '/display/terminal/settle/worker': Posting<ReturnType<typeof salesmanSettlementBody>, null>;

    '/sale/target/worker/list/1': Call<Record<string, never>, { id: number; name: string }[]>;
    '/app/display/capturing/list': Call<
      {
        month: FilterValue;
        workerId?: FilterValue;
        brandId: FilterValue;
        supplierId: FilterValue;
        currentPage: string;
        pageSize: string;
      },
      PageResult<FiledPhoto>
    >;
    '/app/display/capturing/del': Call<{ id: number }, null>;
    '/display/capturing/save': Posting<
      PhotoRecord & ReturnType<typeof withPhoto> & { address: string; location: string },
      null
    >;
  }
}
