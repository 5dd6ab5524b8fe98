import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type ApiResult, apiRequest, type PageResult } from '@/core/api';
import { pageSizeNum } from '@/core/constants';
import { formatNow } from '@/core/dates';
import { useSubmit } from '@/core/forms';
import { GrowingListView, useGrowingList } from '@/core/lists';
import { useWhileShown } from '@/core/nav';
import { type RefreshName, refresh } from '@/core/refresh';
import { colors, Page, space, toast, Waiting } from '@/core/ui';
import { dateLabels, type LeaveRequest, waiting } from '../../rules/leave/leaveRequest';
import { DaySheet } from '../calendar/CalendarUtil';
import { DateFilter, type DateSpan } from './DateFilter';
import { LeaveCard } from './LeaveCard';
import { LeaveDetailSheet } from './LeaveDetailSheet';

interface Asked extends DateSpan {
  currentPage: number;
  pageSize: number;
}

interface Props {
  load: (asked: Asked) => Promise<ApiResult<PageResult<LeaveRequest>>>;
  event: RefreshName;
  /** The requests of others, to be answered, instead of the user's own. */
  approving?: boolean;
}

/** Requests for leave and rest days, by the days that they are for. */
export function LeaveList({ load, event, approving = false }: Props) {
  const [span, setSpan] = useState<DateSpan>({ startDate: '', endDate: '' });
  const [choosing, choose] = useState<keyof DateSpan>();
  const [marked, mark] = useState(() => formatNow('yyyy-MM-dd'));
  const [shown, show] = useState<LeaveRequest>();
  const list = useGrowingList<LeaveRequest, DateSpan>({
    load: ({ size, filters }) => load({ currentPage: 1, pageSize: size, ...filters }),
    start: pageSizeNum,
    filters: span,
    hold: choosing !== undefined,
    events: event,
  });

  /** It may be answered or taken back all the same: by this try, or by somebody faster. */
  const refuse = (words: string) => {
    toast.fail(words);
    list.reload();
  };
  const repealing = useSubmit({
    refuse,
    ask: () => ({ text: '您确定要撤销申请吗？' }),
    send: (_, id: number) => apiRequest('/attendance/leave/application/repeal', { id }),
    on: {
      0: () => {
        toast.success('撤销成功！', 1000);
        list.reload();
      },
    },
  });
  const answering = useSubmit({
    refuse,
    send: (_, answer: { id: number; status: 1 | 2 }) =>
      apiRequest('/attendance/leave/application/reply', answer),
    on: {
      0: (_, { status }) => {
        toast.success(status === 1 ? '审批通过操作成功！' : '审批不通过操作成功！', 1000);
        show(undefined);
        list.reload();
        refresh('请假记录');
      },
    },
  });
  const whileShown = useWhileShown();
  const open = async (row: LeaveRequest) => {
    const answer = await whileShown(apiRequest('/attendance/leave/application/detail', { id: row.id }));
    if (answer?.code === 0) show(answer.item ?? row);
    else if (answer) toast.fail(answer.msg ?? '');
  };

  const actionOf = (row: LeaveRequest) => {
    if (approving) return { text: row.status === waiting ? '审批' : '详情', run: () => show(row) };
    return row.status === waiting ? { text: '撤销', run: () => repealing.submit(row.id) } : undefined;
  };
  return (
    <Page
      scroll={false}
      banner={
        <View style={styles.banner}>
          <DateFilter
            span={span}
            onChoose={(field) => {
              if (span[field]) mark(span[field]);
              choose(field);
            }}
            onClear={(field) => setSpan({ ...span, [field]: '' })}
          />
        </View>
      }
    >
      <GrowingListView
        list={list}
        row={(row) => (
          <LeaveCard
            row={row}
            named={approving}
            action={actionOf(row)}
            onOpen={approving ? () => show(row) : () => open(row)}
          />
        )}
      />
      {repealing.busy && <Waiting title="请稍等" />}
      {choosing && (
        <DaySheet
          label={dateLabels[choosing]}
          start={formatNow('yyyy-MM-dd')}
          day={marked}
          onDay={mark}
          onOk={() => {
            setSpan({ ...span, [choosing]: marked });
            choose(undefined);
          }}
          onClose={() => choose(undefined)}
        />
      )}
      {shown && (
        <LeaveDetailSheet
          // A reload may show that it is answered already.
          request={(approving && list.rows.find(({ id }) => id === shown.id)) || shown}
          sending={answering.sending?.status}
          onAnswer={approving ? (status) => answering.submit({ id: shown.id, status }) : undefined}
          onClose={() => show(undefined)}
        />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  banner: {
    padding: space.m,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
    backgroundColor: colors.group,
  },
});
