import { apiRequestAsync } from '../api/apiRequest';
import { businessConfigStorageName } from '../constants';
import { inBackground, ofOneUser, readJson, storage } from '../storage';
import type { BusinessConfig, CompanySwitch, PrintConfig, SalesDepartment, StockPriceType } from './types';

const salesBusiness = 3;

let businessConfig: BusinessConfig | null = {};
const printConfigs = new Map<number, PrintConfig>();
let salesDepartments: SalesDepartment[] = [];
let stockPriceTypes: StockPriceType[] = [];

/** Another one with each user: what was asked for the last one and comes late is dropped. */
let user = Symbol();

ofOneUser(() => {
  user = Symbol();
  businessConfig = {};
  printConfigs.clear();
  salesDepartments = [];
  stockPriceTypes = [];
});

async function initSalePrintConfigs(): Promise<void> {
  const asking = user;
  const { code, item } = await apiRequestAsync('/print/business/one', salesBusiness);
  if (code === 0 && asking === user) printConfigs.set(salesBusiness, item ?? {});
}

/** Loads the company's configuration, and behind it, without waiting, the print configuration of sales. */
export async function initBasicConfigs(): Promise<void> {
  const asking = user;
  const { code, item } = await apiRequestAsync('/common/company/conf/one');
  if (code === 0 && asking === user) {
    businessConfig = item ?? null;
    inBackground(storage.set(businessConfigStorageName, JSON.stringify(businessConfig)));
  }
  inBackground(initSalePrintConfigs());
}

export async function initSaleDepartConfigs(): Promise<void> {
  const asking = user;
  const { code, item } = await apiRequestAsync('/common/sale/partment/list', {});
  if (code === 0 && asking === user) salesDepartments = item ?? [];
}

export async function initUserStockPrices(): Promise<void> {
  const asking = user;
  const { code, item } = await apiRequestAsync('/role/stock/price/type/user/list');
  if (code === 0 && asking === user) stockPriceTypes = item ?? [];
}

/** All that screens read synchronously after a sign-in into a company. */
export async function loadSignInCaches(): Promise<void> {
  await initBasicConfigs();
  await initSaleDepartConfigs();
  await initUserStockPrices();
}

/** Null when the service knows no configuration for the company. */
export function busiConfigs(): BusinessConfig | null {
  return businessConfig && { ...businessConfig };
}

export function companyHas(name: CompanySwitch): boolean {
  return businessConfig?.[name] === 1;
}

export async function getOfflineBusiConfigs(): Promise<BusinessConfig> {
  return (await readJson<BusinessConfig>(businessConfigStorageName)) ?? {};
}

/** After a start without a network; what the service said meanwhile holds. */
export async function restoreBusinessConfig(): Promise<void> {
  const stored = await getOfflineBusiConfigs();
  businessConfig = { ...stored, ...businessConfig };
}

export function getPrintConfigs(businessType: number): PrintConfig {
  return { ...printConfigs.get(businessType) };
}

export function getSalesDeparts(): SalesDepartment[] {
  return [...salesDepartments];
}

export function getUserStockPrices(): StockPriceType[] {
  return [...stockPriceTypes];
}
