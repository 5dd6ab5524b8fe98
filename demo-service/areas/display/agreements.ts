import type { BodyOf, ReplyOf } from '../../../src/core/api/contract';
import { day, now } from '../../clock';
import { handlers, matches, page, refuse, reply } from '../../handlers';
import type { Company } from '../../installation';

type Detail = ReplyOf<'/display/terminal/audit/detail'>[number];
type Saved = BodyOf<'/display/terminal/save'>;

/** One agreed display. Those that were saved together are one group of the list. */
export interface AgreedDisplay extends Detail {
  group: number;
  storeId: number;
  workerId: number;
  businessArea: number;
  location: string;
  status: number;
}

const styles = ['堆头', '端架', '货架陈列', '冰柜', '收银台'];

const storeOf = (company: Company, id: number) => company.customers.find((customer) => customer.id === id);
const workerName = (company: Company, id: number) => company.workers.find((one) => one.id === id)?.name ?? '';

/** Store, kind (1 costs nothing), place, yuan a month, state, from and to in days. */
const samples: [number, '0' | '1', string, number, number, number, number][] = [
  [8, '0', '入口左侧', 300, 2, -40, 80],
  [8, '1', '冷饮区', 0, 2, -40, 300],
  [8, '0', '收银台旁', 120, 2, -20, 60],
  [1, '0', '主通道', 260, 2, -15, 90],
  [2, '0', '主通道', 200, 1, 0, 60],
  [3, '1', '货架第二层', 0, 2, -30, 200],
  [5, '0', '入口右侧', 350, 2, -60, 40],
  [6, '0', '二楼电梯口', 180, 3, -50, 20],
];

export const displaysOf = (company: Company) =>
  company.table<AgreedDisplay>('agreedDisplays', () =>
    samples.map(([storeId, displayType, position, cost, status, from, to], index) => {
      const store = storeOf(company, storeId);
      const brand = company.brands[index % company.brands.length];
      return {
        id: index + 1,
        group: storeId * 10 + Number(displayType),
        ...{ storeId, displayType, position, cost, status },
        displayStyle: styles[index % styles.length],
        startDate: day(from),
        endDate: day(to),
        brandId: brand?.id,
        brandName: brand?.name ?? '',
        waterMark: '溪禾陈列',
        pictures: [],
        contactor: store?.contactor,
        phone: store?.phone,
        replierName: status === 1 ? '' : '陈立国',
        replyTime: status === 1 ? '' : now(),
        workerId: store?.workerId ?? 2,
        businessArea: 60 + storeId * 15.5,
        // One store has never been put on the map.
        location: storeId === 3 ? '' : (store?.location ?? ''),
      };
    }),
  );

export function grouped<Row>(rows: readonly Row[], keyOf: (row: Row) => number): Map<number, Row[]> {
  const groups = new Map<number, Row[]>();
  for (const row of rows) groups.set(keyOf(row), [...(groups.get(keyOf(row)) ?? []), row]);
  return groups;
}

const joined = (texts: (string | undefined)[]) => [...new Set(texts)].join(',');

function groupOf(company: Company, displays: AgreedDisplay[]) {
  const [first] = displays;
  const store = storeOf(company, first?.storeId ?? 0);
  return {
    id: first?.group ?? 0,
    ids: displays.map(({ id }) => id).join(','),
    storeId: first?.storeId,
    storeName: store?.name ?? '',
    contactor: store?.contactor,
    phone: store?.phone,
    address: store?.address,
    location: first?.location,
    businessArea: first?.businessArea,
    workerId: first?.workerId,
    workerName: workerName(company, first?.workerId ?? 0),
    displayType: first?.displayType,
    displayStyle: joined(displays.map(({ displayStyle }) => displayStyle)),
    brandName: joined(displays.map(({ brandName }) => brandName)),
    costMoney: displays.reduce((sum, { cost = 0 }) => sum + Number(cost), 0),
    number: displays.length,
    status: first?.status,
    startDate: first?.startDate ?? '',
    endDate: first?.endDate ?? '',
  };
}

