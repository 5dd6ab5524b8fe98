import type { ReplyOf } from '../../../src/core/api/contract';
import { day, now } from '../../clock';
import { handlers, matches, refuse, reply } from '../../handlers';
import type { Company } from '../../installation';
import { type AgreedDisplay, displaysOf, grouped } from './agreements';

type StoreChecks = ReplyOf<'/display/terminal/check/store/detail'>;
type Picture = NonNullable<NonNullable<StoreChecks['displayItemList']>[number]['pictures']>[number];

/** What became of one display in one month. */
interface MonthlyCheck {
  id: number;
  display: number;
  month: string;
  status: number;
  rejectTimes: number;
  pictures: (Picture & { takenTime?: string })[];
  financialStatus: number;
  excitationFinancialStatus: number;
}

const thisMonth = () => day(0).slice(0, 7);

const tableOf = (company: Company) =>
  company.table<MonthlyCheck>('displayChecks', () => {
    const picture = { id: 1, url: '/banners/1.svg', fileName: '陈列.svg', suffix: 'svg', imgType: 0 };
    const settling = { month: thisMonth(), rejectTimes: 0, financialStatus: 0, excitationFinancialStatus: 0 };
    return [
      { ...settling, id: 1, display: 2, status: 1, pictures: [{ ...picture }] },
      { ...settling, id: 2, display: 3, status: 2, pictures: [{ ...picture, id: 2 }] },
      { ...settling, id: 3, display: 7, status: 3, rejectTimes: 1, pictures: [{ ...picture, id: 3 }] },
    ];
  });

/** A display is checked every month, from the first time that anybody asks. */
function checkOf(company: Company, { id: display }: { id: number }, month = thisMonth()): MonthlyCheck {
  const checks = tableOf(company);
  const known = checks.find((check) => check.display === display && check.month === month);
  if (known) return known;
  const fresh = { status: 0, rejectTimes: 0, pictures: [], financialStatus: 0, excitationFinancialStatus: 0 };
  const check = { id: Math.max(0, ...checks.map(({ id }) => id)) + 1, display, month, ...fresh };
  checks.push(check);
  return check;
}

/** What was photographed of a store's displays from one moment to another. */
export function picturesBetween(company: Company, wanted: number, start: string, end: string) {
  const ids = displaysOf(company).flatMap(({ id, storeId }) => (storeId === wanted ? id : []));
  return tableOf(company)
    .filter(({ display }) => ids.includes(display))
    .flatMap(({ pictures }) => pictures)
    .filter(({ takenTime = '' }) => takenTime >= start && takenTime <= end);
}

/** 0 to be checked, 1 waits for the audit, 2 to be settled, 4 settled, 5 rejected. */
function stateOf(company: Company, displays: AgreedDisplay[], month: string): number {
  const checks = displays.map((display) => ({ display, check: checkOf(company, display, month) }));
  for (const [status, state] of [
    [0, 0],
    [3, 5],
    [1, 1],
  ] as const)
    if (checks.some(({ check }) => check.status === status)) return state;
  const open = checks.some(
    ({ display, check }) =>
      check.excitationFinancialStatus === 0 || (display.displayType === '0' && check.financialStatus === 0),
  );
  return open ? 2 : 4;
}

function shown(company: Company, display: AgreedDisplay, month: string) {
  const { id, displayStyle, displayType, cost, position, brandName, startDate, endDate, waterMark } = display;
  const {
    id: displayCheckerId,
    display: _display,
    month: _month,
    ...check
  } = checkOf(company, display, month);
  return {
    ...{ id, displayStyle, displayType, cost, position, brandName, startDate, endDate, waterMark },
    ...{ ...check, displayCheckerId, excitationMoney: 20 },
  };
}

/** Pays a display once a month: what is under way already is refused. */
function settle(
  company: Company,
  checks: readonly { id: number }[],
  field: 'financialStatus' | 'excitationFinancialStatus',
) {
  const found = checks.map((check) => checkOf(company, check));
  if (found.some((check) => check.status !== 2 || check[field] !== 0))
    return refuse<null>('该陈列已结算或未审核');
  for (const check of found) check[field] = 1;
  return reply(null, '结算成功！');
}

export const displayCheckHandlers = handlers({
  '/display/terminal/check/store/list': (query, { company }) => {
    const month = String(query.displayDate);
    const valid = displaysOf(company).filter(
      ({ status, startDate, endDate }) =>
        status === 2 && startDate.slice(0, 7) <= month && endDate.slice(0, 7) >= month,
    );
    const ofKind = valid.filter(
      ({ displayType }) => !query.displayType || String(query.displayType) === displayType,
    );
    const stores = [...grouped(ofKind, ({ storeId }) => storeId)].flatMap(([storeId, displays]) => {
      const store = company.customers.find(({ id }) => id === storeId);
      if (!store || !matches(query.condition, store.name, store.contactor, store.address)) return [];
      const { name, contactor, phone, address, img, workerId } = store;
      return {
        ...{ id: storeId, storeName: name, contactor, phone, address, img },
        location: displays[0]?.location,
        status: stateOf(company, displays, month),
        styleGroupList: displays.map(({ displayStyle }) => ({ displayStyle })),
        workerName: company.workers.find(({ id }) => id === workerId)?.name ?? '',
        ids: displays.map(({ id }) => id).join(','),
      };
    });
    return reply(stores.filter(({ status }) => !query.status || String(query.status) === String(status)));
  },
  '/display/terminal/check/store/detail': (query, { company }) => {
    const { ids, displayDate } = Array.isArray(query) ? { ids: query, displayDate: thisMonth() } : query;
    const displays = displaysOf(company).filter(({ id }) => ids.map(Number).includes(id));
    const [first] = displays;
    if (!first) return refuse('陈列不存在或已删除');
    return reply({
      storeId: first.storeId,
      storeName: company.customers.find(({ id }) => id === first.storeId)?.name ?? '',
      workerId: first.workerId,
      workerName: company.workers.find(({ id }) => id === first.workerId)?.name ?? '',
      displayItemList: displays.map((display) => shown(company, display, displayDate)),
    });
  },
  '/display/terminal/picture/upload': ({ displayId, uploadImg }, { company }) => {
    const check = checkOf(company, { id: displayId });
    for (const photo of [uploadImg].flat())
      check.pictures.push({ imgType: 0, ...photo, id: Date.now(), takenTime: now() });
    check.status = 1;
    return reply(null);
  },
  '/display/terminal/picture/del': ({ pictureId, displayId }, { company }) => {
    const check = checkOf(company, { id: displayId });
    check.pictures = check.pictures.filter(({ id }) => id !== pictureId);
    if (check.pictures.length === 0) check.status = 0;
    return reply(null);
  },
  '/display/terminal/watermark/set': ({ id: wanted, watermark }, { company }) => {
    const display = displaysOf(company).find(({ id }) => id === wanted);
    if (!display) return refuse('陈列不存在或已删除');
    display.waterMark = watermark;
    return reply(null);
  },
  '/display/terminal/audit': ({ ids, status }, { company }) => {
    const checks = tableOf(company).filter(({ id }) => ids.map(Number).includes(id));
    if (checks.some((check) => check.status !== 1)) return refuse('该陈列已审核，请刷新');
    for (const check of checks) {
      check.status = status;
      if (status === 3) check.rejectTimes += 1;
    }
    return reply(null, '审核成功！');
  },
  '/display/terminal/settle/customer': ({ checks }, { company }) =>
    settle(company, checks, 'financialStatus'),
  '/display/terminal/settle/worker': ({ checks }, { company }) =>
    settle(company, checks, 'excitationFinancialStatus'),
});
