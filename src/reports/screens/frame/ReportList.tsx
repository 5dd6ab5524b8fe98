import type { ComponentProps } from 'react';
import type { ApiResult, PageResult } from '@/core/api';
import { daysOf } from '@/core/pickers';
import { RecordList, type RecordsQuery, useSums } from '@/core/records';
import { toast } from '@/core/ui';
import { DaysHead, type Sums as Told, useDays } from './DaysHead';

type Asked<Title extends string> = RecordsQuery<NoInfer<Title> | '时间'>;

interface Props<Row extends object, Title extends string, Sums>
  extends Pick<ComponentProps<typeof RecordList<Row, Title>>, 'tabs' | 'behaviour' | 'facts'> {
  load: (asked: Asked<Title>) => Promise<ApiResult<PageResult<Row>>>;
  /** The sums over all rows, for the same question. */
  addUp: (asked: Asked<Title>) => Promise<ApiResult<Sums>>;
  tell: (sums: Partial<Sums>) => Told;
  /** Adds up anew whenever the list loads, also when it only gets longer. */
  together?: boolean;
  anyOrder?: boolean;
}

/** What all reports ask with. */
export const reportQuery = ({ size, filters }: RecordsQuery<'时间'>) => ({
  currentPage: 1,
  pageSize: size,
  ...daysOf(filters.时间),
});

/** A report over some days: its sums, and the rows that they are drawn from. */
export function ReportList<Row extends object, Title extends string, Sums>(props: Props<Row, Title, Sums>) {
  const { load, addUp, tell, together, anyOrder, ...list } = props;
  const [days, setDays] = useDays();
  const { sums, known, load: loadSums } = useSums((asked: Asked<Title>) => addUp(asked), toast.fail);
  const told = tell(sums ?? {}).map(([caption, value]) => [caption, known && value] as const);
  return (
    <RecordList
      {...list}
      freshFilter
      chosen={{ 时间: [...days] }}
      load={(asked) => {
        if (together) void loadSums(asked);
        return load(asked);
      }}
      onReload={together ? undefined : loadSums}
      summary={(filter) => (
        <DaysHead days={days} onChange={setDays} anyOrder={anyOrder} sums={told} right={filter} />
      )}
      back={null}
    />
  );
}
