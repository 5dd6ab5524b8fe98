import type { NumberLike } from '@/core/numbers';

/** When a worker need not come. */
export interface RestRule {
  /** Weekdays from 1, Monday, to 7 with commas between. */
  customWeekDays?: string;
  monthOffDays?: NumberLike;
  /** A day in the week from which big and small weeks alternate. */
  cycleWeekendStart?: string;
  /** Set when that week is a big one. */
  cycleTurn?: NumberLike;
}

interface Shift {
  id: number;
  name: string;
  /** hh:mm; a start later than the end means that the shift ends on the next day. */
  startTime?: string;
  endTime?: string;
  /** A position text; without a second number the worker may punch anywhere. */
  location?: string;
  type: number;
  offRule?: RestRule;
}

/** The punches of one day's shift. */
interface Punches {
  clockTime?: string;
  offClockTime?: string;
}

/** What the service asks of a worker and what he has punched around today. */
export interface AttendanceRule extends Shift {
  /** Codes that open and close windows and ask for reasons: of today and tomorrow, and of yesterday. */
  todNeed?: NumberLike;
  yesNeed?: NumberLike;
  today?: Punches;
  yesterday?: Punches;
  tomorrow?: Punches;
  /** The rule as it was yesterday. */
  yesRule?: Shift & RestRule;
}

/** What the screen shows and sends of the rule that holds for a window. */
export interface RuleInUse extends Shift {
  rest?: RestRule;
}

/** Yesterday's shift goes by yesterday's rule, every other by the rule itself. */
export function ruleInUse(rule: AttendanceRule, day: string, today: string): RuleInUse {
  const { yesRule } = rule;
  return day < today && yesRule
    ? { ...yesRule, rest: yesRule.offRule && yesRule }
    : { ...rule, rest: rule.offRule };
}
