import { type RefObject, useState } from 'react';
import type { TextInput } from 'react-native';
import type { Problem } from '../problem';
import { useInputs } from './useInputs';

/** Fields that take any text. */
export type TextName<Values> = {
  [Name in keyof Values]-?: string extends Values[Name] ? Name : never;
}[keyof Values] &
  string;

export interface Fields<Values> {
  values: Values;
  change: (changes: Partial<Values>) => void;
  /** What a Field or CellField needs; the return key leads to `next`. */
  field: (
    name: TextName<Values>,
    next?: TextName<Values>,
  ) => {
    value: string;
    onChangeText: (text: string) => void;
    inputRef: RefObject<TextInput | null>;
    next?: RefObject<TextInput | null>;
    error?: string;
  };
  /** Marks the field that a check found wrong, leads the user there, and hands the words to `useSubmit`. */
  point: (problem: Problem | undefined) => string | undefined;
  /** For `Pointed` around rows that are no text fields. */
  problemOf: (name: string) => Problem | undefined;
}

/** The typed values of a form. */
export function useFields<Values extends object>(start: Values): Fields<Values> {
  const [values, setValues] = useState(start);
  const [problem, setProblem] = useState<Problem>();
  const inputOf = useInputs();
  const problemOf = (name: string) => (problem?.field === name ? problem : undefined);
  const change = (changes: Partial<Values>) => {
    setValues((before) => ({ ...before, ...changes }));
    if (problem && problem.field in changes) setProblem(undefined);
  };
  return {
    values,
    change,
    field: (name, next) => ({
      value: String(values[name] ?? ''),
      onChangeText: (text) => change({ [name]: text } as Partial<Values>),
      inputRef: inputOf(name),
      next: next && inputOf(next),
      error: problemOf(name)?.text,
    }),
    point(found) {
      setProblem(found);
      if (found) inputOf(found.field).current?.focus();
      return found?.text;
    },
    problemOf,
  };
}
