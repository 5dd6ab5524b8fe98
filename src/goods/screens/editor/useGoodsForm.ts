import { useEffect, useRef, useState } from 'react';
import { alertBox, toast } from '@/core/ui';
import type { PhotoSlots } from '../../rules/goodsRecord';
import type { CompanyGoods } from '../../rules/goodsTypes';
import { type Change, isNumberText, type Priced, renameBaseUnit } from '../../rules/unitsAndPrices';
import type { OpenedGoods } from './loadGoods';

/** Fields that take numbers only. */
export type CheckedField = 'arrivePrice' | 'price' | 'indx' | 'days';

export interface GoodsForm {
  goods: CompanyGoods;
  photos: PhotoSlots;
  stored: CompanyGoods;
  /** The goods as it stands after the last change, for answers that come late. */
  current: () => CompanyGoods;
  change: (fields: Partial<CompanyGoods>) => void;
  /** Takes a typed number; a text that is none leaves the field as it was. */
  changeNumber: (field: CheckedField, text: string) => void;
  /** Changes units and prices; false when the change was refused, with the reason on screen. */
  changeUnits: (run: (goods: Priced) => Change) => boolean;
  renameUnit: (name: string) => boolean;
  setPhotos: (photos: PhotoSlots) => void;
  restart: (opened: OpenedGoods) => void;
}

const refusedMs = 1000;

export function useGoodsForm(opened: OpenedGoods): GoodsForm {
  const [form, setForm] = useState(opened);
  const { goods, photos, stored } = form;
  const latest = useRef(goods);
  useEffect(() => {
    latest.current = goods;
  });
  const change = (fields: Partial<CompanyGoods>) =>
    setForm((before) => ({ ...before, goods: { ...before.goods, ...fields } }));
  const take = (result: Change, refuse: (words: string) => void): boolean => {
    if (result.refused !== undefined) refuse(result.refused);
    else change(result.goods);
    return result.refused === undefined;
  };
  return {
    goods,
    photos,
    stored,
    current: () => latest.current,
    change,
    changeNumber: (field, text) => {
      if (isNumberText(text)) change({ [field]: text });
      else toast.fail('请输入正确的数字！', refusedMs);
    },
    changeUnits: (run) => take(run(goods), (words) => toast.fail(words, refusedMs)),
    renameUnit: (name) => take(renameBaseUnit(goods, name), (text) => alertBox({ text })),
    setPhotos: (next) => setForm((before) => ({ ...before, photos: next })),
    restart: setForm,
  };
}
