import type { BodyOf, ReplyOf, RowOf } from '../../../src/core/api/contract';
import { numberOf } from '../../../src/core/numbers';
import { searchDocuments, sum } from '../../books';
import { day } from '../../clock';
import { type Context, handlers, matches, pageOf, reply } from '../../handlers';
import type { Company } from '../../installation';
import { regionNames } from '../../regionNames';
import { isChosen } from './lineReports';

type Spot = RowOf<ReplyOf<'/product/hot/spot/list'>>;
type Goods = Company['goods'][number];
type Customer = Company['customers'][number];

interface StoredSpot {
  id: number;
  goodsId: number;
  startTime: string;
  endTime: string;
  code: number;
}

const zhengzhou = 410100;
const henan = 410000;

/** One of the city's districts, one of the province's cities, and one whose outline is not there. */
const spotsOf = (company: Company) =>
  company.table<StoredSpot>('heatSpots', () =>
    [zhengzhou, henan, 330100].map((code, index) => ({
      id: index + 1,
      goodsId: [301, 308, 311][index] ?? 1,
      startTime: day(-60),
      endTime: day(0),
      code,
    })),
  );

const levelOf = (code: number) => {
  if (!code) return 0;
  if (code % 10000 === 0) return 1;
  return code % 100 === 0 ? 2 : 3;
};

/** The regions that a district is made of, as its customers name theirs. */
const regionIn = (code: number, { province, city, county }: Customer) =>
  [province, city, county, county][levelOf(code)] ?? county;

const liesIn = (code: number, { provinceId, cityId, countyId }: Customer) =>
  !code || [provinceId, cityId, countyId].includes(code);

/** What was delivered of the goods to customers in the district, region by region. */
function figuresOf(company: Company, { goodsId, startTime, endTime, code }: StoredSpot) {
  const regions = new Map<string, number>();
  for (const { merchantId, lines } of searchDocuments(company, 'salesOutbound', {
    goodsIds: [goodsId],
    startDate: startTime,
    endDate: endTime,
    status: 4,
  })) {
    const customer = company.customers.find(({ id }) => id === merchantId);
    if (!customer || !liesIn(code, customer)) continue;
    const sold = sum(lines.filter((line) => line.goodsId === goodsId).map((line) => line.basicNumber));
    const region = regionIn(code, customer);
    regions.set(region, (regions.get(region) ?? 0) + sold);
  }
  return [...regions].map(([districtName, totalNumber]) => ({ districtName, totalNumber }));
}

function shown(company: Company, goods: Goods): Spot {
  const spot = spotsOf(company).find(({ goodsId }) => goodsId === goods.id);
  return {
    goodsId: goods.id,
    goodsName: goods.name,
    packNorms: goods.packNorms,
    barcode: goods.barcode,
    unit: goods.unit,
    ...(spot && {
      spotId: spot.id,
      startTime: spot.startTime,
      endTime: spot.endTime,
      totalNumber: sum(figuresOf(company, spot).map(({ totalNumber }) => totalNumber)),
      sourceFrom: 0,
      districtLevel: levelOf(spot.code),
      districtCode: spot.code,
      districtName: spot.code ? regionNames[spot.code] : '全国',
    }),
  };
}

/** Goods with a heat spot stand first. */
function goodsOf(company: Company, typed: string): Goods[] {
  const spots = new Set(spotsOf(company).map(({ goodsId }) => goodsId));
  const found = company.goods.filter(({ name, barcode, brandName }) =>
    matches(typed, name, barcode, brandName),
  );
  return [...found.filter(({ id }) => spots.has(id)), ...found.filter(({ id }) => !spots.has(id))];
}

const list = (
  { kw, categoryId, supplierId, valid, online, ...paging }: BodyOf<'/product/hot/spot/list'>,
  { company }: Context,
) => {
  const one = (wanted: unknown, own: unknown) => isChosen(wanted === undefined ? [] : [wanted], own);
  const found = goodsOf(company, kw).filter(
    (goods) =>
      one(categoryId, goods.categoryId) &&
      one(supplierId, goods.supplierId) &&
      one(valid, goods.valid) &&
      one(online, goods.online),
  );
  return pageOf(found, paging, (goods) => shown(company, goods));
};

const figures = (company: Company, spotId: unknown) => {
  const spot = spotsOf(company).find(({ id }) => id === Number(spotId));
  return reply(spot ? figuresOf(company, spot) : []);
};

export const heatSpotHandlers = handlers({
  '/product/hot/spot/list': list,
  '/product/hot/spot/circle/list': ({ kw, ...paging }, { company }) =>
    pageOf(
      goodsOf(company, kw).filter(({ id }) => spotsOf(company).some(({ goodsId }) => goodsId === id)),
      paging,
      (goods) => shown(company, goods),
    ),
  '/product/hot/spot/generate/automatic': ({ goodsId, startTime, endTime, code }, { company }) => {
    const spots = spotsOf(company);
    spots.push({
      id: Math.max(0, ...spots.map(({ id }) => id)) + 1,
      goodsId: numberOf(goodsId),
      startTime,
      endTime,
      code: numberOf(code),
    });
    return reply();
  },
  '/product/hot/spot/generate/reset': (spotId, { company }) => {
    const spots = spotsOf(company);
    const place = spots.findIndex(({ id }) => id === Number(spotId));
    if (place >= 0) spots.splice(place, 1);
    return reply();
  },
  '/product/hot/spot/item/list': (spotId, { company }) => figures(company, spotId),
  '/product/hot/spot/item/circle/list': ({ spotId }, { company }) => figures(company, spotId),
});
