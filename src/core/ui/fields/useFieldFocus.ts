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

/** Counts how often any field has begun to be typed in. */
let begun = 0;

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
  useEffect(() => {
    if (!autoFocus) return;
    const before = begun;
    // Whoever has tapped another field while the sheet was rising keeps that one.
    return onceAtRest(() => begun === before && input.current?.focus());
  }, [autoFocus]);
  return {
    focused,
    focus: () => input.current?.focus(),
    bind: {
      inputRef: setInput,
      onFocus: () => {
        begun++;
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