const wantedOf = (company: Company, ids: readonly (string | number)[]) =>
  displaysOf(company).filter(({ id }) => ids.map(Number).includes(id));

function save(company: Company, sent: Saved) {
  const displays = displaysOf(company);
  const nextId = Math.max(0, ...displays.map(({ id }) => id)) + 1;
  const stored = displays.find(({ id }) => sent.displayList.some((row) => row.id === id));
  sent.displayList.forEach(({ id, pictureCheck, ...row }, index) => {
    const old = displays.find((display) => display.id === id);
    const fields = {
      ...row,
      cost: Number(row.cost) || 0,
      startDate: row.startDate ?? '',
      endDate: row.endDate ?? '',
      brandName: row.brandName ?? '',
    };
    if (old) {
      Object.assign(old, fields, { waterMark: old.waterMark });
      return;
    }
    displays.unshift({
      ...fields,
      id: nextId + index,
      group: stored?.group ?? nextId * 1000,
      storeId: Number(sent.storeId),
      workerId: sent.workerId ?? 0,
      businessArea: sent.businessArea ?? 0,
      location: sent.location ?? '',
      contactor: sent.contactor,
      phone: sent.phone,
      pictures: (pictureCheck?.uploadImg ?? []).map((photo, place) => ({
        ...photo,
        id: nextId * 1000 + index * 10 + place,
      })),
      status: stored?.status ?? 1,
      replierName: '',
      replyTime: '',
    });
  });
}

export const agreementHandlers = handlers({
  '/common/display/type/list': () => reply(styles.map((name) => ({ name }))),
  '/display/terminal/store/select/list': ({ kw, ...paging }, { company }) =>
    page(
      company.customers
        .filter(({ name, pinyin, pyjc }) => matches(kw, name, pinyin, pyjc))
        .map(({ id, name, contactor, phone, address, location, workerId }) => ({
          ...{ storeId: id, storeName: name, contactor, phone, address, location, workerId },
          workerName: workerName(company, workerId),
          businessArea: 60 + id * 15.5,
        })),
      paging,
    ),
  '/display/terminal/list': (query, { company }) => {
    const { displayType, workerId, displayStyle, brandId, status, monthStart, monthEnd, condition } = query;
    const is = (wanted: string | number | undefined, value: string | number | undefined) =>
      !wanted || String(wanted) === String(value);
    const found = displaysOf(company).filter((display) => {
      const store = storeOf(company, display.storeId);
      return (
        is(displayType, display.displayType) &&
        is(workerId, display.workerId) &&
        is(displayStyle, display.displayStyle) &&
        is(brandId, display.brandId) &&
        is(status, display.status) &&
        (!monthStart || display.endDate >= String(monthStart)) &&
        (!monthEnd || display.startDate <= String(monthEnd)) &&
        matches(condition, store?.name, store?.contactor, store?.address)
      );
    });
    const groups = grouped(found, ({ group }) => group);
    return page(
      [...groups.values()].map((displays) => groupOf(company, displays)),
      query,
    );
  },
  '/display/terminal/audit/detail': ({ ids }, { company }) => reply(wantedOf(company, ids)),
  '/display/terminal/save': (sent, { company }) => {
    if (!sent.storeId) return refuse('请选择门店');
    save(company, sent);
    return reply(null);
  },
  '/display/terminal/del': ({ ids }, { company }) => {
    const gone = new Set(wantedOf(company, ids));
    const displays = displaysOf(company);
    displays.splice(0, displays.length, ...displays.filter((display) => !gone.has(display)));
    return reply(null, '删除成功！');
  },
  '/display/terminal/confirm': ({ ids, status }, { company, user }) => {
    const displays = wantedOf(company, ids);
    if (displays.some((display) => display.status !== 1)) return refuse('终端陈列已确认，请刷新');
    for (const display of displays)
      Object.assign(display, { status, replierName: user.realname, replyTime: now() });
    return reply(null, '操作成功！');
  },
});
