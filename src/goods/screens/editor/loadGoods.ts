import { type ApiResult, apiRequest } from '@/core/api';
import { scrollableAlert } from '@/core/ui';
import {
  emptyGoods,
  type GoodsMode,
  noPhotos,
  type PhotoSlots,
  preparedGoods,
} from '../../rules/goodsRecord';
import type { CompanyGoods, PriceType } from '../../rules/goodsTypes';

export interface OpenedGoods {
  goods: CompanyGoods;
  photos: PhotoSlots;
  /** The record as it came; empty for new goods. */
  stored: CompanyGoods;
}

export interface Opening {
  priceTypes: PriceType[];
  opened: OpenedGoods;
}

const blankGoods: OpenedGoods = { goods: emptyGoods, photos: noPhotos, stored: {} };

interface Source {
  id?: number;
  spId?: number;
  supplierId?: number;
}

/** What the editor starts with. A copy source that is refused leaves an empty form, stored goods do not. */
export async function loadGoods(mode: GoodsMode, source: Source): Promise<ApiResult<Opening>> {
  const { id = 0, spId = 0, supplierId = 0 } = source;
  const { item: priceTypes = [], ...types } = await apiRequest('/common/price/type/list', {});
  if (types.code !== 0) return types;
  const blank = { code: 0, item: { priceTypes, opened: blankGoods } };
  if (mode === 'new') return blank;

  const { item: stored, ...reply } =
    mode === 'edit'
      ? await apiRequest('/company/goods/detail', id)
      : await apiRequest('/business/circle/purchase/goods/copy', {
          goodsId: spId,
          supplierCompanyId: supplierId,
        });
  if (reply.code === 0 && stored) {
    return { code: 0, item: { priceTypes, opened: { ...preparedGoods(stored, mode), stored } } };
  }
  if (mode === 'edit') return { code: reply.code || 1, msg: reply.msg };
  scrollableAlert('提示', reply.msg);
  return blank;
}
