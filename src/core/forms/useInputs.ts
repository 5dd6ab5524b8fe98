import { createRef, type RefObject, useState } from 'react';
import type { TextInput } from 'react-native';

type Input = RefObject<TextInput | null>;

/** The inputs of a form by name, for the return key and for checks that lead to a field. */
export function useInputs(): (name: string) => Input {
  const [inputs] = useState(() => new Map<string, Input>());
  return (name) => {
    const input = inputs.get(name) ?? createRef<TextInput>();
    inputs.set(name, input);
    return input;
  };
}
