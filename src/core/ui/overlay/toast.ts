import { createStore } from '../store';

type ToastKind = 'fail' | 'success' | 'info' | 'loading';

export interface ToastMessage {
  kind: ToastKind;
  text: string;
  /** Taps go nowhere meanwhile, but for the way back. */
  blocks?: boolean;
}

interface Toasts {
  message?: ToastMessage;
  /** Each waits for its own end; the latest one shows. */
  loading: readonly ToastMessage[];
}

export const toasts = createStore<Toasts>({ loading: [] });

const usualMs = 2000;
/** Milliseconds that one character takes to read: the sums in a refused payment are long. */
const reading = 60;

/** The service refuses some things without a word. */
export const refusedSilently = '操作失败，请重试！';

/**
 * What no press has asked for, such as a reload, comes with `still`: it waits until the word of a success was read, and is
 * said if it still matters by then.
 */
function say(kind: ToastKind, unsaid = '') {
  return (words: string, ms = usualMs, still?: () => boolean): void => {
    const text = words || unsaid;
    const message = { kind, text };
    const show = () => {
      toasts.set({ ...toasts.get(), message });
      setTimeout(
        () => {
          if (toasts.get().message === message) toasts.set({ ...toasts.get(), message: undefined });
        },
        Math.max(ms, text.length * reading),
      );
    };
    if (still) void toasts.until(({ message: now }) => now?.kind !== 'success').then(() => still() && show());
    else show();
  };
}

let stay = {};
/** From one step of the user to the next: what he waits for there must not hold him up where he comes to. */
export const presentStay = (): object => stay;

export function endStay(): void {
  stay = {};
  const { loading, ...rest } = toasts.get();
  const others = loading.filter(({ blocks }) => !blocks);
  if (others.length < loading.length) toasts.set({ ...rest, loading: others });
}

function wait(text = '请稍等', blocks = false): () => void {
  const message: ToastMessage = { kind: 'loading', text, blocks };
  toasts.set({ ...toasts.get(), loading: [...toasts.get().loading, message] });
  return () => {
    const { loading, ...rest } = toasts.get();
    toasts.set({ ...rest, loading: loading.filter((other) => other !== message) });
  };
}

/** Short words above the bottom bar. A new message takes the place of the last one. */
export const toast = {
  fail: say('fail', refusedSilently),
  success: say('success'),
  info: say('info', refusedSilently),
  /** Stays until the returned function is called. */
  loading: (text?: string) => wait(text),
  /** The same, and taps wait too. What begins long after its press names the stay of that press. */
  blocking: (text?: string, during = stay) => (during === stay ? wait(text, true) : () => {}),
};
