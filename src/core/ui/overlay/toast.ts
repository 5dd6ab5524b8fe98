import { createStore } from '../store';

type ToastKind = 'fail' | 'success' | 'info' | 'loading';

export interface ToastMessage {
  kind: ToastKind;
  text: string;
  /** Taps go nowhere during this stay of the user, but for the way back. */
  blocks?: object;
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

function say(kind: ToastKind, unsaid = '') {
  return (words: string, ms = usualMs): void => {
    const text = words || unsaid;
    const message = { kind, text };
    toasts.set({ ...toasts.get(), message });
    setTimeout(
      () => {
        if (toasts.get().message === message) toasts.set({ ...toasts.get(), message: undefined });
      },
      Math.max(ms, text.length * reading),
    );
  };
}

/** What went wrong behind a success, such as a reload, is said after it: it must not take the place of its word. */
export const successRead = () => toasts.until(({ message }) => message?.kind !== 'success');

/** Another one each time that the user steps back or goes on: nothing that he comes to waits for what he has left. */
export const stay = createStore({});
export const endStay = () => stay.set({});

/** Short words above the bottom bar. A new message takes the place of the last one. */
export const toast = {
  fail: say('fail', refusedSilently),
  success: say('success'),
  info: say('info', refusedSilently),
  /** Stays until the returned function is called. `blocks`: the stay that it holds up, or true for the present one. */
  loading(text = '请稍等', blocks: object | boolean = false): () => void {
    const message: ToastMessage = {
      kind: 'loading',
      text,
      blocks: blocks === true ? stay.get() : blocks || undefined,
    };
    toasts.set({ ...toasts.get(), loading: [...toasts.get().loading, message] });
    return () => {
      const { loading, ...rest } = toasts.get();
      toasts.set({ ...rest, loading: loading.filter((other) => other !== message) });
    };
  },
};
