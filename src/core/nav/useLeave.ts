import { type NavigationAction, useNavigation, usePreventRemove } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { alertBox } from '../ui';
import { replaceRoute, type TabName } from './openRoute';
import type { RouteName, RouteParams } from './routes';

/** A route, or one with its parameters. */
type Target =
  RouteName | TabName | { [Name in RouteName]: { name: Name; params: RouteParams[Name] } }[RouteName];

export interface LeaveQuestion {
  title?: string;
  text: string;
  stay: string;
  go: string;
  /** Where `go` leads instead of where the step back would. */
  to?: Target;
}

interface LeaveRules {
  /** Where a step back leads instead of the previous screen; the system's own may go on leading there. */
  to?: Target | { header: Target; system?: Target };
  /** Asked at every step back: null lets it pass, "silent" swallows it, a question leaves it to the user. */
  hold?: () => null | 'silent' | LeaveQuestion;
}

const stepsBack = ['GO_BACK', 'POP', 'POP_TO_TOP'];

/** After a reload the browser's arrow no longer knows the screens before this one: it aims a reset at the whole stack. */
const isStepBack = ({ type, target }: NavigationAction) =>
  stepsBack.includes(type) || (type === 'RESET' && target !== undefined);

/** Set while the title bar's own arrow steps back, so that a screen can tell it from the system's gesture. */
let byHeader = false;

export function stepBackByHeader(back: () => void): void {
  byHeader = true;
  try {
    back();
  } finally {
    byHeader = false;
  }
}

/**
 * Guards the way back out of a screen. Only steps back are held: a planned `openRoute` or `resetTo` passes. After
 * `release()` everything passes, for the moment when the work is saved.
 */
export function useLeave({ to, hold }: LeaveRules): { release: () => void } {
  const navigation = useNavigation();
  const released = useRef(false);
  const asking = useRef(false);

  const go = (action: NavigationAction, fromHeader: boolean, asked?: Target) => {
    released.current = true;
    const byWay = typeof to === 'object' && 'header' in to ? (fromHeader ? to.header : to.system) : to;
    const target = asked ?? byWay;
    // After a reload the target may not lie below: put on top, it would lead back here again.
    if (typeof target === 'object') replaceRoute(target.name, target.params as never);
    else if (target) replaceRoute(target as TabName);
    else navigation.dispatch(action);
    // The screen may stay mounted, as tabs do.
    released.current = false;
  };

  usePreventRemove(to !== undefined || hold !== undefined, ({ data }) => {
    if (released.current || !isStepBack(data.action)) {
      navigation.dispatch(data.action);
      return;
    }
    const fromHeader = byHeader;
    const held = hold?.() ?? null;
    if (held === null) go(data.action, fromHeader);
    if (held === null || held === 'silent' || asking.current) return;
    asking.current = true;
    const answer = (leave: boolean) => {
      asking.current = false;
      if (leave) go(data.action, fromHeader, held.to);
    };
    alertBox({
      title: held.title,
      text: held.text,
      buttons: [
        { text: held.go, onPress: () => answer(true) },
        { text: held.stay, bold: true, onPress: () => answer(false) },
      ],
    });
  });

  return {
    release: useCallback(() => {
      released.current = true;
    }, []),
  };
}
