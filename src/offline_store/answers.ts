import type { Answers, ApiResult } from '@/core/api';
import { lookingUp, refused } from './answering';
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
import { getCgthdDetail, getXsthdDetail } from './documents/documentDetails';
import { getKhzhInfo } from './people/customers';
import { getCgdDxyfkGoodsList, getGhsInfo } from './people/suppliers';

/** The details of returns answer empty lists for one that is not there: a form must not open with them. */
async function found<Stored>(detail: Promise<ApiResult<object>>): Promise<ApiResult<Stored>> {
  const { item, ...result } = await detail;
  if (result.code !== 0) return result;
  // A row's type says of every column that it may be null; these were written with the return.
  return item && 'id' in item ? { ...result, item: item as Stored } : refused('业务单未找到！');
}

/** What the shared parts of documents ask, answered from the device; see `AnsweredBy`. */
export const offlineAnswers: Answers = {
  '/common/company/goods/list1': getCpList1,
  '/common/company/goods/list1t': getCpList1t,
  // Goods that the company has switched off are sold nowhere.
  '/common/company/goods/list2': (query) => getCpList2({ goodsValid: 1, ...query }),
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
  '/business/sale/back/detail': ({ businessId }) => found(getXsthdDetail(businessId)),
  '/purchase/return/goods/detail': (id) => found(getCgthdDetail(id)),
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
