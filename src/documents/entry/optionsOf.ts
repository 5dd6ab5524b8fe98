import { type Choices, mapChoices } from '@/core/choices';

/** Records as the choices of a picker. Some dictionaries have their numbers as text. */
export function optionsOf(list: Choices<{ id: number | string; name: string }>) {
  return mapChoices(list, ({ id, name }) => ({ value: Number(id), label: name }));
}
