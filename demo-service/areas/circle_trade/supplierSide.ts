import type { BodyOf } from '../../../src/core/api/contract';
import { day, now } from '../../clock';
import { handlers, matches, page, pageOf, refuse, reply } from '../../handlers';
import type { Company } from '../../installation';
import { regionNames } from '../../regionNames';

type Appeal = BodyOf<'/business/circle/goods/appeal/save'> & {
  id: number;
  status: number;
  appealTime: string;
};

const appeals = (company: Company) =>
  company.table<Appeal>('distributionAppeals', () => [
    {
      id: 1,
      appealNote: '非授权经销商在该区域低价销售',
      brandId: 1,
      districtList: ['410000', '410100', '410105'],
      files: null,
      goods: [{ goodsId: 0, goodsName: '溪澄天然饮用水' }],
      miniioFile: {},
      phone: '13800000001',
      status: 0,
      appealTime: `${day(-2)} 10:00:00`,
    },
  ]);

const brandOf = (company: Company, wanted: number | '') =>
  company.brands.find(({ id }) => id === wanted)?.name ?? '';

const areaOf = ({ districtList }: Appeal) => districtList.map((code) => regionNames[code] ?? code).join('');

/** Not all goods of the sample company are known to the platform. */
const known = (company: Company, goodsName: string) => company.goods.find(({ name }) => name === goodsName);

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
  '/business/circle/goods/appeal/list': ({ condition, ...paging }, { company }) =>
    pageOf(
      appeals(company).filter(({ goods }) =>
        goods.some(({ goodsName }) => matches(condition, goodsName, known(company, goodsName)?.barcode)),
      ),
      paging,
      (appeal) => ({
        id: appeal.id,
        brand: brandOf(company, appeal.brandId),
        pca: areaOf(appeal),
        number: appeal.goods.length,
        status: appeal.status,
      }),
    ),
  '/business/circle/goods/appeal/detail': ({ id }, { company }) => {
    const found = appeals(company).find((one) => one.id === id);
    if (!found) return refuse('申诉不存在');
    const { brandId, goods, miniioFile, ...appeal } = found;
    return reply({
      brandName: brandOf(company, brandId),
      appealAreaList: [{ name: areaOf(found) }],
      productionDealerAppeal: appeal,
      productionDealerAppealGoods: goods.map(({ goodsName }, index) => {
        const { barcode, unit, packNorms, brandName } = known(company, goodsName) ?? {};
        return { id: index + 1, goodsName, brandName, barcode, unit, packNorms };
      }),
      evidenceFiles: miniioFile,
    });
  },
  '/business/circle/goods/appeal/save': (appeal, { company }) => {
    const all = appeals(company);
    all.unshift({ ...appeal, id: all.length + 1, status: 0, appealTime: now() });
    return reply(null);
  },

  '/customer/data/list': ({ condition, ...paging }, { company }) =>
    page(
      company.customers
        .filter(({ onlineId, name, contactor }) => onlineId > 0 && matches(condition, name, contactor))
        .map(({ id, onlineId, name, contactor, phone, customerTypeId }) => ({
          id,
          customerId: id,
          customerOnlineId: onlineId,
          customerName: name,
          customerTypeName: company.customerTypes.find((type) => type.id === customerTypeId)?.name,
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
