import { type LeaveQuestion as Question, useHold } from '../ui';
import { replaceRoute, type TabName } from './openRoute';
import type { RouteName, RouteParams } from './routes';
import { steppedBy } from './steps';

/** A route, or one with its parameters. */
type Target =
  RouteName | TabName | { [Name in RouteName]: { name: Name; params: RouteParams[Name] } }[RouteName];

export interface LeaveQuestion extends Omit<Question, 'leave'> {
  /** Where `go` leads instead of where the step back would. */
  to?: Target;
}

interface LeaveRules {
  /** Where a step back leads instead of the previous screen; the system's own may go on leading there. */
  to?: Target | { header: Target; system?: Target };
  /** Asked at every step back: null lets it pass, "silent" swallows it, a question leaves it to the user. */
  hold?: () => null | 'silent' | LeaveQuestion;
}

/** After a reload the target may not lie below: put on top, it would lead back here again. */
const leadTo = (target: Target | undefined) =>
  target &&
  (() =>
    typeof target === 'object'
      ? replaceRoute(target.name, target.params as never)
      : replaceRoute(target as TabName));

/** Says what a step back out of this screen does. Only those of the user are held: wherever the client leads him, he goes. */
export function useLeave({ to, hold }: LeaveRules): void {
  useHold(
    () => {
      const byWay =
        typeof to === 'object' && 'header' in to ? (steppedBy() === 'arrow' ? to.header : to.system) : to;
      const answer = hold?.() ?? null;
      if (answer === 'silent') return answer;
      if (!answer) return leadTo(byWay) ?? null;
      const { to: asked = byWay, ...question } = answer;
      return { ...question, leave: leadTo(asked) };
    },
    to !== undefined || hold !== undefined,
  );
}
