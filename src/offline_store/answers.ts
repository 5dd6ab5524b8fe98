import type { Answers } from '@/core/api';
import { lookingUp } from './answering';
import { getKhHdList } from './catalogue/customerPromotions';
import { getDdwGus } from './catalogue/getDdwGus';
import { getCpList1, getCpList1t } from './catalogue/purchaseGoods';
import { getCpList2, getCpList2t } from './catalogue/salesGoods';
import { getCpflList, getCpList3i } from './catalogue/stockGoods';
import {
  getCkList,
  getGhsList,
  getKhList,
  getYwyList,
  getYxbmListService,
  getZhList,
} from './company/choices';
import { getKhzhInfo } from './people/customers';
import { getCgdDxyfkGoodsList, getGhsInfo } from './people/suppliers';

/** What the shared parts of documents ask, answered from the device; see `AnsweredBy`. */
export const offlineAnswers: Answers = {
  '/common/company/goods/list1': getCpList1,
  '/common/company/goods/list1t': getCpList1t,
  '/common/company/goods/list2': getCpList2,
  '/common/company/goods/list2t': getCpList2t,
  '/common/company/goods/list3i': getCpList3i,
  '/category/list': getCpflList,
  '/customer/promotion/list': getKhHdList,
  '/common/customer/get/one': ({ id }) => getKhzhInfo(id),
  '/business/sale/customer/info': ({ customerId, goodsIdList }) =>
    lookingUp(async ({ companyId }) => {
      const units = await getDdwGus({ companyId, customerId, goodsIdList });
      return Object.entries(units).map(([goodsId, gus]) => ({ goodsId: Number(goodsId), gus }));
    }),
  '/customer/name/list': ({ keyword }) => getKhList({ keyword }),
  '/common/supplier/get/one': async ({ id }) => {
    const { item, ...result } = await getGhsInfo(id);
    return { ...result, item: item && { ...item, supplierAccount: item.supplierAccount[0] } };
  },
  '/purchase/orient/goods': ({ supplierId }) => getCgdDxyfkGoodsList(supplierId),
  '/common/supplier/list': ({ keyword }) => getGhsList({ keyword }),
  '/common/warehouse/list': getCkList,
  '/common/sale/partment/list': getYxbmListService,
  '/common/company/worker/list/by/jobtitle/type': getYwyList,
  '/company/cash/account/list': async () => {
    const { item: list, ...result } = await getZhList();
    return { ...result, item: list && { list, total: list.length } };
  },
};
