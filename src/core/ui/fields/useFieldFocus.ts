import { type Ref, type RefObject, useCallback, useEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { onceAtRest } from '../overlay/layers';

interface Handlers {
  inputRef?: Ref<TextInput>;
  autoFocus?: boolean;
  onFocus?: () => void;
  onBlur?: () => void;
}

interface FieldFocus {
  focused: boolean;
  focus: () => void;
  /** For the input inside the box. */
  bind: { inputRef: Ref<TextInput>; onFocus: () => void; onBlur: () => void };
}

/** Lets the whole box of a field start typing, and tells the box when it is typed in. */
export function useFieldFocus({ inputRef, autoFocus, onFocus, onBlur }: Handlers): FieldFocus {
  const [focused, setFocused] = useState(false);
  const input: RefObject<TextInput | null> = useRef(null);
  const setInput = useCallback(
    (element: TextInput | null) => {
      input.current = element;
      if (typeof inputRef === 'function') inputRef(element);
      else if (inputRef) inputRef.current = element;
    },
    [inputRef],
  );
  useEffect(() => (autoFocus ? onceAtRest(() => input.current?.focus()) : undefined), [autoFocus]);
  return {
    focused,
    focus: () => input.current?.focus(),
    bind: {
      inputRef: setInput,
      onFocus: () => {
        setFocused(true);
        onFocus?.();
      },
      onBlur: () => {
        setFocused(false);
        onBlur?.();
      },
    },
  };
}
