import { type Ref, type RefObject, useCallback, useContext, useEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { Leaving } from '../leaving';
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

/** The screen or sheet whose fields were typed in last. */
let typedIn: unknown;

/** Lets the whole box of a field start typing, and tells the box when it is typed in. */
export function useFieldFocus({ inputRef, autoFocus, onFocus, onBlur }: Handlers): FieldFocus {
  const [focused, setFocused] = useState(false);
  const place = useContext(Leaving);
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
    typedIn = undefined;
    // Whoever has tapped another field of the sheet while it was rising keeps that one.
    return onceAtRest(() => typedIn !== place && input.current?.focus());
  }, [autoFocus, place]);
  return {
    focused,
    focus: () => input.current?.focus(),
    bind: {
      inputRef: setInput,
      onFocus: () => {
        typedIn = place;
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
