/** What a check found wrong in a form, and the words for it. */
export interface Problem<Field extends string = string> {
  field: Field;
  text: string;
  /** Stands at the field where `text` speaks of several. */
  mark?: string;
}

type Test<Field extends string> = readonly [wrong: boolean, field: Field, text: string, mark?: string];

/** All that is wrong, so that each place can be marked. The user hears of the first. */
export function problemsOf<Field extends string>(...tests: Test<Field>[]): Problem<Field>[] {
  return tests.filter(([wrong]) => wrong).map(([, field, text, mark]) => ({ field, text, mark }));
}

/** Said to a press that depends on what has not come yet. */
export const notLoaded = '数据还没有加载，请稍后再试！';
