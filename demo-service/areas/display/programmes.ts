import type { ReplyOf } from '../../../src/core/api/contract';
import { day } from '../../clock';
import { handlers, matches, refuse, reply } from '../../handlers';

type Activity = ReplyOf<'/display/info'>;

/** Square metres; of some stores nobody has measured any. */
export const storeArea = (id: number): number | undefined => [undefined, 45, 80, 150, 260][id % 5];

const month = day(0).slice(0, 7);

function activity(
  id: number,
  name: string,
  brands: string[],
  goods: string[],
  styles: [name: string, ...prices: number[]][],
): Activity {
  return {
    id,
    name,
    startDate: `${month.slice(0, 4)}-01-01`,
    endDate: `${month.slice(0, 4)}-12-31`,
    brands: brands.join(','),
    brandNameList: brands,
    saleRatio: 5,
    checkTimes: 3,
    // Together they hold every day, so that displays can be checked whenever somebody tries it.
    inspecConfigList: [
      { indx: 1, startDate: 1, endDate: 10 },
      { indx: 2, startDate: 11, endDate: 20 },
      { indx: 3, startDate: 21, endDate: 31 },
    ],
    displayStyles: styles.map(([displayTypeName, ...prices], index) => ({
      id: id * 10 + index,
      displayTypeId: index + 1,
      displayTypeName,
      price: prices.map((money, band) => ({ areaMin: band * 100, areaMax: band * 100 + 100, money })),
    })),
    displayGoodsVoList: goods.map((goodsName) => ({ goodsName })),
  };
}

/** Without a price a form of display can't be applied for. */
const forDistributors = [
  activity(
    1,
    '夏季饮品堆头',
    ['溪澄', '茶陌'],
    ['溪澄天然饮用水', '茶陌茉莉绿茶'],
    [['堆头', 80, 120, 200], ['端架', 50, 75, 110], ['冰柜', 30, 45], ['吊旗']],
  ),
  activity(
    2,
    '乳品专架',
    ['禾牧里'],
    ['禾牧里纯牛奶', '禾牧里酸奶'],
    [
      ['专架', 60, 90, 150],
      ['冷柜', 40, 60],
    ],
  ),
];

const forStores = [
  activity(
    11,
    '门店收银台陈列',
    ['乐町', '豆野'],
    ['乐町牛奶糖', '豆野香脆花生'],
    [
      ['收银台架', 30, 40, 60],
      ['挂条', 8, 10],
    ],
  ),
  activity(
    12,
    '门店端架陈列',
    ['果屿'],
    ['果屿薯片', '果屿芒果干'],
    [
      ['端架', 50, 70, 100],
      ['地堆', 45, 65],
    ],
  ),
];

export const activityOf = (id: number | undefined) =>
  [...forDistributors, ...forStores].find((one) => one.id === id);

export const programmeHandlers = handlers({
  '/display/name/list': ({ customerType }) =>
    reply(
      (customerType === 1 ? forDistributors : forStores).map(({ id, name }) => ({
        displayId: id,
        displayName: name,
      })),
    ),
  '/display/info': ({ id }) => {
    const found = activityOf(id);
    return found ? reply(found) : refuse('陈列活动不存在');
  },
  '/display/apply/distributor/salesroom/list': ({ condition }, { company }) =>
    reply(
      company.customers
        .filter(({ name, pinyin, phone }) => matches(condition, name, pinyin, phone))
        .map(({ id, name, address }) => ({ id, infoId: id, name, address, area: storeArea(id) })),
    ),
});
