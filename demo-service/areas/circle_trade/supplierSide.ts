import type { BodyOf, ReplyOf, RowOf } from '../../../src/core/api/contract';
import { day, now } from '../../clock';
import { handlers, matches, named, page, pageOf, refuse, reply } from '../../handlers';
import type { Company } from '../../installation';

type Request = RowOf<ReplyOf<'/business/circle/supplier/supplier/relate/list'>>;
type Appeal = BodyOf<'/business/circle/goods/appeal/save'> & {
  id: number;
  status: number;
  appealTime: string;
  area: string;
};

const requests = (company: Company) =>
  company.table<Request>('relationRequests', () =>
    ['春和百货商行', '城南小站便利店', '丰乐酒店用品', '大河生鲜超市'].map((name, index) => ({
      id: index + 1,
      name,
      contactor: ['孙丽', '郭伟', '胡建国', '朱敏'][index],
      phone: `1380371${2200 + index}`,
      address: `农业路${20 + index * 7}号`,
      location: index === 1 ? '' : `34.78${index},113.68${index}`,
      status: index === 3 ? 2 : 1,
      checkTime: index === 3 ? `${day(-4)} 15:20:00` : '',
      provinceId: 410000,
      cityId: 410100,
      countyId: 410105,
    })),
  );

const appeals = (company: Company) =>
  company.table<Appeal>('distributionAppeals', () => [
    {
      id: 1,
      appealNote: '非授权经销商在该区域低价销售',
      brandId: 1,
      districtList: ['410000', '410100', '410105'],
      files: null,
      goods: [{ goodsId: 1, goodsName: '溪澄饮用天然水 550ml' }],
      miniioFile: {},
      phone: '13800000001',
      status: 0,
      appealTime: `${day(-2)} 10:00:00`,
      area: '河南省郑州市金水区',
    },
  ]);

const brandOf = (company: Company, wanted: number | '') =>
  company.brands.find(({ id }) => id === wanted)?.name ?? '';

const goodsOf = (company: Company, count: number) =>
  company.goods.slice(0, count).map(({ id, name, barcode, unit, packNorms, brandName }) => ({
    id,
    goodsId: id,
    goodsName: name,
    barcode,
    unit,
    packNorms,
    brandName,
  }));

export const supplierSideHandlers = handlers({
  '/business/circle/supplier/supplier/relate/list': ({ condition, status, ...paging }, { company }) =>
    page(
      requests(company).filter(
        (one) => String(one.status) === status && matches(condition, one.name, one.contactor),
      ),
      paging,
    ),
  '/business/circle/supplier/supplier/relate/refuse': ({ id }, { company }) => {
    const found = requests(company).find((one) => one.id === id && one.status === 1);
    if (!found) return refuse('该请求已经处理！');
    Object.assign(found, { status: 3, checkTime: now() });
    return reply(null);
  },
  '/business/circle/supplier/supplier/relate/approve': (approval, { company }) => {
    const found = requests(company).find(({ id, status }) => id === approval.supplierApplyId && status === 1);
    if (!found) return refuse('该请求已经处理！');
    if (approval.customerCreateType === 2 && !approval.customerId) return refuse('请选择要关联的客户！');
    if (!approval.customerName) return refuse('客户名称不能为空！');
    Object.assign(found, { status: 2, checkTime: now() });
    return reply(null);
  },
  '/business/circle/supplier/customers': ({ keyword }, { company }) =>
    reply(named(company.customers, keyword).slice(0, 50)),
  '/common/quotation/list': ({ condition }) =>
    reply(
      [
        { id: 1, name: '零售价' },
        { id: 2, name: '批发价' },
      ].filter(({ name }) => matches(condition, name)),
    ),

  '/business/circle/goods/appeal/list': ({ condition, ...paging }, { company }) =>
    pageOf(
      appeals(company).filter(({ goods }) => matches(condition, ...goods.map(({ goodsName }) => goodsName))),
      paging,
      ({ id, brandId, area, goods, status }) => ({
        id,
        brand: brandOf(company, brandId),
        pca: area,
        number: goods.length,
        status,
      }),
    ),
  '/business/circle/goods/appeal/detail': ({ id }, { company }) => {
    const found = appeals(company).find((one) => one.id === id);
    if (!found) return refuse('申诉不存在');
    const { brandId, goods, area, miniioFile, ...appeal } = found;
    const brandName = brandOf(company, brandId);
    return reply({
      brandName,
      appealAreaList: [{ name: area }],
      productionDealerAppeal: appeal,
      productionDealerAppealGoods: goods.map(({ goodsName }, index) => ({
        id: index + 1,
        goodsName,
        brandName,
      })),
      evidenceFiles: miniioFile,
    });
  },
  '/business/circle/goods/appeal/save': (appeal, { company }) => {
    const all = appeals(company);
    const area = appeal.districtList.at(-1) ?? '';
    all.unshift({ ...appeal, id: all.length + 1, status: 0, appealTime: now(), area });
    return reply(null);
  },

  '/customer/data/list': ({ condition, ...paging }, { company }) =>
    page(
      company.customers
        .filter(({ onlineId, name, contactor }) => onlineId > 0 && matches(condition, name, contactor))
        .map(({ id, onlineId, name, contactor, phone }) => ({
          id,
          customerId: id,
          customerOnlineId: onlineId,
          customerName: name,
          customerTypeName: '零售终端',
          contactor,
          phone,
          number: 25,
        })),
      paging,
    ),
  '/customer/data/ware/remind/list': ({ condition, ...paging }, { company }) =>
    page(
      goodsOf(company, 25)
        .filter(({ goodsName, barcode }) => matches(condition, goodsName, barcode))
        .map((goods, index) => ({
          ...goods,
          batch: `P${index + 1}`,
          produceDate: day(-40 - index),
          baseNumber: `${index + 2}箱`,
          items: [
            {
              warehouseName: '门店库房',
              produceDate: day(-40 - index),
              batch: `P${index + 1}`,
              baseNumber: `${index + 2}箱`,
            },
          ],
        })),
      paging,
    ),
  '/customer/data/sale/list': ({ condition, ...paging }, { company }) =>
    page(
      goodsOf(company, 25)
        .filter(({ goodsName, barcode }) => matches(condition, goodsName, barcode))
        .map(({ packNorms, ...goods }, index) => ({
          ...goods,
          packnorms: packNorms,
          saleNumber: 12 * (index + 1),
          saleTime: day(-index),
          spotId: index % 3 === 0 ? index + 1 : 0,
        })),
      paging,
    ),
  '/business/circle/enterprise/promotion/view/record': () =>
    reply(
      [18, 25, 9].map((browseNumber, index) => ({ id: index + 1, browseDate: day(-index), browseNumber })),
    ),
  '/business/circle/enterprise/promotion/remind/record': () => reply(null),
});
