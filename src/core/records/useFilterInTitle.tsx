import { useMemo } from 'react';
import { useHeader } from '../nav';
import { FilterButton, type FilterButtonProps } from '../ui';
import { useLatest } from '../useLatest';

/** The filter's button in the title bar, for lists without a search bar. */
export function useFilterInTitle(filter: FilterButtonProps | undefined): void {
  const latest = useLatest(filter);
  const count = filter?.count;
  const button = useMemo(
    () =>
      count === undefined ? undefined : (
        <FilterButton count={count} onPress={() => latest.current?.onPress()} />
      ),
    [count],
  );
  useHeader({ right: button });
}
