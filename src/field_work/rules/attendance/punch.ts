import { dklocationRange, locationRange } from '@/core/constants';
import { checkPosition, type LocatedFix, type PointText, readPosition } from '@/core/position';
import { type AttendanceRule, type RuleInUse, ruleInUse } from './attendanceRule';
import {
  type Clock,
  type ClockWindow,
  computeClockWindows,
  lateOrEarly,
  type PunchType,
} from './clockWindows';

/** The rule that a worker punches under, and what he can punch. */
export interface Offer {
  rule: AttendanceRule;
  clock: Clock;
}

type Place = Pick<LocatedFix, 'latitude' | 'longitude' | 'address'>;

export interface Punch {
  where: Place;
  day: string;
  ruleId: number;
  overRange: number;
}

export interface Refusal {
  text: string;
  /** Heads the words where they have to be read before the next try; the others pass by. */
  title?: string;
  ms?: number;
}

function isAway({ location }: RuleInUse, position: PointText): boolean {
  const place = readPosition(location);
  return place !== undefined && checkPosition(place, position, dklocationRange) === 'moved';
}

/** 0 without a position, 1 too far from the place of the rule, 2 there, or without a place. */
export const overRange = (rule: RuleInUse, position: PointText | null) =>
  position ? (isAway(rule, position) ? 1 : 2) : 0;

/** Whether the chosen window can be punched at this second; a screen that was left open still offers a former one. */
export function isOpen({ chosen, today }: Clock, now: string): boolean {
  if (!chosen.type || today !== now.slice(0, 10)) return false;
  const [from, to] = chosen.type === 1 ? [chosen.bf, chosen.hf] : [chosen.hf, chosen.af];
  return from <= now && now < to;
}

/**
 * What is on offer by now: the same as long as it holds, so that a screen that stays open tells what can be punched. What
 * was chosen stays while it can be.
 */
export function offerAt(offer: Offer, now: string): Offer {
  const { rule, clock } = offer;
  // The punches in the rule are counted from its day: another day needs it anew.
  if (clock.today !== now.slice(0, 10)) return offer;
  const next = computeClockWindows(rule, now);
  const isChosen = ({ type, day }: Clock['chosen']) => type === clock.chosen.type && day === clock.chosen.day;
  const chosen = next.windows.find(isChosen) ?? next.chosen;
  const holds = isChosen(chosen) && next.windows.length === clock.windows.length;
  return holds ? offer : { rule, clock: { ...next, chosen } };
}

/** What was found out about the worker's place after his press. */
interface Found {
  state: ReturnType<typeof checkPosition> | 'no fix';
  fresh?: Place;
  /** The position on the screen by now: its address may have come later than the fresh one. */
  held: Place | null;
}

/** What a press leads to: a refusal, or the punch and why it needs a reason. */
export function punchAt(
  { rule, clock }: Offer,
  chosen: ClockWindow,
  { state, fresh, held }: Found,
  now: string,
): { refused: Refusal } | { punch: Punch; why: 0 | PunchType } {
  const refused = (text: string, title = '警告') => ({ refused: { text, title } });
  if (!fresh) return { refused: { text: '未找到定位信息，不能打卡！', ms: 1000 } };
  if (state === 'unknown') return refused('定位出错，请重新操作！');
  if (state === 'moved') {
    return refused(`最新定位与位置信息偏差大于：${locationRange}米,位置信息更新为最新定位，请重新点击保存！`);
  }
  const inUse = ruleInUse(rule, chosen.day, clock.today);
  if (chosen.type === 1 && isAway(inUse, fresh)) {
    return refused(`当前位置大于${dklocationRange}米，不在打卡范围！`);
  }
  const where = held?.address ? held : fresh;
  if (!where.address) return refused('当前没有定位信息，无法打开！', '提示');
  return {
    punch: { where, day: chosen.day, ruleId: inUse.id, overRange: overRange(inUse, where) },
    why: lateOrEarly(chosen, now, rule, clock.today),
  };
}
