import { type ReactElement, type ReactNode, useEffect, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { ApiResult, PageResult } from '../api';
import {
  GrowingListView,
  idOf,
  type ListBehaviour,
  type ListQuery,
  ListSearch,
  useGrowingList,
} from '../lists';
import { useLeave } from '../nav';
import { type Chosen, FilterModal, type FilterTab, type NamedTabs, useFilterTabs } from '../pickers';
import type { RefreshName } from '../refresh';
import { removeStorage } from '../storage';
import { colors, EmptyView, FilterButton, Page, space, toast } from '../ui';
import { RecordCard, type RecordFacts } from './RecordCard';
import type { RecordAction } from './recordActions';
import { useFilterInTitle } from './useFilterInTitle';
import { type KeptFilters, keepFilters, useKeptFilters } from './useKeptFilters';
import { useRowActions } from './useRowActions';

/** What a list asks with, and the titles of the filter tabs that the question reads. */
export type RecordsQuery<Title extends string = never> = ListQuery<Chosen<Title>>;

export interface RowTools<Row = object> {
  reload: () => void;
  /** Shows what the service has just stored of the row, without a load. */
  change: (changes: Partial<Row>) => void;
  /** After a deletion, in lists that don't load again for it. */
  drop: () => void;
  /** Before a screen opens that changes a document. */
  keepFilters: () => void;
  /** Offers the row's actions once more, such as after a question that the user took back. */
  offerAgain: () => void;
}

interface Props<Row extends object, Title extends string, Outside extends string> {
  /** What can be searched for; a list without it has no search. */
  placeholder?: string;
  /** Words of the button that searches, where they are not the usual ones. */
  searchButton?: string;
  tabs?: NamedTabs<Title>;
  /** The filter opens without the text that was last searched for in it. */
  freshFilter?: true;
  /** What is chosen outside the filter, such as the days above the rows. */
  chosen?: Chosen<Outside>;
  /** Says what has to be chosen before the list can load. */
  needs?: (filters: Chosen<NoInfer<Title | Outside>>) => string | undefined;
  /** What the filter still lacks when the user wants to close it. */
  unfinished?: (tabs: readonly FilterTab[]) => string | undefined;
  /** Where it is not as usual. */
  behaviour?: ListBehaviour;
  load: (query: RecordsQuery<NoInfer<Title | Outside>>) => Promise<ApiResult<PageResult<Row>>>;
  /** Whatever else the filters decide, such as sums. A search and a longer list leave it as it is. */
  onReload?: (query: RecordsQuery<NoInfer<Title | Outside>>, cause: 'reload' | 'pull') => void;
  /** Between the search bar and the rows; a function places the filter's button there. */
  summary?: ReactNode | ((filterButton: ReactNode) => ReactNode);
  /** For what follows every letter of the search, not only the search itself. */
  onType?: (text: string) => void;
  /** Below the rows; usually a `BottomBar`. */
  footer?: ReactNode;
  /** Tells the rows apart where kind and id do not. */
  keyOf?: (row: Row) => string;
  /** What the card of a row tells; or `card` draws it. */
  facts?: (row: Row, index: number) => RecordFacts;
  card?: (props: { row: Row; selected: boolean; onPress: (row: Row) => void }) => ReactElement;
  /** Stands in the list's place as long as it can't load. */
  instead?: ReactElement;
  /** What a tap on a row offers. */
  actions?: (row: Row, tools: RowTools<Row>) => readonly RecordAction[];
  /** Heads what a tap offers, where it is not the document's number. */
  title?: (row: Row) => string | null | undefined;
  /** What a tap on a row does at once, in lists that offer no choice. */
  onOpen?: (row: Row) => void;
  /** The refresh event after which the list loads again. */
  event?: RefreshName;
  kept?: KeptFilters<NoInfer<Title>>;
  /** Where a step back leads: to the applications unless given, with null to the screen before. */
  back?: Parameters<typeof useLeave>[0]['to'] | null;
}

/** Records of one kind: filter, search, rows and what can be done with each. */
export function RecordList<Row extends object, Title extends string = never, Outside extends string = never>(
  props: Props<Row, Title, Outside>,
) {
  const { placeholder, searchButton, tabs, freshFilter, chosen, needs, unfinished, behaviour, load } = props;
  const {
    onReload,
    onType,
    summary,
    footer,
    keyOf = idOf,
    facts = noFacts,
    card,
    instead,
    actions,
    title = codeOf,
    onOpen,
    event,
    kept,
    back = '应用',
  } = props;
  const filter = useFilterTabs(tabs);
  const ready = useKeptFilters(kept, { choose: filter.choose, text: (text) => list.setText(text) });
  const filters = { ...filter.values(), ...chosen } as Chosen<Title | Outside>;
  const needed = needs?.(filters);
  const list = useGrowingList<Row, Chosen<Title | Outside>>({
    load,
    filters,
    hold: filter.visible,
    ...behaviour,
    ready: ready && !instead && !needed && behaviour?.ready !== false,
    events: event,
    onLoad: (query, cause) => {
      if (cause === 'reload' || cause === 'pull') onReload?.(query, cause);
    },
  });
  // Rows that are still there would pass for those of the new days.
  const outside = JSON.stringify(chosen);
  const before = useRef(outside);
  useEffect(() => {
    if (before.current !== outside && needed && list.answered) toast.fail(needed, 2000);
    before.current = outside;
  }, [outside, needed, list.answered]);
  const forget = () => {
    if (kept) removeStorage(kept.key);
    return null;
  };
  useLeave({ to: back ?? undefined, hold: kept && forget });

  const offered = (row: Row) =>
    (actions ?? noActions)(row, {
      reload: list.reload,
      change: (changes) =>
        list.change((rows) => rows.map((one) => (keyOf(one) === keyOf(row) ? { ...one, ...changes } : one))),
      drop: () => list.drop((one) => keyOf(one) === keyOf(row)),
      keepFilters: () => kept && keepFilters(kept, list.text, filter.tabs),
      offerAgain: () => void open(row),
    });
  const { selected, open } = useRowActions<Row>(title, offered);
  const closeFilter = (changed: FilterTab[], done?: true) => {
    const lacking = done && unfinished?.(changed);
    if (lacking) toast.fail(lacking, 1000);
    else if (done && needed) toast.fail(needed, 2000);
    filter.close(changed, lacking ? undefined : done);
  };

  const filterButton = tabs?.length ? { count: filter.badge, onPress: filter.open } : undefined;
  const placesButton = typeof summary === 'function';
  useFilterInTitle(placeholder === undefined && !placesButton ? filterButton : undefined);
  const setText = (text: string) => {
    list.setText(text);
    onType?.(text);
  };
  const search = placeholder !== undefined && (
    <ListSearch
      list={{ ...list, setText }}
      placeholder={placeholder}
      button={searchButton}
      filter={filterButton}
    />
  );
  const told = placesButton ? summary(filterButton && <FilterButton {...filterButton} />) : summary;
  return (
    <Page
      scroll={false}
      banner={
        (search || told) && (
          <View style={styles.banner}>
            {search}
            {told}
          </View>
        )
      }
      footer={footer}
    >
      {instead ? (
        <View style={styles.instead}>{instead}</View>
      ) : needed && !list.answered ? (
        <Pressable role="button" onPress={filter.open} style={styles.needed}>
          <EmptyView title={needed} />
        </Pressable>
      ) : (
        <GrowingListView
          list={list}
          extraData={selected}
          keyOf={keyOf}
          row={(row, index) =>
            card?.({ row, selected: row === selected, onPress: open }) ?? (
              <RecordCard
                row={row}
                index={index}
                facts={facts}
                selected={row === selected}
                onPress={offered(row).length > 0 ? open : onOpen}
              />
            )
          }
        />
      )}
      {(filter.visible || !freshFilter) && <FilterModal {...filter.modal} close={closeFilter} />}
    </Page>
  );
}

const noActions = () => [];
const noFacts = () => ({ lines: [] });
const codeOf = ({ code }: { code?: string | null }) => code;

const styles = StyleSheet.create({
  instead: { padding: space.m },
  // The whole page leads to what is missing.
  needed: { flex: 1 },
  banner: { borderBottomWidth: 1, borderBottomColor: colors.line, backgroundColor: colors.group },
});
