import type { Call, PageResult, Paging, Posting } from '@/core/api';
import type { FilterValue } from '@/core/pickers';
import type {
  AgreementGroup,
  AgreementStore,
  agreementBody,
  DisplayPhoto,
  StoredDisplay,
} from './rules/agreements/agreement';
import type { CheckStore, StoreChecks } from './rules/checks/check';
import type { salesmanSettlementBody, storeSettlementBody } from './rules/checks/settlement';
import type { FiledPhoto, PhotoRecord } from './rules/photos/photoRecord';

/** A store that displays and expenses can be named for. */
export interface DisplaySalesroom {
  id: number;
  infoId?: number;
  name: string;
  address?: string;
  area?: number;
}

declare module '@/core/api' {
  interface ServiceContract {
    '/display/apply/distributor/salesroom/list': Call<{ condition: string | null }, DisplaySalesroom[]>;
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
      PageResult<AgreementGroup>
    >;
    '/display/terminal/store/select/list': Call<Paging & { kw: string }, PageResult<AgreementStore>>;
    '/display/terminal/audit/detail': Call<{ ids: string[] }, StoredDisplay[]>;
    '/display/terminal/save': Posting<ReturnType<typeof agreementBody>, null>;
    '/display/terminal/del': Call<{ ids: (string | number)[] }, null>;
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
      CheckStore[]
    >;
    /** The displays alone stand for all months. */
    '/display/terminal/check/store/detail': Call<
      { displayDate: string; ids: string[] } | string[],
      StoreChecks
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
    '/display/capturing/save': Posting<PhotoRecord & { address: string; location: string }, null>;
  }
}
