/*
 * Lists the displays behind one statistic and lets the user audit them singly or take an audit
 * back. The statistic comes with the route and fills the banner; its status fixes which of the two
 * steps the rows offer and whether a recount is possible. A chosen step is first checked against
 * the item's own state, then sent, and success reloads the list, as a recount can through the same
 * function.
 */
import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { useSubmit } from '@/core/forms';
import { GrowingListView, useGrowingList } from '@/core/lists';
import { useRouteParams } from '@/core/nav';
import { RecordCard, type RecordFacts, useRowActions } from '@/core/records';
import { BottomBar, Button, colors, Facts, Page, space, toast, Waiting } from '@/core/ui';
import {
  auditStates,
  type DisplayRewardItem,
  itemRefusal,
  itemStateName,
  itemStates,
} from '../../rules/incentives/incentive';
import { useRecount } from './useRecount';

/**
 * A missing amount counts as 0, and "12.50" becomes 12.5. The state goes through Number too, so
 * text and number compare alike.
 */
const facts = (item: DisplayRewardItem): RecordFacts => ({
  name: { label: '门店：', value: item.storeName },
  amount: { label: '费用：', value: Number(item.excitationSettlementMoney ?? 0) },
  lines: [
    [
      { label: '业务员：', value: item.workerName, as: 'word' },
      { label: '陈列类型：', value: item.displayStyle, as: 'word' },
      {
        label: '审核状态：',
        value: itemStateName(item.excitationFinancialStatus),
        as: Number(item.excitationFinancialStatus) === itemStates.audited ? 'done' : 'audit',
      },
    ],
  ],
});

const title = ({ workerName, storeName, displayStyle }: DisplayRewardItem) =>
  `${workerName ?? ''} (${storeName ?? ''} ${displayStyle ?? ''}) `;

/** The displays that a salesman is rewarded for. */
export default function TerminalDisplayRewardDetailScreen() {
  const statistic = useRouteParams<'终端奖励明细'>();
  const { id, status } = statistic;
  // The request has no page or size: one answer is the whole list, hence it never grows.
  const list = useGrowingList<DisplayRewardItem, undefined, DisplayRewardItem[]>({
    load: () => apiRequest('/excitation/statistic/terminal/display/items', { id }),
    growOn: 'never',
  });
  const recounting = useRecount(list.reload);

  // One word for the whole screen: it is the action's text, opens the success message and decides
  // the state that is sent. Status 1 gives the audit, any other status the withdrawal.
  const step = status === 1 ? '审核' : '反审核';
  const { submit, busy } = useSubmit({
    // The address takes several displays; here a list of one goes out, with the state the display
    // should move to.
    send: (_, tdcId: number) =>
      apiRequest('/excitation/statistic/check/terminal/display', {
        esmId: id,
        status: step === '审核' ? itemStates.audited : itemStates.waiting,
        tdcIds: [tdcId],
      }),
    on: {
      0: () => {
        toast.success(`${step}成功！`, 1000);
        list.reload();
      },
    },
  });
  // A refusal from the rules is shown at once and nothing is sent.
  const change = ({ tdcId, excitationFinancialStatus }: DisplayRewardItem) => {
    const refusal = itemRefusal(excitationFinancialStatus, step);
    if (refusal) toast.fail(refusal, 1000);
    else void submit(tdcId);
  };
  // A row is marked when it is the very object selected, and selected also goes to the list as
  // extraData so that a change of it reaches the rows.
  const { selected, open } = useRowActions(title, (item) => [{ text: step, run: () => change(item) }]);

  // Unlike the salesman's detail, this recount sends the statistic from the route. With status 1
  // the value is false, and the page gets no footer.
  const recount = status !== 1 && (
    <BottomBar>
      <Button title="重新统计" busy={recounting.busy} onPress={() => recounting.submit(statistic)} />
    </BottomBar>
  );
  return (
    <Page
      scroll={false}
      footer={recount}
      banner={
        <View style={styles.head}>
          <Facts
            lines={[
              [
                ['业务员：', statistic.workerName],
                ['月份：', statistic.statisticMonth],
              ],
              [
                ['活动名称：', statistic.excitationPlanName],
                ['统计金额：', statistic.money],
              ],
              [
                ['营销部门：', statistic.departName],
                ['销售区域', statistic.saleAreaName],
              ],
              [['状态：', auditStates[Number(status)]]],
            ]}
          />
        </View>
      }
    >
      <GrowingListView
        list={list}
        extraData={selected}
        keyOf={({ tdcId }) => String(tdcId)}
        row={(item) => <RecordCard row={item} facts={facts} selected={item === selected} onPress={open} />}
      />
      {busy && <Waiting title="请稍等" />}
    </Page>
  );
}

const styles = StyleSheet.create({ head: { padding: space.l, backgroundColor: colors.group } });
