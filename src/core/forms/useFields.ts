import { type RefObject, useCallback, useState } from 'react';
import type { TextInput } from 'react-native';
import type { Problem } from '../problem';
import { useTypedState } from '../useTypedState';
import { useInputs } from './useInputs';

/** Fields that take any text. */
export type TextName<Values> = {
  [Name in keyof Values]-?: string extends Values[Name] ? Name : never;
}[keyof Values] &
  string;

export interface Fields<Values> {
  values: Values;
  /** A function is given the values as they are by then: an answer may come long after it was asked for. */
  change: (changes: Partial<Values> | ((now: Values) => Partial<Values>)) => void;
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
  /** Marks what a check found wrong, leads the user to the first field, and hands its words to `useSubmit`. */
  point: (found: Problem | readonly Problem[] | undefined) => string | undefined;
  /** For `Pointed` around rows that are no text fields. */
  problemOf: (name: string) => Problem | undefined;
  /** Takes the mark off what the user has just set right, where no field of this name has changed. */
  mended: (name: string) => void;
}

/** The typed values of a form. */
export function useFields<Values extends object>(start: Values): Fields<Values> {
  const { value: values, current, change: changeValues } = useTypedState(start);
  const [problems, setProblems] = useState<readonly Problem[]>([]);
  const inputOf = useInputs();
  const problemOf = useCallback((name: string) => problems.find(({ field }) => field === name), [problems]);
  const unmark = useCallback((mended: (name: string) => boolean) => {
    setProblems((marked) =>
      marked.some(({ field }) => mended(field)) ? marked.filter(({ field }) => !mended(field)) : marked,
    );
  }, []);
  const change = useCallback(
    (given: Partial<Values> | ((now: Values) => Partial<Values>)) => {
      const changes = typeof given === 'function' ? given(current()) : given;
      changeValues((now) => ({ ...now, ...changes }));
      unmark((name) => name in changes);
    },
    [unmark],
  );
  return {
    values,
    change,
    field: (name, next) => ({
      value: String(values[name] ?? ''),
      onChangeText: (text) => change({ [name]: text } as Partial<Values>),
      inputRef: inputOf(name),
      next: next && inputOf(next),
      error: problemOf(name)?.mark ?? problemOf(name)?.text,
    }),
    point(found) {
      const all = [found ?? []].flat();
      setProblems(all);
      const [first] = all;
      if (first) inputOf(first.field).current?.focus();
      return first?.text;
    },
    problemOf,
    mended: (name) => unmark((marked) => marked === name),
  };
}
