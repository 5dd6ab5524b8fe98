import { useEffect, useRef } from 'react';
import { answerWithin } from '../answerWithin';
import { apiRequestAsync } from '../api/apiRequest';
import type { ApiResult } from '../api/contract';
import { unlessBusy, untilReached } from '../api/untilReached';
import { businessConfigStorageName } from '../constants';
import { toJson } from '../json';
import { useLogin } from '../login/hooks';
import { getLoginState, watchActions } from '../login/loginStore';
import { inBackground, ofOneUser, readJson, storage } from '../storage';
import { createStore } from '../ui/store';
import { useLatest } from '../useLatest';
import type { BusinessConfig, CompanySwitch, PrintConfig, SalesDepartment, StockPriceType } from './types';

const salesBusiness = 3;

interface Settings {
  /** Undefined until it is known, null when the service knows none for the company. */
  company?: BusinessConfig | null;
  salesPrint?: PrintConfig;
  departments?: readonly SalesDepartment[];
  stockPrices: readonly StockPriceType[];
}

const unknown: Settings = { stockPrices: [] };

/** What screens read of the company and the user's rights without asking. */
const settings = createStore(unknown);

/** Screens in which nothing has changed are not drawn again. */
function keep(news: Partial<Settings>): void {
  const known = settings.get();
  const next = { ...known, ...news };
  if (toJson(next) !== toJson(known)) settings.set(next);
}

/** The newest question under each name; nothing is asked again for an older one. */
const asked = new Map<keyof Settings, symbol>();

ofOneUser(() => {
  asked.clear();
  settings.set(unknown);
});

// Asked with nobody signed in, the service would have the user sign in again.
watchActions(({ type }) => {
  if (type === 'logout') asked.clear();
});

/** Nobody is kept out of the client for longer: his screens follow what comes later. */
const patienceMs = 4000;

/** Ends with the first try, or when that takes too long. What was lost or is late comes behind the screens. */
function ask<Item>(
  name: keyof Settings,
  call: () => Promise<ApiResult<Item>>,
  take: (item: Item | undefined) => void,
): Promise<void> {
  const own = Symbol();
  asked.set(name, own);
  const wanted = () => asked.get(name) === own;
  const tried = new Promise<void>((end) => {
    const answered = untilReached(
      () => unlessBusy(call()),
      wanted,
      () => end(),
    ).then(({ code, item }) => {
      // Whoever asks again, out of impatience, must not wait longer for it.
      const awaited = settings.get()[name] === undefined;
      if (code === 0 && (awaited || wanted())) take(item);
      end();
    });
    inBackground(answered);
  });
  return answerWithin(patienceMs, tried, undefined);
}

const initSalePrintConfigs = () =>
  ask(
    'salesPrint',
    () => apiRequestAsync('/print/business/one', salesBusiness),
    (salesPrint = {}) => keep({ salesPrint }),
  );

/** Loads the company's configuration, and behind it, without waiting, the print configuration of sales. */
export async function initBasicConfigs(): Promise<void> {
  await ask(
    'company',
    () => apiRequestAsync('/common/company/conf/one'),
    (item) => {
      const company = item ?? null;
      keep({ company });
      inBackground(storage.set(businessConfigStorageName, JSON.stringify(company)));
    },
  );
  inBackground(initSalePrintConfigs());
}

export const initSaleDepartConfigs = () =>
  ask(
    'departments',
    () => apiRequestAsync('/common/sale/partment/list', {}),
    (departments = []) => keep({ departments }),
  );

export const initUserStockPrices = () =>
  ask(
    'stockPrices',
    () => apiRequestAsync('/role/stock/price/type/user/list'),
    (stockPrices = []) => keep({ stockPrices }),
  );

/** All that screens read synchronously after a sign-in into a company. */
export async function loadCompanySettings(): Promise<void> {
  await Promise.all([initBasicConfigs(), initSaleDepartConfigs(), initUserStockPrices()]);
}

/** Null when the service knows no configuration for the company. */
export function busiConfigs(): BusinessConfig | null {
  const { company = {} } = settings.get();
  return company && { ...company };
}

export function companyHas(name: CompanySwitch): boolean {
  return settings.get().company?.[name] === 1;
}

export async function getOfflineBusiConfigs(): Promise<BusinessConfig> {
  return (await readJson<BusinessConfig>(businessConfigStorageName)) ?? {};
}

/** After a start without a network; what the service said meanwhile holds. */
export async function restoreBusinessConfig(): Promise<void> {
  const company = await readJson<BusinessConfig | null>(businessConfigStorageName);
  if (settings.get().company === undefined) keep({ company });
}

/** Ends as soon as it is known what heads the company's tickets, or when that takes too long. */
export function ticketHeadsKnown(): Promise<void> {
  const known = settings.until(
    ({ company, departments, salesPrint }) => company !== undefined && !!departments && !!salesPrint,
  );
  return answerWithin(patienceMs, known, undefined);
}

export function getPrintConfigs(businessType: number): PrintConfig {
  return businessType === salesBusiness ? { ...settings.get().salesPrint } : {};
}

export function getSalesDeparts(): SalesDepartment[] {
  return [...(settings.get().departments ?? [])];
}

export function getUserStockPrices(): StockPriceType[] {
  return [...settings.get().stockPrices];
}

/**
 * False while the settings of the user's company are not known: every switch counts as off then, and a document would be
 * written and paid as in another company.
 */
export const settingsKnown = () =>
  settings.get().company !== undefined || !getLoginState().offlineLogin.companyId;

/** Draws the component again when the settings change. Returns whether they are known. */
export function useCompanySettings(): boolean {
  settings.use();
  return useLogin(settingsKnown);
}

/** Runs when the company's settings have changed since the component was drawn first. */
export function useNewSettings(run: () => void): void {
  const now = settings.use().company;
  const followed = useRef(now);
  const latest = useLatest(run);
  useEffect(() => {
    if (followed.current !== now) latest.current();
    followed.current = now;
  }, [now]);
}
