import { useSyncExternalStore } from 'react';

/** A value that lives outside the component tree, for what plain functions put on the screen. */
export interface Store<Value> {
  get: () => Value;
  set: (value: Value) => void;
  use: () => Value;
  /** Resolves as soon as this holds, at once if it does. */
  until: (holds: (value: Value) => boolean) => Promise<void>;
}

export function createStore<Value>(start: Value): Store<Value> {
  let value = start;
  const listeners = new Set<() => void>();
  const get = () => value;
  const subscribe = (listener: () => void) => {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  };
  return {
    get,
    set: (next) => {
      value = next;
      for (const listener of listeners) listener();
    },
    use: () => useSyncExternalStore(subscribe, get, get),
    until: (holds) =>
      new Promise((resolve) => {
        const look = () => {
          if (!holds(value)) return;
          listeners.delete(look);
          resolve();
        };
        listeners.add(look);
        look();
      }),
  };
}
