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

function loadStored(mode: GoodsMode, { id = 0, spId = 0, supplierId = 0 }: Source) {
  if (mode === 'new') return undefined;
  if (mode === 'edit') return apiRequest('/company/goods/detail', id);
  return apiRequest('/business/circle/purchase/goods/copy', { goodsId: spId, supplierCompanyId: supplierId });
}

/** What the editor starts with. A copy source that is refused leaves an empty form, stored goods do not. */
export async function loadGoods(mode: GoodsMode, source: Source): Promise<ApiResult<Opening>> {
  const [{ item: priceTypes = [], ...types }, reply] = await Promise.all([
    apiRequest('/common/price/type/list', {}),
    loadStored(mode, source),
  ]);
  if (types.code !== 0) return types;
  const blank = { code: 0, item: { priceTypes, opened: blankGoods } };
  if (!reply) return blank;

  const { item: stored, code, msg } = reply;
  if (code === 0 && stored) {
    return { code: 0, item: { priceTypes, opened: { ...preparedGoods(stored, mode), stored } } };
  }
  if (mode === 'edit') return { code, msg };
  scrollableAlert('提示', msg);
  return blank;
}
