import { numberOf } from '@/core/numbers';
import type { GoodsLine } from './goodsLine';

export const promotionNames: Record<number, string> = { 1: '满减', 2: '满赠', 3: '特价' };

function promotionName(line: Partial<GoodsLine>): string {
  if (line.gift === 1 && line.giftFrom === 0) return '活动赠品';
  if (line.gift === 1 && line.giftFrom === 1) return '手动赠品';
  if (line.orientId) {
    if (line.orientType === 1) return '预存款';
    return numberOf(line.orientNumber) > 0 ? `预存货:${line.orientNumber}` : '预存货';
  }
  return (line.promotionId && promotionNames[line.promotionType ?? 0]) || '';
}

function orientedName(line: Partial<GoodsLine>, showRemaining: boolean): string {
  if (line.gift === 1) return '赠品';
  if (!line.orientId) return '';
  if (line.orientType === 1) return '预存款';
  if (line.orientType !== 2) return '';
  return showRemaining ? `预存货:${line.remainNumber ?? 0}` : '预存货';
}

function bracketed(name: string, plain: boolean): string {
  return name && !plain ? `[${name}]` : name;
}

/** The gift, pre-payment or promotion that a line stands under. */
export function getPromotionNote(line: Partial<GoodsLine>, plain = false): string {
  return bracketed(promotionName(line), plain);
}

/** The same for goods of purchase and stock work. */
export function getOrientedNote(
  line: Partial<GoodsLine> | null | undefined,
  showRemaining = true,
  plain = false,
): string {
  return line ? bracketed(orientedName(line, showRemaining), plain) : '';
}

/** The same, told more closely, over the quantities of a goods in purchase and stock work. */
export function getQuantityNote(line: Partial<GoodsLine>): string {
  const keepsGoods = line.orientType === 2;
  if (line.promotionId && line.promotionType === 4) {
    return keepsGoods ? `[存货:${line.orientRemainNumber ?? ''}]` : '[定向存款]';
  }
  if (line.promotionId) return bracketed(promotionNames[line.promotionType ?? 0] ?? '', false);
  if (!line.orientId) return '';
  return keepsGoods ? '[定向预存货]' : '[定向预存款]';
}
