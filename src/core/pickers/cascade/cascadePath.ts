import type { Choices } from '../../choices';
import { type Choice, field, sameValue } from '../records';

export interface CascadeFormat {
  label: string;
  value: string;
  children: string;
}

/**
 * In single choice the chosen record of each level from the top; null stands for a level where nothing is chosen
 * yet. In multiple choice the chosen records of the top level.
 */
export interface CascadeState {
  path: readonly (Choice | null)[];
  level: number;
  /** Nothing was tapped yet, and the present choice is not among the records: a search or a short list left it out. */
  unlisted?: boolean;
}

/** A value, values or records from the top level down. */
export type Preselection = string | number | null | readonly (Choice | string | number | null | undefined)[];

export interface CascadeTree {
  data: Choices<Choice>;
  format: CascadeFormat;
  multiple: boolean;
}

export function completeCascadeFormat(format: Partial<CascadeFormat> = {}): CascadeFormat {
  return {
    label: format.label || 'label',
    value: format.value || 'value',
    children: format.children || 'children',
  };
}

export function childrenOf(
  record: Choice | null | undefined,
  { children }: CascadeFormat,
): readonly Choice[] {
  const found = field(record, children);
  return Array.isArray(found) ? found : [];
}

export function chosenOf({ path }: CascadeState): Choice[] {
  return path.filter((record) => record !== null);
}

/** The records with these values, one per level from the top, up to the first value that is not there. */
function walk({ data, format }: CascadeTree, values: readonly unknown[]): Choice[] {
  const found: Choice[] = [];
  let level = data;
  for (const value of values) {
    const record = level.find((one) => sameValue(field(one, format.value), value));
    if (!record) break;
    found.push(record);
    level = childrenOf(record, format);
  }
  return found;
}

/** The selection that a picker opens with. */
export function preselected(tree: CascadeTree, given: Preselection | undefined): CascadeState {
  const { data, format, multiple } = tree;
  const list = Array.isArray(given) ? given : [given];
  const nothing = list.length === 0 || list[0] === null || list[0] === undefined || list[0] === '';
  const ownValue = (one: unknown) => (typeof one === 'object' ? field(one, format.value) : one);
  const values = nothing ? [] : list.map(ownValue);
  if (multiple) {
    const isOf = (record: Choice) => (value: unknown) => sameValue(field(record, format.value), value);
    const path = data.filter((record) => values.some(isOf(record)));
    // Chosen once and gone from the list since, such as a worker who has left.
    const gone = (nothing ? [] : list).filter(
      (one) => one && typeof one === 'object' && !path.some((record) => isOf(record)(ownValue(one))),
    );
    return { path: [...path, ...(gone as Choice[])], level: 0 };
  }
  const found = walk(tree, values);
  // Records may come without what names them: of a stored region only the codes are known.
  const complete = (record: Choice, at: number) => record && { ...found[at], ...record };
  const records = nothing || typeof list[0] !== 'object' ? found : (list as Choice[]).map(complete);
  const goesOn = found.length === values.length && childrenOf(found.at(-1), format).length > 0;
  const path = records.length === 0 || goesOn ? [...records, null] : records;
  return { path, level: path.length - 1, unlisted: !nothing && records.length === 0 };
}

/** The records of the level in view; none when one on the way down is missing. */
export function levelRows(tree: CascadeTree, { path, level }: CascadeState): readonly Choice[] {
  if (tree.multiple || level === 0) return tree.data;
  const values = path.slice(0, level).map((record) => field(record, tree.format.value));
  const above = walk(tree, values);
  return above.length === level ? childrenOf(above.at(-1), tree.format) : [];
}

export type CascadeAction =
  { do: 'choose'; record: Choice } | { do: 'view'; level: number } | { do: 'clear' };

/** The selection after a tap. `done` says that it has reached its end and the picker closes. */
export function cascadePath(
  { format, multiple }: CascadeTree,
  state: CascadeState,
  action: CascadeAction,
): CascadeState & { done?: true } {
  if (action.do === 'clear') return { path: multiple ? [] : [null], level: 0 };
  if (action.do === 'view') return { ...state, level: action.level };
  const { record } = action;
  if (multiple) {
    const value = field(record, format.value);
    const others = state.path.filter((one) => !sameValue(field(one, format.value), value));
    return { path: others.length < state.path.length ? others : [...state.path, record], level: 0 };
  }
  const path = [...state.path.slice(0, state.level), record];
  return childrenOf(record, format).length > 0
    ? { path: [...path, null], level: path.length }
    : { path, level: state.level, done: true };
}

/** Whether the picker may close with this selection. */
export function mayClose(tree: CascadeTree, state: CascadeState, needEnd: boolean): boolean {
  const ends = state.path.length > 0 && state.path.at(-1) !== null;
  return !needEnd || ends || state.unlisted || levelRows(tree, state).length === 0;
}
