import type { ReplyOf, RowOf } from '../../../src/core/api/contract';
import { day } from '../../clock';
import { handlers, page, reply } from '../../handlers';
import type { Company } from '../../installation';
import type { SampleUser } from '../../sample/people';

type Message = RowOf<ReplyOf<'/message/list'>['list']>;

const underReview = 0;

const office = {
  province: '河南省',
  provinceId: 410000,
  city: '郑州市',
  cityId: 410100,
  county: '金水区',
  countyId: 410105,
  address: '经三路66号',
  location: '34.780210,113.686712',
};

/** The row of a table that belongs to one owner; made when it is first asked for. */
function ownRow<Row extends object>(company: Company, table: string, id: number, start: () => Row): Row {
  const rows = company.table<{ id: number; row: Row }>(table, () => []);
  const found = rows.find((one) => one.id === id) ?? { id, row: start() };
  if (!rows.includes(found)) rows.push(found);
  return found.row;
}

const profileOf = (company: Company, user: SampleUser) =>
  ownRow<ReplyOf<'/user/center/detail'>>(company, 'profiles', user.id, () => ({
    username: user.loginPhone,
    realname: user.realname,
    gender: user.companyId ? 1 : 0,
    cardId: user.companyId ? '410105198603120018' : '',
    validated: 0,
    iconFile: user.photo ? { fileName: '头像.svg', suffix: '.svg', url: user.photo } : null,
    ...(user.companyId ? office : {}),
  }));

const identityOf = (company: Company, user: SampleUser) =>
  ownRow<ReplyOf<'/user/center/authentication/info'>>(company, 'identities', user.id, () => ({}));

export const companyOf = (company: Company, { companyId }: SampleUser) =>
  ownRow<ReplyOf<'/company/center/detail'>>(company, 'companyProfiles', companyId, () => {
    const known = company.company.find(({ id }) => id === companyId);
    const opened = { name: known?.name, type: known?.type, phone: known?.phone, validated: 0 };
    if (companyId !== 1) return opened;
    return {
      ...opened,
      ...office,
      contactor: '陈立国',
      legal: '陈立国',
      legalCard: '410105198603120018',
      industryType: '饮料',
      industryTypeIdList: [2],
      businessArea: 860,
      businessScope: '预包装食品、饮料、乳制品批发',
      workerSize: 26,
      vehicles: 9,
      turnover: 18600000,
      demandGoods: '功能饮料、儿童零食',
      showSalesmanInfo: 1,
      website: '',
      description: '服务郑州市区两百余家门店的快消品经销商，当日下单次日送达。',
      investmentPolicy: '',
      logoFile: { fileName: '标志.svg', suffix: '.svg', url: '/goods/901.svg' },
      companyImgList: [
        { fileName: '仓库.svg', suffix: '.svg', url: '/goods/902.svg' },
        { fileName: '车队.svg', suffix: '.svg', url: '/goods/903.svg' },
      ],
    };
  });

const verificationOf = (company: Company, user: SampleUser) =>
  ownRow<ReplyOf<'/company/center/get/authentication'>>(company, 'verifications', user.companyId, () => {
    const { logoFile, ruleFile, companyImgList, ...profile } = companyOf(company, user);
    return profile;
  });

const industries = ['食品', '饮料', '酒水', '粮油调味', '日化用品', '文具百货'].map((name, index) => ({
  id: index + 1,
  name,
}));

const subjects: [title: string, content: string, appUrl?: string][] = [
  ['企业还没有认证', '认证后客户可以在商圈中看到贵公司。请补充营业执照等资料并提交认证。', '企业信息'],
  ['系统维护通知', '系统将于本周日凌晨两点到四点维护，期间可以使用离线开单，恢复后自动同步。'],
  ['新的销售订单待审核', '业务员李晓峰提交了好邻居超市的销售订单，请及时审核。'],
  ['客户欠款提醒', '万顺副食批发部的欠款已超过约定账期，请安排业务员跟进。'],
];

const messages = (company: Company) =>
  company.table<Message>('messages', () =>
    Array.from({ length: 64 }, (_, index) => {
      const [title, content, appUrl] = subjects[index % subjects.length] ?? ['', ''];
      return {
        id: 64 - index,
        title,
        content,
        createdTime: `${day(-index)} 09:${String(10 + (index % 50))}:00`,
        readed: index < 3 ? 0 : 1,
        appUrl,
      };
    }),
  );

export const profileHandlers = handlers({
  '/message/list': (body, { company }) => {
    const { item = { list: [], total: 0 } } = page(messages(company), body);
    return reply({ list: item });
  },
  '/message/read': (ids, { company }) => {
    for (const message of messages(company)) if (ids.includes(message.id)) message.readed = 1;
    return reply(null);
  },

  '/user/center/detail': (_, { company, user }) => {
    const own = company.company.find(({ id }) => id === user.companyId);
    return reply({ ...profileOf(company, user), companyName: own?.name ?? '' });
  },
  '/user/center/save': (body, { company, user }) => {
    Object.assign(profileOf(company, user), body);
    Object.assign(user, { realname: body.realname, photo: body.iconFile.url ?? '' });
    return reply(null);
  },
  '/user/center/authentication/info': (_, { company, user }) => {
    const { realname, cardId, gender } = profileOf(company, user);
    return reply({ realname, cardId, gender, ...identityOf(company, user) });
  },
  '/user/center/authentication': (body, { company, user }) => {
    Object.assign(identityOf(company, user), body, { applyStatus: underReview });
    return reply(null);
  },

  '/common/industry/type/list': () => reply(industries),
  '/company/center/detail': (_, { company, user }) => reply(companyOf(company, user)),
  '/company/center/update': (body, { company, user }) => {
    Object.assign(companyOf(company, user), body);
    // Under this name its users sign in and its tickets are printed.
    const own = company.company.find(({ id }) => id === user.companyId);
    if (own && body.name) own.name = body.name;
    return reply(null);
  },
  '/company/center/get/authentication': (_, { company, user }) => reply(verificationOf(company, user)),
  '/company/center/authentication': (body, { company, user }) => {
    Object.assign(verificationOf(company, user), body, { applyStatus: underReview });
    return reply(null);
  },
});
