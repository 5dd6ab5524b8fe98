import type { Call } from '../api/contract';
import type { BusinessConfig, PrintConfig, SalesDepartment, StockPriceType } from './types';

declare module '@/core/api' {
  interface ServiceContract {
    '/common/company/conf/one': Call<undefined, BusinessConfig>;
    /** The body is the business type itself: 3 for sales. */
    '/print/business/one': Call<number, PrintConfig>;
    '/common/sale/partment/list': Call<{ condition?: null }, SalesDepartment[]>;
    '/role/stock/price/type/user/list': Call<undefined, StockPriceType[]>;
  }
}
