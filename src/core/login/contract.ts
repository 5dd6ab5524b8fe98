import type { Call } from '../api/contract';
import type { BusinessConfig, LoginRecord, PrintConfig, SalesDepartment, StockPriceType } from './types';

interface OperationPermissionQuery {
  module: string;
  moduleObject: string;
  operations: string[];
}

interface UnreadAnnouncements {
  supplierId: number;
  num?: number;
}

declare module '@/core/api' {
  interface ServiceContract {
    '/portal/login/with/token': Call<{ loginToken: string }, LoginRecord>;
    '/common/company/conf/one': Call<undefined, BusinessConfig>;
    /** The body is the business type itself: 3 for sales. */
    '/print/business/one': Call<number, PrintConfig>;
    '/common/sale/partment/list': Call<{ condition?: null }, SalesDepartment[]>;
    '/permission/permission/permission/query': Call<OperationPermissionQuery, { canOperations?: string[] }>;
    '/business/circle/supplier/announcement/unread/list': Call<
      Record<string, never>,
      null,
      { list?: UnreadAnnouncements[] }
    >;
    '/role/stock/price/type/user/list': Call<undefined, StockPriceType[]>;
  }
}
