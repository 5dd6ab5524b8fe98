import type { ReplyOf, RowOf } from '../../../src/core/api/contract';
import { documentsOf } from '../../books';
import { day } from '../../clock';
import { type Context, handlers, matches, page, refuse, reply } from '../../handlers';
import type { Company } from '../../installation';
import { cents, randomFrom, twoDigits } from '../../sample/random';

type Statistic = RowOf<ReplyOf<'/excitation/statistic/month/list'>>;
type Detail = ReplyOf<'/excitation/statistic/detail'>;
type DayItem = NonNullable<Detail['items']>[number];
type DisplayItem = ReplyOf<'/excitation/statistic/terminal/display/items'>[number] & { statisticId: number };

const states = { waiting: 0, audited: 1, settled: 2 };
const displayPlan = 4;

const plans: { id: number; name: string; type: number; terms: Partial<Detail> }[] = [
  { id: 1, name: '全品销售提成', type: 1, terms: {} },
  {
    id: 2,
    name: '溪澄饮品促销提成',
    type: 2,
    terms: {
      ratio: 2,
      excitationPlanSaleList: [
        { saleMoney: 0, maxSaleMoney: 20000, ratio: 1 },
        { saleMoney: 20000, maxSaleMoney: 50000, ratio: 2 },
        { saleMoney: 50000, ratio: 3 },
      ],
    },
  },
  {
    id: 3,
    name: '门店拜访奖励',
    type: 3,
    terms: {
      accessCycleType: 1,
      visitTargetNumber: 10,
      visitMoney: 20,
      orderTargetNumber: 5,
      orderMoney: 15,
      addCustomerMoney: 30,
    },
  },
  { id: 4, name: '堆头陈列奖励', type: displayPlan, terms: {} },
];

const months = 4;

/** yyyy-MM, counted back from this month. */
function monthBack(back: number): string {
  const [year = 0, month = 0] = day(0).split('-').map(Number);
  const count = year * 12 + month - 1 - back;
  return `${Math.floor(count / 12)}-${twoDigits((count % 12) + 1)}`;
}

const sum = (items: readonly { money?: unknown }[]) =>
  cents(items.reduce((total, { money }) => total + Number(money), 0));

/** What a salesman did on each day of the month so far. */
function dayItems({ id, type, statisticMonth = '', workerName }: Statistic): DayItem[] {
  const random = randomFrom(id * 31);
  const days = Array.from({ length: 31 }, (_, index) => `${statisticMonth}-${twoDigits(index + 1)}`);
  return days
    .filter((date) => date <= day(0) && date <= lastDay(statisticMonth))
    .map((statisticDay) => {
      const volume = random.money(1200, 4800);
      const [visitNumber, tradeNumber, developNumber] = [
        random.whole(6, 16),
        random.whole(2, 9),
        random.whole(0, 1),
      ];
      const visits = {
        visitNumber,
        visitReward: visitNumber >= 10 ? 20 : 0,
        tradeNumber,
        tradeReward: tradeNumber >= 5 ? 15 : 0,
        developNumber,
        developReward: developNumber * 30,
      };
      const figures = {
        1: { salesVolume: volume, returnsVolume: random.money(0, 90), money: cents(volume * 0.01) },
        2: { promoteSales: volume, money: cents(volume * 0.02) },
        3: { ...visits, money: visits.visitReward + visits.tradeReward + visits.developReward },
      }[type] ?? { money: 0 };
      return { workerName, statisticDay, ...figures };
    });
}

const lastDay = (month: string) => {
  const [year = 0, number = 0] = month.split('-').map(Number);
  return new Date(Date.UTC(year, number, 0)).toISOString().slice(0, 10);
};

const displayStyles = ['堆头', '端架', '冰柜', '收银台'];

function sampleDisplays(company: Company): DisplayItem[] {
  return statisticsOf(company)
    .filter(({ type }) => type === displayPlan)
    .flatMap(({ id, workerId, workerName, status }) =>
      company.customers
        .filter((customer) => customer.workerId === workerId)
        .slice(0, 6)
        .map((customer, index) => ({
          tdcId: id * 100 + index,
          statisticId: id,
          storeName: customer.name,
          workerName,
          displayStyle: displayStyles[index % displayStyles.length],
          excitationSettlementMoney: 30 + index * 10,
          excitationFinancialStatus: status === states.waiting ? [1, 0, 2][index % 3] : 2,
        })),
    );
}

const displaysOf = (company: Company, statisticId?: number) =>
  company
    .table('displayRewards', () => sampleDisplays(company))
    .filter((one) => one.statisticId === statisticId);

