import { numberOf } from '@/core/numbers';
import { orderedText } from '@/documents/rules';
import {
  firstToPick,
  type GoodsInHand,
  inHand,
  isSame,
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

/** Names the lines of a document, whatever place they have now. Those that are alike and have no id go by their order. */
function byName(list: readonly GoodsInHand[]): Map<string, GoodsInHand> {
  const lines = new Map<string, GoodsInHand>();
  for (const goods of list) {
    const { id, goodsId, gift, promotionId } = goods;
    let name = id ? `${id}` : [goodsId, gift || 0, promotionId || 0].join();
    while (lines.has(name)) name += '+';
    lines.set(name, goods);
  }
  return lines;
}

interface ChangedPicking {
  /** With what was picked of the goods that were in hand. Changed lines are to be picked again, and one is in hand now. */
  work: PickingWork;
  changes: string[];
  /** The goods that were in hand are ordered as before: they count as picked, and must be checked out for that. */
  stands: boolean;
}

/** The picking of an order that was changed since it was opened; nothing where it was not, or all of that is picked. */
export function changedPicking(
  { list, goods }: PickingWork,
  found: readonly PickingGoods[],
): ChangedPicking | undefined {
  const before = byName(list);
  const after = byName(found.map(inHand));
  const [last = ''] = [...before].find(([, one]) => goods && isSame(one, goods)) ?? [];
  const changeOf = (name: string): string | undefined => {
    const [old, one] = [before.get(name), after.get(name)];
    // What was told before holds until the line is picked again: else it would leave as it was ordered first.
    if (numberOf(old?.basicNumber) === numberOf(one?.basicNumber))
      return name === last || old?.done ? undefined : old?.changed;
    if (!one) return `${old?.goodsName}：已取消`;
    return `${one.goodsName}：${old ? `${orderedText(old)}改为` : '新增'}${orderedText(one)}`;
  };
  const changes = new Map<string, string>();
  for (const name of [...before.keys(), ...after.keys()]) {
    const changed = changeOf(name);
    if (changed) changes.set(name, changed);
  }
  if (changes.size === 0) return undefined;

  for (const [name, one] of after) {
    const changed = changes.get(name);
    const items = goods && name === last ? goods.items : one.items;
    after.set(name, { ...one, items, changed, done: !changed && (name === last || one.done) });
  }
  const now = [...after.values()];
  const again = [...changes.keys()].filter((name) => after.has(name));
  const next = again.includes(last) ? last : (again[0] ?? last);
  return {
    work: { list: now, goods: after.get(next) ?? firstToPick(now) },
    changes: [...changes.values()],
    stands: after.has(last) && !changes.has(last),
  };
}
