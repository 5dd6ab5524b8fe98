import './contract';

export {
  busiConfigs,
  companyHas,
  getOfflineBusiConfigs,
  getPrintConfigs,
  getSalesDeparts,
  getUserStockPrices,
  initBasicConfigs,
  initSaleDepartConfigs,
  initUserStockPrices,
  loadCompanySettings,
  settingsKnown,
  ticketHeadsKnown,
  useCompanySettings,
  useNewSettings,
} from './companySettings';
export type { BusinessConfig, PrintConfig, SalesDepartment, StockPriceType } from './types';
