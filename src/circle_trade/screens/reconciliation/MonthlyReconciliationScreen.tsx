/*
 * Loads one month of a supplier and shows its figures under three tabs, with a bar to answer at
 * the foot while the month still awaits an answer. The route gives the month; the supplier's name
 * and contacts are fetched separately for the head. The three records are held by the screen and
 * not by the tabs, so that AnswerBar gets them even for a tab that was never opened.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { orSay, useRecord } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { Facts, FieldScroll, Group, Page, space, TabHeaderView } from '@/core/ui';
import { useItem } from '@/core/useAnswer';
import { awaitsAnswer } from '../../rules/reconciliation';
import { AnswerBar } from './AnswerBar';
import { DirectedBalances } from './DirectedBalances';
import { DirectedGoods } from './DirectedGoods';
import { FundAndFees } from './FundAndFees';

/**
 * The position in this array is the tab's number, so the order must match the array of figures
 * drawn below.
 */
const tabs = ['资金与费用', '定向-余额', '定向-余货'] as const;

/** One month at one supplier: its figures, the documents behind them, and whether the buyer agrees. */
export default function MonthlyReconciliationScreen() {
  const { id, supplierId, companyId, reconMonth, status } = useRouteParams<'月份对账'>();
  // `seen` lists the tabs opened so far, and a tab is mounted once its number is in it. Going from
  // 0 to 2 and back gives [0, 2, 0]; the repeat does no harm, as only `includes` reads the list.
  const [{ tab, seen }, look] = useState({ tab: 0, seen: [0] });
  // The three figure requests share these parameters, with null in place of whatever the route did
  // not bring.
  const asked = { supplierId: supplierId ?? null, month: reconMonth ?? null };
  const supplier = useItem(true, () =>
    orSay(apiRequest('/business/circle/supplier/one', { supplierCompanyId: companyId })),
  );
  // Figures takes an undefined value for figures that have not come, so an answer without an item
  // is given an empty record to count as a value.
  const funds = useRecord(async () => {
    const reply = await apiRequest('/business/circle/reconciliation/fund/list', asked);
    return { ...reply, item: reply.item ?? {} };
  });
  // Here the item is a list, so a missing one becomes an empty array.
  const balances = useRecord(async () => {
    const reply = await apiRequest('/business/circle/reconciliation/balance/list', asked);
    return { ...reply, item: reply.item ?? [] };
  });
  const goods = useRecord(async () => {
    const reply = await apiRequest('/business/circle/reconciliation/remindgoods/list', asked);
    return { ...reply, item: reply.item ?? [] };
  });
  const month = { id, supplierId, companyId, reconMonth };
  return (
    <Page
      scroll={false}
      footer={awaitsAnswer(status) && <AnswerBar month={month} figures={[funds, balances, goods]} />}
    >
      <FieldScroll contentStyle={styles.content}>
        <View style={styles.head}>
          <Group>
            <View style={styles.facts}>
              <Facts
                size={15}
                lines={[
                  [['供货商名称:', supplier?.supplierName]],
                  [['月份:', reconMonth]],
                  [
                    ['联系人:', supplier?.contactor],
                    ['电话:', supplier?.phone],
                  ],
                ]}
              />
            </View>
            <TabHeaderView
              data={tabs}
              value={tab}
              onChange={(next) => look((old) => ({ tab: next, seen: [...old.seen, next] }))}
            />
          </Group>
        </View>
        {/* What was chosen in a tab is still there after a look at another one. */}
        {[
          <FundAndFees key="funds" month={month} record={funds} />,
          <DirectedBalances key="balances" month={month} record={balances} />,
          <DirectedGoods key="goods" month={month} record={goods} />,
        ].map(
          (figures, place) =>
            seen.includes(place) && (
              <View key={figures.key} style={[styles.tab, place !== tab && styles.hidden]}>
                {figures}
              </View>
            ),
        )}
      </FieldScroll>
    </Page>
  );
}

/**
 * `hidden` keeps an opened tab mounted and merely takes it out of the layout, which is what
 * preserves its state.
 */
const styles = StyleSheet.create({
  // Cards keep their own distance from the sides.
  content: { paddingHorizontal: 0, paddingVertical: space.m },
  head: { paddingHorizontal: space.m },
  facts: { padding: space.l },
  tab: { gap: space.m },
  hidden: { display: 'none' },
});
