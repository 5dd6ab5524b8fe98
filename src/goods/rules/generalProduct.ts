import type { NumberLike } from '@/core/numbers';
import { problemsOf } from '@/core/problem';
import type { ChildGoods, TypePrice } from '@/documents';
import { type InBasket, isSameGoods } from '@/documents/rules';

/** Goods that stand for several others. */
export interface GeneralProduct {
  id: number;
  code?: string | null;
  name: string;
  unit?: string | null;
  barcode?: string | null;
  packNorms?: string | null;
  /** The landed price. */
  arrivePrice?: NumberLike;
  /** The retail price. */
  price?: NumberLike;
  goodsPriceList?: TypePrice[] | null;
}

type ChosenChild = InBasket<ChildGoods>;

/** One that is being put together. */
export interface NewGeneralProduct {
  name: string;
  children: readonly ChosenChild[];
}

export const generalProblems = ({ name, children }: NewGeneralProduct) =>
  problemsOf<keyof NewGeneralProduct>(
    [!name, 'name', '请输入总产品名称'],
    [children.length === 0, 'children', '请选择产品'],
  );

/** What is sent of a child; the quantity of the picker means nothing here. */
export type SentChild = Omit<ChildGoods, 'code' | 'name' | 'barcode' | 'note' | 'goodsPriceList'> & {
  priceList: Omit<TypePrice, 'priceTypeName'>[];
};

export function addChildren(chosen: readonly ChosenChild[], picked: readonly ChosenChild[]): ChosenChild[] {
  const all = [...chosen];
  for (const child of picked) if (!all.some((line) => isSameGoods(line, child))) all.push(child);
  return all;
}

export function removeChild(chosen: readonly ChosenChild[], gone: ChosenChild): ChosenChild[] {
  return chosen.filter((line) => (gone.id ? line.id !== gone.id : !isSameGoods(line, gone)));
}

export function sentChild(child: ChosenChild): SentChild {
  const { code, name, barcode, note, basicNumber, goodsPriceList, ...rest } = child;
  return { ...rest, priceList: (goodsPriceList ?? []).map(({ priceTypeName, ...price }) => price) };
}
