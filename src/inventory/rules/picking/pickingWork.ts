import { numberOf } from '@/core/numbers';
import { orderedText } from '@/documents/rules';
import {
  firstToPick,
  type GoodsInHand,
  inHand,
  nextToPick,
  type PickingGoods,
  placeOf,
  withPicked,
} from './pickingGoods';

/** The goods of a document, and a copy of the one that is picked now. */
interface PickingWork {
  list: readonly GoodsInHand[];
  goods?: GoodsInHand;
}

/** What follows a check-out: the goods before or after, a pause, or the end of the picking. */
export type PickingStep = 'previous' | 'next' | 'pause' | 'finish';

export function openedPicking(found: readonly PickingGoods[] = []): PickingWork {
  const list = found.map(inHand);
  return { list, goods: firstToPick(list) };
}

/** After goods were checked out on the screen; `end` says that there are none in that direction. */
export function steppedOn(
  work: PickingWork,
  picked: GoodsInHand,
  step: 'previous' | 'next',
): PickingWork & { end?: string } {
  const list = withPicked(work.list, picked);
  const goods = nextToPick(list, placeOf(picked), step === 'next' ? 1 : -1);
  if (goods) return { list, goods };
  return {
    list,
    goods: { ...picked, done: true },
    end: step === 'next' ? '已经到最后一个!' : '已经到第一个!',
  };
}

/** After goods were scanned and checked out: they are in hand now. */
export function scannedIn({ list }: PickingWork, scanned: GoodsInHand): PickingWork {
  // As the scanner's fields left them: they may be counted in another unit than they were ordered in.
  const goods = { ...scanned, done: true };
  return { list: withPicked(list, goods), goods };
}

/** The same goods of the document, whatever place it has now. */
const lineOf = ({ goodsId, gift, promotionId }: PickingGoods) =>
  [goodsId, gift || 0, promotionId || 0].join();

/**
 * The picking of an order that was changed since it was opened, and what is different; nothing where it was not. The goods
 * in hand keep what was picked of them, and a changed one is taken in hand.
 */
export function changedPicking(
  { list, goods }: PickingWork,
  found: readonly PickingGoods[],
): { work: PickingWork; changes: string[] } | undefined {
  const now = found.map((one) => {
    const opened = inHand(one);
    return goods && lineOf(one) === lineOf(goods) ? { ...opened, items: goods.items } : opened;
  });
  const ordered = (goodsList: readonly GoodsInHand[], line: string) =>
    goodsList.find((one) => lineOf(one) === line);
  const isChanged = (line: string) =>
    numberOf(ordered(list, line)?.basicNumber) !== numberOf(ordered(now, line)?.basicNumber);
  const changed = [...new Set([...list, ...now].map(lineOf))].filter(isChanged);
  if (changed.length === 0) return undefined;

  const next = now.find((one) => changed.includes(lineOf(one)));
  return {
    work: {
      list: now,
      goods: next ?? now.find((one) => goods && lineOf(one) === lineOf(goods)) ?? firstToPick(now),
    },
    changes: changed.map((line) => {
      const [before, after] = [ordered(list, line), ordered(now, line)];
      if (!after) return `${before?.goodsName}：已取消`;
      return `${after.goodsName}：${before ? `${orderedText(before)}改为` : '新增'}${orderedText(after)}`;
    }),
  };
}
