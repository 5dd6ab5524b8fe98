import type { BodyOf, ReplyOf, RowOf } from '../../../src/core/api/contract';
import { day, now } from '../../clock';
import { handlers, matches, page, pageOf, refuse, removeRow, reply } from '../../handlers';
import type { Company } from '../../installation';

type Published = ReplyOf<'/business/circle/merchant/publish/detail'> &
  RowOf<ReplyOf<'/business/circle/info/search/merchant/list'>> & {
    countyId: string;
    /** Joined the distributors of the region. */
    local?: number;
    bought?: true;
  };

type Stored = BodyOf<'/common/business/circle/eveluation/save'> & { id: number; createdTime: string };

const gone = '商户信息不存在或已删除';

const industryNames = ['食品', '饮料', '酒水', '粮油调味', '日化用品'];

/** Name, kind, industry, county, address, position, group of the followed ones. */
const rows: [string, number, number, string, string, string, number | undefined][] = [
  ['溪澄饮品有限公司', 1, 2, '410108,惠济区', '英才街18号', '34.8771,113.6248', 2],
  ['豆野食品有限公司', 1, 1, '410108,惠济区', '天河路66号', '34.8702,113.6190', 2],
  ['禾牧里乳业', 1, 2, '410105,金水区', '经三路29号', '34.7811,113.6872', undefined],
  ['惠济丰源商贸', 2, 2, '410108,惠济区', '河堤路12号', '34.8739,113.6203', 1],
  ['中原恒信酒业', 2, 3, '410108,惠济区', '新城路7号', '34.8755,113.6301', 0],
  ['郑北粮油批发', 2, 4, '410108,惠济区', '金桥路3号', '', 1],
  ['金水日化配送', 2, 5, '410105,金水区', '花园路88号', '34.7904,113.6751', undefined],
  ['好邻居超市（英才店）', 3, 1, '410108,惠济区', '英才街40号', '34.8790,113.6212', 1],
  ['校园便利（迎宾店）', 3, 1, '410108,惠济区', '迎宾路5号', '34.8712,113.6277', undefined],
  ['中原快线物流', 4, 1, '410104,管城回族区', '货站街17号', '34.7211,113.7015', 0],
];

const people = ['宋丽', '彭伟', '姚建国', '鲁燕', '范志强'];

export const merchants = (company: Company) =>
  company.table<Published>('merchants', () =>
    rows.map(([name, type, industry, county, address, location, concernedGroup], index) => ({
      id: index + 1,
      companyInfoId: index + 1,
      name,
      type,
      subType: 1,
      storeType: 2,
      industryType: industryNames[industry - 1],
      industryTypeList: [{ id: industry, name: industryNames[industry - 1] ?? '' }],
      province: '河南省',
      city: '郑州市',
      countyId: county.split(',')[0] ?? '',
      county: county.split(',')[1],
      address,
      location,
      contactor: people[index % people.length],
      phone: `1390371${2000 + index}`,
      businessScope: '郑州市区',
      brandStr: ['溪澄、禾牧里', '豆野', '河畔老窖'][index % 3],
      workerSize: 10 + index * 5,
      turnover: 800,
      businessArea: type === 3 ? 120 : undefined,
      concernedGroup,
      item1Score: 4,
      item2Score: 3,
      item3Score: 5,
      item4Score: 4,
      score: undefined,
      note: '当日下单，次日送达。',
      comment: '',
      local: type === 2 ? 1 + (index % 2) : undefined,
      bought: index % 3 === 0 ? true : undefined,
    })),
  );

const ratings = (company: Company) =>
  company.table<Stored>('merchantRatings', () =>
    [1, 1, 2, 5, 5, 8].map((companyInfoId, index) => ({
      id: index + 1,
      companyInfoId,
      item1Score: 3 + (index % 3),
      item2Score: 4,
      item3Score: 5 - (index % 2),
      item4Score: 4,
      comment: ['送货及时，价格合理。', '换货不太方便。'][index % 2],
      createdTime: `${day(-index * 4 - 1)} 15:20:00`,
    })),
  );

const average = (numbers: number[]) => numbers.reduce((sum, one) => sum + one, 0) / (numbers.length || 1);

const scoreOf = ({ item1Score, item2Score, item3Score, item4Score }: Stored) =>
  average([item1Score, item2Score, item3Score, item4Score].filter(Boolean).map(Number));

const carriers = 4;

/** A merchant with what the ratings make of him. A carrier that nobody has rated has the score of its publisher. */
export function rated(company: Company) {
  const all = ratings(company);
  return (merchant: Published): Published => {
    const own = all.filter(({ companyInfoId }) => companyInfoId === merchant.id);
    return {
      ...merchant,
      eveluationNumber: own.length,
      score:
        own.length > 0
          ? Number(average(own.map(scoreOf)).toFixed(1))
          : merchant.type === carriers
            ? merchant.score
            : undefined,
    };
  };
}

const byText = (text: string) => (one: Published) =>
  matches(text, one.name, one.phone, one.contactor, one.brandStr);

const goods = ['溪澄天然饮用水550ml', '溪澄苏打水400ml', '豆野香脆花生', '豆野五香瓜子', '禾牧里纯牛奶250ml'];

