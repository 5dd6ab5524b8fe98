/** Why a list has nothing to choose yet: without a refusal its records are on their way. */
export interface Missing {
  refusal?: string;
  retry?: () => void;
}

/** Records to choose from. An empty list says itself whether there are none or they have not come. */
export type Choices<Entry> = readonly Entry[] & { readonly missing?: Missing };

const missingChoices = (missing: Missing): Choices<never> => Object.assign([], { missing });

/** Asked for, but not here yet. */
export const awaited = missingChoices({});

export const refusedChoices = (msg: string | undefined, retry: () => void) =>
  missingChoices({ refusal: msg || '出错！', retry });

export const isAwaited = ({ missing }: Choices<unknown>) => missing !== undefined && !missing.refusal;

/** `map` for choices: the result goes on saying what is missing. */
export function mapChoices<Entry, Made>(list: Choices<Entry>, make: (entry: Entry) => Made): Choices<Made> {
  return list.missing ? missingChoices(list.missing) : list.map(make);
}

/** Records as the choices of a picker. Some dictionaries have their numbers as text. */
export function optionsOf(list: Choices<{ id: number | string; name: string }>) {
  return mapChoices(list, ({ id, name }) => ({ value: Number(id), label: name }));
}
