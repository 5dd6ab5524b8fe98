import { createContext, type RefObject, useCallback, useContext, useEffect, useRef, useState } from 'react';
import { useLatest } from '../useLatest';
import { alertBox, type Dialog, dialogs } from './overlay/dialogs';
import { toast } from './overlay/toast';

export interface LeaveQuestion {
  title?: string;
  text: string;
  stay: string;
  go: string;
  /** Leads elsewhere than the step back would. */
  leave?: () => void;
}

/**
 * What a part of a screen or sheet does about a step back: nothing, swallow it, lead elsewhere, or leave it to the user.
 */
export type Hold = () => null | 'silent' | (() => void) | LeaveQuestion;

type Register = (hold: Readonly<RefObject<Hold>>) => () => void;

/** Provided by whatever can be left: a screen or a sheet. */
export const Leaving = createContext<Register>(() => () => undefined);

/** Asked before a step back, or a tap beside the sheet, takes this content off the screen. */
export function useHold(hold: Hold, active = true): void {
  const register = useContext(Leaving);
  const latest = useLatest(hold);
  useEffect(() => (active ? register(latest) : undefined), [register, active]);
}

/** Keeps the user while an answer is on its way that decides about his work: a refusal would find it gone. */
export function useStay(busy: boolean): void {
  useHold(() => {
    toast.info('正在提交，请稍等！', 1000);
    return 'silent';
  }, busy);
}

/** All that holds the user in one screen or sheet. */
export function useHolds() {
  const holds = useRef<readonly Readonly<RefObject<Hold>>[]>([]);
  const [held, setHeld] = useState(false);
  const register = useCallback<Register>((hold) => {
    const set = (next: typeof holds.current) => {
      holds.current = next;
      setHeld(next.length > 0);
    };
    set([...holds.current, hold]);
    return () => set(holds.current.filter((other) => other !== hold));
  }, []);
  const asked = useRef<Dialog>(undefined);
  /** Runs `go` unless a part holds the user. */
  const leave = useCallback((go: () => void) => {
    // On a slow phone a second step back comes before the question has been drawn.
    if (asked.current && dialogs.get().includes(asked.current)) return;
    const answers = holds.current.map((hold) => hold.current());
    if (answers.includes('silent')) return;
    const question = answers.find((answer) => typeof answer === 'object' && answer !== null);
    const elsewhere = answers.find((answer) => typeof answer === 'function');
    if (!question) {
      (elsewhere ?? go)();
      return;
    }
    alertBox({
      title: question.title,
      text: question.text,
      buttons: [
        { text: question.go, onPress: question.leave ?? elsewhere ?? go },
        { text: question.stay, bold: true },
      ],
    });
    asked.current = dialogs.get().at(-1);
  }, []);
  return { register, held, leave };
}
