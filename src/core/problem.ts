/** What a check found wrong in a form, and the words for it. */
export interface Problem<Field extends string = string> {
  field: Field;
  text: string;
}

type Test<Field extends string> = readonly [wrong: boolean, field: Field, text: string];

/** The tests stand in the order in which the user hears of them. */
export function firstProblem<Field extends string>(...tests: Test<Field>[]): Problem<Field> | undefined {
  const found = tests.find(([wrong]) => wrong);
  return found && { field: found[1], text: found[2] };
}
