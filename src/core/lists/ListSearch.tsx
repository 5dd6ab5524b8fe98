import { SearchBar, type SearchBarProps } from '../ui';
import type { GrowingList } from './useGrowingList';

interface Props extends Pick<SearchBarProps, 'placeholder' | 'filter' | 'left' | 'button'> {
  list: Pick<GrowingList<never>, 'text' | 'setText' | 'submit'>;
}

/** The search of a list that asks the service when the search is sent. */
export function ListSearch({ list, ...bar }: Props) {
  return <SearchBar value={list.text} onChange={list.setText} onSearch={() => list.submit()} {...bar} />;
}
