import type { ComponentProps } from 'react';
import type { ApiResult, PageResult } from '@/core/api';
import { daysOf } from '@/core/pickers';
import { RecordList, type RecordsQuery, useSums } from '@/core/records';
import { DaysHead, type Sums as Told, useDays } from './DaysHead';
import { orTell } from './orTell';

type ListProps<Row extends object> = ComponentProps<typeof RecordList<Row>>;

interface Props<Row extends object, Sums> extends Pick<ListProps<Row>, 'tabs' | 'growth' | 'facts'> {
  load: (asked: RecordsQuery) => Promise<ApiResult<PageResult<Row>>>;
  /** The sums over all rows, for the same question. */
  addUp: (asked: RecordsQuery) => Promise<ApiResult<Sums>>;
  tell: (sums: Partial<Sums>) => Told;
  /** Adds up anew whenever the list loads, also when it only gets longer. */
  together?: boolean;
  anyOrder?: boolean;
}

/** What all reports ask with. */
export const reportQuery = ({ size, filters }: RecordsQuery) => ({
  currentPage: 1,
  pageSize: size,
  ...daysOf(filters.时间),
  // Left out where the filter offers no departments.
  departIds: filters.营销部门,
});

/** A report over some days: its sums, and the rows that they are drawn from. */
export function ReportList<Row extends object, Sums>(props: Props<Row, Sums>) {
  const { load, addUp, tell, together, anyOrder, ...list } = props;
  const [days, setDays] = useDays();
  const { sums, load: loadSums } = useSums((asked) => orTell(addUp(asked)));
  return (
    <RecordList<Row>
      {...list}
      chosen={{ 时间: [...days] }}
      keyOf={byPlace}
      load={(asked) => {
        if (together) void loadSums(asked);
        return load(asked);
      }}
      onReload={(asked, cause) => {
        if (!together && cause === 'reload') void loadSums(asked);
      }}
      summary={(filter) => (
        <DaysHead days={days} onChange={setDays} anyOrder={anyOrder} sums={tell(sums ?? {})} right={filter} />
      )}
      back={null}
    />
  );
}

/** Rows of reports have no id. */
export const byPlace = (_row: object, place = 0) => String(place);
