import { useState } from 'react';
import { type Fields, useFields } from '@/core/forms';
import { alertBox, toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import type { PhotoSlots } from '../../rules/goodsRecord';
import type { CompanyGoods } from '../../rules/goodsTypes';
import { type Change, keptNumber, type Priced, renameBaseUnit } from '../../rules/unitsAndPrices';
import type { OpenedGoods } from './loadGoods';

/** Fields that take numbers only. */
export type CheckedField = 'arrivePrice' | 'price' | 'indx' | 'days';

export interface GoodsForm extends Omit<Fields<CompanyGoods>, 'values'> {
  goods: CompanyGoods;
  photos: PhotoSlots;
  /** The record as it came; empty for new goods. */
  stored: CompanyGoods;
  /** The goods as it stands after the last change, for answers that come late. */
  current: () => CompanyGoods;
  /** Takes a typed number; a text that is none leaves the field as it was. */
  changeNumber: (field: CheckedField, text: string) => void;
  /** Changes units and prices; false when the change was refused, with the reason on screen. */
  changeUnits: (run: (goods: Priced) => Change) => boolean;
  renameUnit: (name: string) => boolean;
  setPhotos: (photos: PhotoSlots) => void;
}

const refusedMs = 1000;

export function useGoodsForm(opened: OpenedGoods): GoodsForm {
  const { values: goods, ...fields } = useFields(opened.goods);
  const [photos, setPhotos] = useState(opened.photos);
  const latest = useLatest(goods);
  const take = (result: Change, refuse: (words: string) => void): boolean => {
    if (result.refused !== undefined) refuse(result.refused);
    else fields.change(result.goods);
    return result.refused === undefined;
  };
  return {
    ...fields,
    goods,
    photos,
    setPhotos,
    stored: opened.stored,
    current: () => latest.current,
    changeNumber: (field, text) => {
      const number = keptNumber(text);
      if (number === undefined) toast.fail('请输入正确的数字！', refusedMs);
      else fields.change({ [field]: number });
    },
    changeUnits: (run) => take(run(goods), (words) => toast.fail(words, refusedMs)),
    renameUnit: (name) => take(renameBaseUnit(goods, name), (text) => alertBox({ text })),
  };
}
