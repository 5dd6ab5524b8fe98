/*
 * Shows the choice list called name and writes the picked entry into the form. choiceOf supplies
 * the title, the field and, for some lists, a function that turns the entry into a change.
 */
import { awaited } from '@/core/choices';
import { CascadePicker } from '@/core/pickers';
import { type ChoiceName, choiceOf } from './goodsChoices';
import type { GoodsChoiceLists } from './useChoiceLists';
import type { GoodsForm } from './useGoodsForm';

interface Props {
  name: ChoiceName;
  form: GoodsForm;
  choices: GoodsChoiceLists;
  close: () => void;
}

/** The open list that one field of the form is chosen from. */
export function GoodsChoicePicker({ name, form, choices, close }: Props) {
  const { title, format, field, search, choose } = choiceOf(name);
  return (
    <CascadePicker
      visible
      clear
      title={title}
      data={choices.lists[name] ?? awaited}
      format={format}
      chooseData={form.goods[field]}
      search={search}
      searchPage={search && ((keyword) => void choices.search(name, keyword))}
      close={(path) => {
        const chosen = path?.[0];
        // Without choose, the entry names the basic unit. If renameUnit reports no success, the
        // picker stays open for another pick. A close without a path changes nothing, while a path
        // without a first entry clears the choice.
        if (path && choose) form.change(choose(chosen));
        else if (path && !form.renameUnit(chosen?.name ?? '')) return;
        close();
      }}
    />
  );
}