/** This month waits, counted up to yesterday until somebody counts it again. */
function sampleStatistics(company: Company): Statistic[] {
  const salesmen = company.workers.filter(({ jobTitleId }) => jobTitleId === 2);
  return Array.from({ length: months }, (_, back) => back).flatMap((back) =>
    plans.flatMap((plan) =>
      salesmen.map((worker): Statistic => {
        const statistic = {
          id: back * 100 + plan.id * 10 + worker.id,
          workerId: worker.id,
          workerName: worker.name,
          excitationPlanId: plan.id,
          excitationPlanName: plan.name,
          departmentId: worker.salePartmentId,
          departName: company.departments.find(({ id }) => id === worker.salePartmentId)?.name ?? '',
          saleAreaName: '郑州市区',
          type: plan.type,
          status: back === 0 ? states.waiting : back === 1 ? states.audited : states.settled,
          statisticMonth: monthBack(back),
          money: plan.type === displayPlan ? 330 : 0,
        };
        const items = dayItems(statistic);
        return statistic.money ? statistic : { ...statistic, money: sum(back ? items : items.slice(0, -1)) };
      }),
    ),
  );
}

const statisticsOf = (company: Company) => company.table('incentives', () => sampleStatistics(company));

const ofPlan = (company: Company, planId: unknown, workerId: unknown, month: unknown) =>
  statisticsOf(company).find(
    (one) => one.excitationPlanId === planId && one.workerId === workerId && one.statisticMonth === month,
  );

function unsettled(company: Company, statistic: Statistic): ReplyOf<'/excitation/statistic/check'> {
  const { id, type, workerId, statisticMonth = '', excitationPlanName } = statistic;
  const none = { storeName: '', statisticDate: '', planName: '', code: '', createdDate: '' };
  if (type === displayPlan) {
    return displaysOf(company, id)
      .filter(({ excitationFinancialStatus }) => excitationFinancialStatus === 0)
      .map(({ storeName, displayStyle }) => {
        const planName = excitationPlanName;
        return { ...none, storeName, displayStyle, planName, statisticDate: `${statisticMonth}-01` };
      });
  }
  return documentsOf(company, 'salesOrder')
    .filter(
      (order) => Number(order.companyWorkerId) === workerId && order.createdTime.startsWith(statisticMonth),
    )
    .filter(({ status }) => status !== 4)
    .map(({ code, createdTime }) => ({ ...none, code, createdDate: createdTime.slice(0, 10) }));
}

const mayAudit = ({ user }: Context) => ['manager', 'finance'].includes(user.role);
const noRight = () => refuse<never>('您没有审核权限！');

export const incentiveHandlers = handlers({
  '/excitation/statistic/month/list': ({ condition, ...paging }, context) => {
    const { company, user } = context;
    const found = statisticsOf(company).filter(
      ({ workerId, workerName, saleAreaName, excitationPlanName }) =>
        (mayAudit(context) || workerId === user.workerId) &&
        matches(condition, saleAreaName, excitationPlanName, workerName),
    );
    return page(found, paging);
  },
  '/excitation/statistic/check': ({ id, forceApprove }, context) => {
    const found = statisticsOf(context.company).find((one) => one.id === id);
    if (!mayAudit(context)) return noRight();
    if (found?.status !== states.waiting) return refuse('该统计已审核或已结算！');
    const open = forceApprove ? [] : unsettled(context.company, found);
    if (open.length > 0) return refuse('存在未结算的业务！', 11, open);
    found.status = states.audited;
    return reply([]);
  },
  '/excitation/statistic/check/cancel': ([id], context) => {
    const found = statisticsOf(context.company).find((one) => one.id === id);
    if (!mayAudit(context)) return noRight();
    if (found?.status !== states.audited) return refuse('该统计未审核或已结算！');
    found.status = states.waiting;
    return reply(null);
  },
  '/excitation/statistic/detail': ({ planId, workerId, statisticMonth }, { company }) => {
    const found = ofPlan(company, planId, workerId, statisticMonth);
    if (!found) return refuse('没有找到统计数据！');
    return reply({
      ...found,
      ...plans.find(({ id }) => id === planId)?.terms,
      items: dayItems(found).reverse(),
    });
  },
  '/excitation/statistic/recount': ({ planId, workerId, recountMonth }, { company }) => {
    const found = ofPlan(company, planId, workerId, recountMonth);
    if (!found) return refuse('没有找到统计数据！');
    if (found.status === states.audited) return refuse('已审核的统计不能重新统计！');
    found.money =
      found.type === displayPlan
        ? displaysOf(company, found.id).reduce(
            (total, one) => total + Number(one.excitationSettlementMoney),
            0,
          )
        : sum(dayItems(found));
    return reply(null);
  },
  '/excitation/statistic/terminal/display/items': ({ id }, { company }) => reply(displaysOf(company, id)),
  '/excitation/statistic/check/terminal/display': ({ esmId, status, tdcIds }, context) => {
    if (!mayAudit(context)) return noRight();
    const items = displaysOf(context.company, esmId).filter(({ tdcId }) => tdcIds.includes(tdcId));
    if (items.length === 0) return refuse('没有找到陈列奖励！');
    for (const item of items) item.excitationFinancialStatus = status;
    return reply(null);
  },
});
