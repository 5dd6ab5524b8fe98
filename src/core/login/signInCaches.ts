import { apiRequestAsync } from '../api/apiRequest';
import type { ApiResult } from '../api/contract';
import { untilReached } from '../api/untilReached';
import { businessConfigStorageName } from '../constants';
import { inBackground, ofOneUser, readJson, storage } from '../storage';
import { watchActions } from './loginStore';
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

// Asked with nobody signed in, the service would have the user sign in again.
watchActions(({ type }) => {
  if (type === 'logout') user = Symbol();
});

/** Ends with the first try. When its answer is lost, the next ones go on behind the screens. */
function ask<Item>(
  call: () => Promise<ApiResult<Item>>,
  keep: (item: Item | undefined) => void,
): Promise<void> {
  const asking = user;
  const wanted = () => asking === user;
  return new Promise((tried) => {
    const answered = untilReached(call, wanted, () => tried()).then(({ code, item }) => {
      if (code === 0 && wanted()) keep(item);
      tried();
    });
    inBackground(answered);
  });
}

const initSalePrintConfigs = () =>
  ask(
    () => apiRequestAsync('/print/business/one', salesBusiness),
    (item) => printConfigs.set(salesBusiness, item ?? {}),
  );

/** Loads the company's configuration, and behind it, without waiting, the print configuration of sales. */
export async function initBasicConfigs(): Promise<void> {
  await ask(
    () => apiRequestAsync('/common/company/conf/one'),
    (item) => {
      businessConfig = item ?? null;
      inBackground(storage.set(businessConfigStorageName, JSON.stringify(businessConfig)));
    },
  );
  inBackground(initSalePrintConfigs());
}

export const initSaleDepartConfigs = () =>
  ask(
    () => apiRequestAsync('/common/sale/partment/list', {}),
    (item = []) => {
      salesDepartments = item;
    },
  );

export const initUserStockPrices = () =>
  ask(
    () => apiRequestAsync('/role/stock/price/type/user/list'),
    (item = []) => {
      stockPriceTypes = item;
    },
  );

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
