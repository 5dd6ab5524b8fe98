import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { awaited, refusedChoices } from '@/core/choices';
import { useRecord } from '@/core/forms';
import { useLogin } from '@/core/login';
import { openRoute, useLeave } from '@/core/nav';
import { type RecordFacts, RecordList } from '@/core/records';
import { colors, EmptyView, PickerCell } from '@/core/ui';
import type { DailyVisitSummary } from '../../../contract';

/** Told apart by its salesman and its date. */
type Day = DailyVisitSummary & { id?: undefined };

const facts = (day: Day): RecordFacts => ({
  name: { label: '业务员：', value: day.workerName },
  amount: { label: '成交金额：', value: day.dealMoney },
  lines: [
    [{ label: '拜访日期：', value: day.visitDate, as: 'word' }],
    [
      { label: '拜访门店数：', value: day.allNumber, as: 'number' },
      { label: '成交门店数：', value: day.dealNumber, as: 'number' },
    ],
  ],
});

/** The salesmen whose data the user may see. */
function useSalesmen() {
  const { state, value, msg, retry } = useRecord(async () => {
    const { item = [], ...answer } = await apiRequest('/common/company/worker/data/auth/list', {
      jobTitleType: -1,
    });
    return { ...answer, item };
  });
  if (value) return value.map(({ id, name }) => ({ value: String(id), label: name ?? '' }));
  return state === 'refused' ? refusedChoices(msg, retry) : awaited;
}

/** The days on which a salesman visited stores. */
export default function VisitRecordListScreen() {
  const own = useLogin(({ login }) => login.workerId);
  const [chosen, choose] = useState<string>();
  const worker = chosen ?? (own ? String(own) : '');
  const salesmen = useSalesmen();
  useLeave({ to: '应用' });
  return (
    <View style={styles.screen}>
      <View style={styles.salesman}>
        <PickerCell label="业务员" options={salesmen} value={worker} onPick={choose} />
      </View>
      {worker ? (
        <RecordList<Day>
          key={worker}
          // The service sends all days at once; the list only shows more and more of how many there are.
          load={() =>
            apiRequest('/visiting/daily/list', {
              currentPage: 1,
              endDate: '',
              startDate: '',
              pageSize: 500,
              workerId: worker,
            })
          }
          keyOf={({ workerId, visitDate }) => `${workerId}-${visitDate}`}
          facts={facts}
          title={({ workerName, visitDate }) => `${workerName ?? ''}（${visitDate}）`}
          actions={({ workerId, visitDate, workerName }) => [
            { text: '详情', run: () => openRoute('当日拜访详情', { workerId, visitDate, workerName }) },
          ]}
          back={null}
        />
      ) : (
        <EmptyView title="请先选择业务员！" />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  salesman: { borderBottomWidth: 1, borderBottomColor: colors.line, backgroundColor: colors.group },
});
