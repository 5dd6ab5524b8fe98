/** Records as the choices of a picker. Some dictionaries have their numbers as text. */
export function optionsOf(list: readonly { id: number | string; name: string }[]) {
  return list.map(({ id, name }) => ({ value: Number(id), label: name }));
}
