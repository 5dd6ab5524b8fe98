import type { ReplyOf, RowOf } from '../../src/core/api/contract';
import { type KindName, searchDocuments, sum } from '../books';
import { day } from '../clock';
import { handlers, openHandlers, page, reply } from '../handlers';
import type { Company } from '../installation';
import { menusOf } from '../sample/menus';
import type { SampleRole } from '../sample/people';
import { owedInAll, unvisited } from './reports/debts';
import { inAll, workOf } from './reports/salesmen';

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

type Work = ReturnType<typeof workOf>[number];
type Part = (work: Work) => Record<string, number>;

const sold: Part = ({ sales }) => sales;
const visited: Part = ({ visits }) => visits;
const displayed: Part = ({ displays }) => displays;
/** The month has no figure of its own for flow goods: they are part of what was sold. */
const ofMonth: Part = ({ sales, visits, displays, photos }) => {
  const { flowVolume, salesReward, flowReward, promoteVolume, proceeds, ...rest } = sales;
  return {
    ...rest,
    salesVolume: sum([sales.salesVolume, flowVolume]),
    saleReward: sum([salesReward, flowReward]),
    promoteSales: promoteVolume,
    customerPay: proceeds,
    ...visits,
    ...displays,
    ...photos,
  };
};

const today = (company: Company) => workOf(company, day(0), day(0));
const monthBefore = (company: Company) => workOf(company, `${day(0).slice(0, 8)}01`, day(-1));

/** A row for each worker who had a part in it. */
const rowsOf = (works: readonly Work[], part: Part) =>
  reply(
    works
      .filter((work) => Object.values(part(work)).some(Boolean))
      .map((work) => ({ workerName: work.workerName, ...part(work) })),
  );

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
    '/excitation/statistic/today/estimate/data/permission/1': (_, { company }) =>
      reply(inAll(today(company).map(sold))),
    '/excitation/statistic/today/estimate/data/permission/2': (_, { company }) =>
      reply(inAll(today(company).map(visited))),
    '/excitation/statistic/today/estimate/data/permission/3': (_, { company }) =>
      reply(inAll(today(company).map(displayed))),
    // The two figures that a tap explains are those of the lists behind them.
    '/excitation/statistic/month/data/permission': (_, { company }) =>
      reply({
        ...inAll(monthBefore(company).map(ofMonth)),
        customerDebt: owedInAll(company),
        noVisit: unvisited(company).length,
      }),
    '/excitation/statistic/today/estimate/data/permission/detail/1': (_, { company }) =>
      rowsOf(today(company), sold),
    '/excitation/statistic/today/estimate/data/permission/detail/2': (_, { company }) =>
      rowsOf(today(company), visited),
    '/excitation/statistic/today/estimate/data/permission/detail/3': (_, { company }) =>
      rowsOf(today(company), displayed),
    '/excitation/statistic/month/data/permission/detail': (_, { company }) =>
      rowsOf(monthBefore(company), ofMonth),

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
