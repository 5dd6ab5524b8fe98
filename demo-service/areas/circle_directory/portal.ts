import type { ReplyOf, RowOf } from '../../../src/core/api/contract';
import { day, now } from '../../clock';
import { handlers, matches, openHandlers, page, pageOf, refuse, removeRow, reply } from '../../handlers';
import type { Company } from '../../installation';
import { companyName } from '../../sample/people';
import { news, notices } from '../shell';

type Investment = ReplyOf<'/business/circle/investment/detail'> &
  RowOf<ReplyOf<'/business/circle/investment/list'>> & { own?: true };
type Recruitment = ReplyOf<'/business/circle/recruit/detail'> &
  RowOf<ReplyOf<'/business/circle/recruit/list'>> & { company: string; own?: true };
type Announcement = ReplyOf<'/business/circle/anouncement/detail'>;

const gone = '该信息不存在或已删除';

const goods = (goodsId: number, name: string, packNorms: number, price: string) => ({
  goodsId,
  name,
  barcode: `69018880${1000 + goodsId}`,
  unit: '瓶',
  packNorms,
  price,
});

const investmentOf = (id: number, title: string, companyName: string, own?: true): Investment => ({
  id,
  title,
  companyName,
  code: `ZS${1000 + id}`,
  areaStr: id % 2 ? '河南省郑州市' : '河南省洛阳市、开封市',
  investmentAreaStr: id % 2 ? '河南省郑州市' : '河南省洛阳市、开封市',
  areaNumber: 2 + id,
  days: 30,
  totalTime: 30 * (2 + id),
  firstReleaseTime: `${day(-id)} 09:20:00`,
  endTime: `${day(30 - id)} 09:20:00`,
  content: '首批进货满5000元送陈列架一组，按月返利，区域内不再发展第二家经销商。',
  status: id % 3 === 0 ? 2 : 1,
  investmentGoods: [
    goods(id * 2, '溪澄天然饮用水550ml', 24, '2.00'),
    goods(id * 2 + 1, '溪澄苏打水400ml', 15, '4.00'),
  ],
  saleWorkerList: [{ workerName: '李晓峰', workArea: '郑州市金水区', phone: '13800000002' }],
  own,
});

const investments = (company: Company) =>
  company.table<Investment>('investments', () => [
    ...Array.from({ length: 12 }, (_, index) =>
      investmentOf(
        index + 1,
        ['饮用水县级代理招商', '坚果炒货诚招经销商', '低温奶冷链合作伙伴'][index % 3] ?? '',
        ['溪澄饮品', '豆野食品', '禾牧里乳业'][index % 3] ?? '',
      ),
    ),
    investmentOf(21, '社区便利店供货合作', companyName, true),
    investmentOf(23, '校园渠道分销招商', companyName, true),
  ]);

const recruitmentOf = (id: number, title: string, company: string, own?: true): Recruitment => ({
  id,
  title,
  company,
  code: `ZP${1000 + id}`,
  areaNumber: 1 + (id % 3),
  days: 15,
  totalTime: 15 * (1 + (id % 3)),
  salary: `${4 + (id % 3)}000-${6 + (id % 3)}000元`,
  startDate: day(-id),
  endDate: day(15 - id),
  address: '郑州市金水区',
  contactor: '孙经理',
  phone: '0371-63770011',
  treament: '底薪加提成，缴纳社保，每月休息4天。',
  content: '负责辖区门店的拜访、开单和陈列维护。',
  ability: '能吃苦，有快消品销售经验者优先，有驾驶证。',
  status: id % 3 === 0 ? 2 : 1,
  refreshDate: `${day(-id)} 08:30:00`,
  own,
});

const recruitments = (company: Company) =>
  company.table<Recruitment>('recruitments', () => [
    recruitmentOf(1, '快消品业务员', '溪澄饮品有限公司'),
    recruitmentOf(2, '仓库管理员', '豆野食品有限公司'),
    recruitmentOf(4, '配送司机', '中原快线物流'),
    recruitmentOf(22, '线路业务员', companyName, true),
    recruitmentOf(24, '理货员', companyName, true),
  ]);

