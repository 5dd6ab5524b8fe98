import type { NumberLike } from '@/core/numbers';
import type { StockLine } from '@/documents/rules';

export interface ListedAppeal {
  id: number;
  brand?: string;
  /** The business area. */
  pca?: string;
  number?: NumberLike;
  status?: number;
}

export interface StoredAppeal {
  brandName?: string;
  appealAreaList?: { name: string }[];
  productionDealerAppeal?: { appealTime?: string; status?: number; phone?: string; appealNote?: string };
  productionDealerAppealGoods?: {
    id: number;
    goodsName?: string;
    brandName?: string;
    barcode?: string;
    unit?: string;
    packNorms?: string;
  }[];
  evidenceFiles?: { url?: string };
}

/** A list and a single appeal have words of their own for what waits. */
export const appealState = (status: number | undefined, waiting: string) =>
  status === 0 ? waiting : '已处理';

/** What the goods picker hands over beside a line's own fields. */
export type AppealGoods = StockLine & { platGoodsId?: number; brandId?: number; barcode?: string };

export interface AppealForm {
  /** From the province down. */
  region: readonly { label: string; value: string }[];
  goods: readonly AppealGoods[];
  phone: string;
  note: string;
  /** What proves it; one at most. */
  files: readonly { url: string; fileName: string; suffix?: string }[];
}

/** Of two problems the later one speaks. */
export function appealProblem({ region, goods }: AppealForm): string | undefined {
  if (goods.length === 0) return '请先选择产品';
  const unknown = goods.find(({ platGoodsId }) => !platGoodsId);
  if (unknown) return `${unknown.goodsName}不在平台产品库中，不能申诉！`;
  return region.length === 0 ? '请先选择业务区域' : undefined;
}

export function appealBody({ region, goods, phone, note, files: [file] }: AppealForm) {
  return {
    appealNote: note,
    brandId: goods[0]?.brandId ?? ('' as const),
    districtList: region.map(({ value }) => value),
    files: null,
    goods: goods.map(({ platGoodsId, goodsName }) => ({ goodsId: platGoodsId, goodsName })),
    miniioFile: file ?? {},
    phone,
  };
}
