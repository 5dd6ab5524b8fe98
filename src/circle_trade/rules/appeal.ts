import type { NumberLike } from '@/core/numbers';
import { problemsOf } from '@/core/problem';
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

/** The user hears of the goods first, though they stand below the region. */
export function appealProblems({ region, goods }: AppealForm) {
  const unknown = goods.find(({ platGoodsId }) => !platGoodsId);
  return problemsOf<keyof AppealForm>(
    [goods.length === 0, 'goods', '请先选择产品'],
    [unknown !== undefined, 'goods', `${unknown?.goodsName}不在平台产品库中，不能申诉！`],
    [region.length === 0, 'region', '请先选择业务区域'],
  );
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
