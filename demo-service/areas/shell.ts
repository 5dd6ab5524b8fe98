import type { ReplyOf, RowOf } from '../../src/core/api/contract';
import { type KindName, searchDocuments } from '../books';
import { day } from '../clock';
import { handlers, openHandlers, page, reply } from '../handlers';
import type { Company } from '../installation';
import { menusOf } from '../sample/menus';
import type { SampleRole } from '../sample/people';
import { randomFrom } from '../sample/random';
import { owedInAll, unvisited } from './reports/debts';

type Headline = RowOf<ReplyOf<'/app/portal/home/notice/list'>>;

const headlines = (...titles: string[]): Headline[] =>
  titles.map((title, index) => ({ id: index + 1, title, startDate: day(-index * 2) }));

/** The portal's notices, shared by the home tab and the lists behind it. */
export const notices = (company: Company) =>
  company.table('notices', () =>
    headlines(
      '节假日期间仓库配送安排',
      '关于新版销售开单的使用说明',
      '系统将于本周日凌晨维护',
      '客服热线工作时间调整',
    ),
  );

export const news = (company: Company) =>
  company.table('news', () =>
    headlines(
      '便利店夏季饮品陈列的五个要点',
      '预包装食品标签新规解读：经销商需要核对的七项内容',
      '一季度快消品渠道价格观察',
      '社区门店如何做好临期商品管理',
    ),
  );

/** Business areas that a role may not look into. */
const closed: Record<SampleRole, readonly string[]> = {
  manager: [],
  // Nobody audits or settles what he photographed himself.
  salesman: ['报表', '财务', '终端陈列管理', '终端陈列检查'],
  keeper: ['报表', '财务', '销售'],
  finance: ['仓库'],
  none: ['报表', '财务', '销售', '仓库', '采购'],
};

function today(days: number) {
  const random = randomFrom(days + 7);
  return {
    salesVolume: random.money(4000, 9000) * days,
    flowVolume: random.money(200, 900) * days,
    salesReward: random.money(40, 90) * days,
    flowReward: random.money(2, 9) * days,
    promoteVolume: random.money(800, 3000) * days,
    promoteReward: random.money(8, 30) * days,
    tradeNumber: random.whole(8, 20) * days,
    tradeReward: random.whole(8, 20) * days,
    returnsVolume: random.money(50, 400) * days,
    proceeds: random.money(3000, 8000) * days,
    debt: random.money(500, 4000),
    receivePayment: random.money(900, 3000) * days,
  };
}

const visits = (days: number) => ({
  visitNumber: 12 * days,
  visitReward: 12 * days,
  developNumber: days,
  developReward: 5 * days,
});
const displays = (days: number) => ({ displayNumber: 3 * days, displayReward: 9 * days });

const month = (days: number) => {
  const { salesReward, promoteVolume, proceeds, debt, ...rest } = today(days);
  return {
    ...rest,
    ...visits(days),
    ...displays(days),
    saleReward: salesReward,
    promoteSales: promoteVolume,
    customerPay: proceeds,
    customerDebt: debt * days,
    displayPhotoNumber: 6 * days,
    xx: 3 * days,
  };
};

const salesmen = ['李晓峰', '张海涛', '刘倩'];
const perSalesman = <Row extends object>(rowOf: (share: number) => Row) =>
  reply(salesmen.map((workerName, index) => ({ workerName, ...rowOf(index + 1) })));

export const shellHandlers = {
  ...openHandlers({
    '/app/portal/home/banner/list': () => reply([1, 2, 3].map((id) => ({ id, url: `/banners/${id}.svg` }))),
    '/app/portal/home/notice/list': (paging, { company }) => page(notices(company), paging),
    '/app/portal/home/information/list': (paging, { company }) => page(news(company), paging),
    '/system/version/release/num': () => reply({ versionNumber: '1.2.74' }),
  }),
  ...handlers({
    '/portal/menu/app/menus': (_, { user }) => reply(menusOf(user.role)),
    '/permission/permission/permission/query': ({ module, moduleObject, operations }, { user }) => {
      const isClosed = [module, moduleObject].some((name) => closed[user.role].includes(name));
      return reply({ canOperations: isClosed ? [] : operations });
    },
    '/excitation/statistic/today/estimate/data/permission/1': () => reply(today(1)),
    '/excitation/statistic/today/estimate/data/permission/2': () => reply(visits(1)),
    '/excitation/statistic/today/estimate/data/permission/3': () => reply(displays(1)),
    // The two figures that a tap explains are those of the lists behind them.
    '/excitation/statistic/month/data/permission': (_, { company }) =>
      reply({ ...month(17), customerDebt: owedInAll(company), noVisit: unvisited(company).length }),
    '/excitation/statistic/today/estimate/data/permission/detail/1': () => perSalesman(today),
    '/excitation/statistic/today/estimate/data/permission/detail/2': () => perSalesman(visits),
    '/excitation/statistic/today/estimate/data/permission/detail/3': () => perSalesman(displays),
    '/excitation/statistic/month/data/permission/detail': () => perSalesman(month),

    '/app/general/not/audit/get': (_, { company }) => {
      const waiting = (kind: KindName, ...status: number[]) =>
        searchDocuments(company, kind, { status }).length;
      return reply({
        saleOutNum: waiting('salesOutbound', 2, 3),
        saleBackNum: waiting('salesReturn', 2, 3),
        purchaseInNum: waiting('purchaseReturn', 2, 3),
        paymentInNum: waiting('receipt', 1),
        paymentOutNum: waiting('payment', 1),
      });
    },
  }),
};
