/** What a check found wrong in a form, and the words for it. */
export interface Problem<Field extends string = string> {
  field: Field;
  text: string;
}

type Test<Field extends string> = readonly [wrong: boolean, field: Field, text: string];

/** The tests stand in the order in which the user hears of them. */
export function problemsOf<Field extends string>(...tests: Test<Field>[]): Problem<Field>[] {
  return tests.filter(([wrong]) => wrong).map(([, field, text]) => ({ field, text }));
}

export function firstProblem<Field extends string>(...tests: Test<Field>[]): Problem<Field> | undefined {
  return problemsOf(...tests)[0];
}

/** Said to a press that depends on what has not come yet. */
export const notLoaded = '数据还没有加载，请稍后再试！';
