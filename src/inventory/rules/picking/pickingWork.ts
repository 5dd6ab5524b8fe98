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
