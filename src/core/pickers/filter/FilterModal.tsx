/*
 * Shows the filter tabs on the left and, on the right, the dates or the choices of the tab in
 * view. The caller owns the tab list: a tap goes through `act` to `filterChange`, the new list
 * goes out through `close`, and it is expected back as `tabs`. Kept here are only the keyword and
 * dates that were cleared but not yet handed over. A search tab also asks the caller for choices
 * through `onSearch`.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Missing } from '../../choices';
import { BottomBar, Button, Sheet, toast } from '../../ui';
import { useLatest } from '../../useLatest';
import { ChoiceList } from '../ChoiceList';
import { type Choice, containing, field, sameValue } from '../records';
import { FilterDates } from './FilterDates';
import { FilterSearch } from './FilterSearch';
import { FilterTabColumn } from './FilterTabColumn';
import { completeTabs, type FilterAction, type FilterTab, filterChange, viewedTab } from './filterTabs';

export interface FilterModalProps {
  visible?: boolean;
  tabs: readonly FilterTab[];
  /** The choices of the tab in view. */
  data?: readonly Choice[];
  /** Why there may be no choices, or not all. */
  missing?: Missing;
  /** Every change; the second argument says that the pop-up is done. */
  close?: (tabs: FilterTab[], done?: true) => void;
  onSearch?: (keyword: string) => void;
}

/**
 * One shared array, so that the default keeps its identity from render to render.
 */
const noData: readonly Choice[] = [];
const nothing = () => {};

/**
 * The open part is unmounted when the pop-up hides, which drops its cleared dates; state held at
 * this level survives that.
 */
export function FilterModal({ visible = false, ...props }: FilterModalProps) {
  // The keyword outlives the pop-up's closing.
  const [keyword, setKeyword] = useState('');
  return visible ? <OpenFilter {...props} keyword={keyword} setKeyword={setKeyword} /> : null;
}

interface OpenProps extends Omit<FilterModalProps, 'visible'> {
  keyword: string;
  setKeyword: (keyword: string) => void;
}

function OpenFilter({
  tabs: given,
  data = noData,
  missing,
  close = nothing,
  onSearch = nothing,
  keyword,
  setKeyword,
}: OpenProps) {
  // After this one tab is in view unless the list is empty, the case in which `tab` below is
  // undefined.
  const tabs = useMemo(() => completeTabs(given), [given]);
  const tab = viewedTab(tabs);
  /** With cleared dates, which are the pop-up's own until the next change. */
  const [ownDates, setOwnDates] = useState<string[]>();
  // Clearing the start of 2024-03-01 to 2024-03-05 makes this ['', '2024-03-05'] while the caller
  // still has both dates. On a choice tab the texts carry no meaning; `filterChange` reads `shown`
  // for 'view' and 'confirm' only where the tab in view has a `dateType`.
  const dates = ownDates ?? tab?.chooseArr.map(String) ?? [];
  // Empty texts are dropped for dates, so 清空 disappears once both are cleared.
  const chosen = tab?.dateType ? dates.filter(Boolean) : (tab?.chooseArr ?? []);

  const search = tab?.search === true;
  // Undefined on a tab without search, which keeps `useSearch` from asking.
  const searched = search ? onSearch : undefined;
  useSearch(searched, keyword, tab?.title);

  const act = useCallback(
    (action: FilterAction, done?: true) => {
      // A refusal ends here with a toast: nothing is handed to the caller, and the cleared dates
      // stay as they are.
      const result = filterChange(tabs, action);
      if ('refused' in result) {
        toast.fail(result.refused);
        return;
      }
      // From here on the caller's list counts again; own dates left standing would hide the dates
      // it sends back.
      setOwnDates(undefined);
      if (done) close(result.tabs, done);
      else close(result.tabs);
    },
    [tabs, close],
  );
  const choose = useCallback(
    (record: Choice) => {
      // An empty keyword brings back the full list and, through `useSearch`, a new request.
      setKeyword('');
      act({ do: 'choose', record });
    },
    [act, setKeyword],
  );
  const { label, value } = tab?.dataFormat ?? { label: 'label', value: 'value' };
  // Compares by the value field and not by identity, so rows that were loaded anew still show as
  // chosen.
  const isChosen = useCallback(
    (row: Choice) =>
      tab?.chooseArr.some(
        (one) => typeof one !== 'string' && sameValue(field(one, value), field(row, value)),
      ) === true,
    [tab, value],
  );

  const buttons = (
    <BottomBar>
      {chosen.length > 0 && tab?.clear && (
        <Button kind="quiet" title="清空" onPress={() => act({ do: 'clear' })} />
      )}
      <Button
        title="确认"
        onPress={() => {
          if (tab?.dateType) setKeyword('');
          // `shown` carries the cleared dates along; closing the sheet without 确认 hands back
          // `tabs` without them.
          act({ do: 'confirm', shown: dates }, true);
        }}
      />
    </BottomBar>
  );

  return (
    <Sheet visible title="请选择" height={0.8} onClose={() => close(tabs, true)} footer={buttons}>
      {search && <FilterSearch keyword={keyword} onType={setKeyword} tab={tab} onRemove={choose} />}
      <View style={styles.body}>
        <FilterTabColumn tabs={tabs} onView={(title) => act({ do: 'view', title, shown: dates })} />
        {tab?.dateType ? (
          <FilterDates
            mode={tab.dateType}
            range={tab.multiple}
            shown={dates}
            clear={tab.clear}
            onPick={(which, date) => act({ do: which, date, shown: dates })}
            onClear={(which) =>
              setOwnDates(which === 'start' ? ['', ...dates.slice(1)] : [dates[0] ?? '', ''])
            }
          />
        ) : (
          <ChoiceList
            key={tab?.title}
            rows={search ? containing(data, label, keyword) : data}
            labelField={label}
            isChosen={isChosen}
            onChoose={choose}
            missing={missing}
            empty={search && keyword ? '搜索结果为空' : undefined}
            total={data.length}
            footer={search ? '滑动到底了，没有请搜索' : undefined}
          />
        )}
      </View>
    </Sheet>
  );
}

/** Asks the caller for the keyword's choices: when the search box comes into view and after each change. */
function useSearch(
  onSearch: ((keyword: string) => void) | undefined,
  keyword: string,
  tab: string | undefined,
) {
  // The effect reads the callback through this ref and leaves it out of its dependencies;
  // otherwise a caller passing a new function on each render would be asked again each time.
  const latest = useLatest(onSearch);
  const searching = onSearch !== undefined;
  useEffect(() => {
    if (searching && tab !== undefined) latest.current?.(keyword);
  }, [searching, keyword, tab]);
}

const styles = StyleSheet.create({
  body: { flex: 1, flexDirection: 'row' },
});