const ownAnnouncements = (company: Company) =>
  company.table<Announcement>('ownAnnouncements', () => [
    {
      id: 1,
      title: '元旦期间正常送货',
      startDate: day(-3),
      endDate: day(12),
      showRange: 1,
      status: 1,
      content: '元旦三天照常送货。\n急单请在上午十点前下单。',
      firstReleaseTime: `${day(-3)} 10:12:00`,
    },
    {
      id: 2,
      title: '新增低温奶配送线路',
      startDate: day(-60),
      endDate: day(-30),
      showRange: 2,
      status: 0,
      content: '<p>每周二、周五配送，<b>金水区</b>先行。</p>',
      firstReleaseTime: `${day(-60)} 08:00:00`,
    },
  ]);

const article = (title: string) =>
  `<p>各位用户：</p><p>关于“${title}”，现将有关安排说明如下。</p><ul><li>请提前核对库存与在途订单；</li><li>如有疑问，请联系客服热线。</li></ul><p>感谢您的理解与支持。</p>`;

const found = <Row extends { id: number }>(rows: Row[], id: unknown) => {
  const row = rows.find((one) => one.id === Number(id));
  return row ? reply(row) : refuse<Row>(gone);
};

export const portalHandlers = {
  ...openHandlers({
    '/portal/index/investment/list': ({ kw, ...paging }, { company }) =>
      pageOf(
        investments(company).filter(({ title, companyName }) => matches(kw, title, companyName)),
        paging,
        (post) => ({ ...post, lastTime: post.firstReleaseTime }),
      ),
    '/portal/index/recruit/list': ({ kw, ...paging }, { company }) =>
      pageOf(
        recruitments(company).filter((post) => matches(kw, post.title, post.company)),
        paging,
        (post) => ({ ...post, responsibility: post.salary, time: post.startDate }),
      ),
    '/portal/index/notice/list': (paging, { company }) => page(notices(company), paging),
    '/portal/index/information/list': (paging, { company }) =>
      pageOf(news(company), paging, (row) => ({ ...row, endDate: day(30) })),
    '/portal/index/notice/detail': ({ id }, { company }) => {
      const { item } = found(notices(company), id);
      if (!item) return refuse(gone);
      return reply({ ...item, firstReleaseTime: `${item.startDate} 09:00:00`, content: article(item.title) });
    },
    '/portal/index/information/detail': ({ id }, { company }) => {
      const { item } = found(news(company), id);
      if (!item) return refuse(gone);
      const times = { endDate: day(30), firstReleaseTime: `${item.startDate} 09:00:00` };
      return reply({ ...item, ...times, content: article(item.title) });
    },
    '/business/circle/investment/detail': ({ id }, { company }) => found(investments(company), id),
    '/business/circle/recruit/detail': ({ id }, { company }) => found(recruitments(company), id),
  }),
  ...handlers({
    '/business/circle/investment/list': ({ condition, ...paging }, { company }) =>
      page(
        investments(company).filter(({ own, title }) => own && matches(condition, title)),
        paging,
      ),
    '/business/circle/recruit/list': ({ condition, ...paging }, { company }) =>
      page(
        recruitments(company).filter(({ own, title }) => own && matches(condition, title)),
        paging,
      ),
    '/business/circle/investment/del': ([id], { company }) =>
      removeRow(investments(company), id) ? reply(null) : refuse(gone),
    '/business/circle/recruit/del': ([id], { company }) =>
      removeRow(recruitments(company), id) ? reply(null) : refuse(gone),
    '/business/circle/recruit/flush': ({ id }, { company }) => {
      const { item } = found(recruitments(company), id);
      if (!item) return refuse(gone);
      item.refreshDate = now();
      return reply(null);
    },
    '/business/circle/anouncement/list': ({ condition, ...paging }, { company }) =>
      page(
        ownAnnouncements(company).filter(({ title }) => matches(condition, title)),
        paging,
      ),
    '/business/circle/anouncement/detail': ({ id }, { company }) => found(ownAnnouncements(company), id),
    '/business/circle/anouncement/save': ({ id, showRange, ...sent }, { company }) => {
      const all = ownAnnouncements(company);
      const fields = { ...sent, showRange: Number(showRange) };
      const stored = all.find((one) => one.id === id);
      if (id && !stored) return refuse(gone);
      if (stored) Object.assign(stored, fields);
      else
        all.unshift({ ...fields, id: Math.max(0, ...all.map((one) => one.id)) + 1, firstReleaseTime: now() });
      return reply(null);
    },
    '/business/circle/anouncement/del': ([id], { company }) =>
      removeRow(ownAnnouncements(company), id) ? reply(null) : refuse(gone),
  }),
};