export const merchantHandlers = handlers({
  '/business/circle/info/search/goods/list': ({ condition, ...paging }) =>
    page(
      Array.from({ length: 60 }, (_, index) => ({
        id: index + 1,
        goodsName: `${goods[index % goods.length]}${index >= goods.length ? ` ${index}号装` : ''}`,
        barcode: `69018881${1000 + index}`,
        unit: index % 5 === 4 ? '盒' : '瓶',
        classiTitle: index % 5 === 4 ? '乳制品' : '饮料零食',
        packNorms: '1*24',
        price: (2 + (index % 7) * 0.5).toFixed(2),
        days: 365,
        companyName: rows[[0, 0, 1, 1, 2][index % goods.length] ?? 0]?.[0],
      })).filter(({ goodsName, barcode, companyName }) =>
        matches(condition, goodsName, barcode, companyName),
      ),
      paging,
    ),
  '/business/circle/info/search/merchant/list': (
    { provinceId, cityId, countyId, industryType, condition, ...paging },
    { company },
  ) =>
    pageOf(
      merchants(company).filter(
        (one) =>
          provinceId === '410000' &&
          (!cityId || cityId === '410100') &&
          (!countyId || countyId === one.countyId) &&
          (!industryType || one.industryTypeList?.some(({ id }) => String(id) === industryType)) &&
          byText(condition)(one),
      ),
      paging,
      rated(company),
    ),
  '/business/circle/local/distributor/list': ({ condition, ...paging }, { company }) =>
    pageOf(
      merchants(company).filter((one) => one.local && byText(condition)(one)),
      paging,
      (one) => ({ ...rated(company)(one), status: one.local }),
    ),
  '/business/circle/local/distributor/enter/apply/save': (_, { company }) => {
    const applied = company.table<{ time: string }>('distributorApplications', () => []);
    if (applied.length > 0) return refuse('已经提交过申请，请等待审核');
    applied.push({ time: now() });
    return reply(null);
  },
  '/business/circle/bought/companyinfo/list': ({ condition, ...paging }, { company }) =>
    pageOf(
      merchants(company).filter((one) => one.bought && byText(condition)(one)),
      paging,
      (one) => ({
        ...rated(company)(one),
        industry: one.industryType,
        createdTime: `${day(-one.id)} 11:05:00`,
        onlineCompanyId: one.type === 1 ? one.id : undefined,
      }),
    ),
  '/business/circle/follow/list': ({ concernedType, ...paging }, { company }) =>
    pageOf(
      merchants(company).filter(({ concernedGroup }) => concernedGroup === concernedType),
      paging,
      rated(company),
    ),
  '/business/circle/follow/cancle': ([id], { company }) => {
    const found = merchants(company).find((one) => one.companyInfoId === id);
    if (!found) return refuse(gone);
    found.concernedGroup = undefined;
    return reply(null);
  },
  '/business/circle/merchant/publish/list': ({ condition, ...paging }, { company }) =>
    pageOf(
      merchants(company).filter(
        (one) => byText(condition)(one) || matches(condition, one.province, one.city, one.county),
      ),
      paging,
      (one) => ({ ...rated(company)(one), industry: one.industryType, boughtTimes: Number(one.bought ?? 0) }),
    ),
  '/business/circle/merchant/publish/list/by/phone': (phone, { company }) =>
    reply(merchants(company).filter((one) => one.phone === phone)),
  '/business/circle/merchant/publish/save': ({ publishId, ...sent }, { company }) => {
    const all = merchants(company);
    const stored = all.find((one) => one.id === publishId);
    if (publishId && !stored) return refuse(gone);
    const id = stored?.id ?? Math.max(0, ...all.map((one) => one.id)) + 1;
    const { local, bought } = stored ?? {};
    // What was taken over from another record brings that one's ids along.
    const own = { id, companyInfoId: id, local, bought, concernedGroup: sent.concernedGroup ?? undefined };
    if (stored) Object.assign(stored, sent, own);
    else all.unshift({ ...sent, ...own } as Published);
    return reply(null);
  },
  '/business/circle/merchant/publish/del': ([id], { company }) =>
    removeRow(merchants(company), id) ? reply(null) : refuse(gone),
  '/business/circle/merchant/publish/detail': ({ id }, { company }) => {
    const found = merchants(company).find((one) => one.id === id);
    return found ? reply(rated(company)(found)) : refuse(gone);
  },
  '/business/circle/eveluation/list': ({ id, ...paging }, { company }) => {
    const found = merchants(company).find((one) => one.id === id);
    if (!found) return refuse(gone);
    const all = ratings(company)
      .filter(({ companyInfoId }) => companyInfoId === id)
      .map((one) => ({ ...one, score: scoreOf(one), evaluatedCompanyType: found.type }));
    return reply({ ...found, list: paging.pageSize ? page(all, paging).item?.list : all });
  },
  '/common/business/circle/eveluation/save': (sent, { company }) => {
    const all = ratings(company);
    all.unshift({ ...sent, id: Math.max(0, ...all.map(({ id }) => id)) + 1, createdTime: now() });
    return reply(null);
  },
});
