import type { Answers, ApiResult } from '@/core/api';
import type { CustomerPromotion } from '@/documents/rules';

// Stands for the services over the local database.

const answer = async <Item>(item: Item): Promise<ApiResult<Item>> => ({ code: 0, item });

const gus = [
  { unitName: '瓶', value: 1, unitPrice: 2 },
  { unitName: '箱', value: 12, unitPrice: 24 },
];
const goods = [
  { goodsId: 1, goodsName: '溪澄天然饮用水', unit: '瓶', norms: '550ml', gus, price: 2 },
  {
    ...{ goodsId: 2, goodsName: '溪澄苏打水', unit: '瓶', norms: '400ml', gus, price: 2 },
    ...{ promotionId: 5, promotionType: 1 },
  },
];
const cut: CustomerPromotion = {
  id: 5,
  name: '满20减3',
  type: 1,
  ranges: [{ id: 1, minValue: 20, maxValue: 1000, promotionValue: 3 }],
};

/** What the shared parts of a sales order ask, answered from the device. */
export const offlineAnswers: Answers = {
  '/common/company/worker/list/by/jobtitle/type': () => answer([{ id: 7, name: '李晓峰' }]),
  '/common/warehouse/list': () => answer([{ id: 1, name: '主仓库', major: 1 }]),
  '/common/sale/partment/list': () => answer([]),
  '/company/cash/account/list': () =>
    answer({ list: [{ id: 1, shortName: '现金', accountName: '现金' }], total: 1 }),
  '/customer/name/list': () => answer([{ id: 8, name: '阿娟便利店', contactor: '阿娟' }]),
  '/common/customer/get/one': () =>
    answer({ customer: { settlement: 2 }, customerAccount: { money: 50, leftMoney: 50, leftCost: 0 } }),
  '/customer/promotion/list': () => answer([cut]),
  '/business/sale/customer/info': ({ goodsIdList }) =>
    answer(goodsIdList.map((goodsId) => ({ goodsId, gus }))),
  '/category/list': () => answer([]),
  '/common/company/goods/list2': () => answer({ list: goods, total: goods.length }),
  '/common/company/goods/list2t': () => answer({ list: goods, total: goods.length }),
};
