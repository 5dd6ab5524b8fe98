/*
 * Loads coupons for the chosen tab and shows those that the tab's kind function accepts. Each
 * call's answer is kept whole as one list row marked with its source, then unpacked into coupons
 * while drawing. That mark keeps the answer for one tab from appearing under another. Claimable
 * coupons get a card that sends the claim itself; the others are only displayed.
 */
import { type ReactNode, useState } from 'react';
import { apiRequestAsync } from '@/core/api';
import { formatDateyyyyMMdd } from '@/core/dates';
import { useSubmit } from '@/core/forms';
import { GrowingListView, ListSearch, quiet, useGrowingList } from '@/core/lists';
import { useLeave } from '@/core/nav';
import { Page, TabHeaderView, toast } from '@/core/ui';
import { type Coupon, type CouponTab, couponKinds } from '../../rules/coupon';
import { CouponCard } from './CouponCard';

/** All that one call answered, as the only row of its list. */
interface Answer extends Pick<CouponTab, 'of'> {
  /**
   * Kept unfiltered, since kind sorts them anew for each tab.
   */
  coupons: readonly Coupon[];
}

interface Props {
  /**
   * Must not be empty: the first tab stands in when the chosen index has none.
   */
  tabs: readonly CouponTab[];
  /** Only his coupons, without a search. */
  supplierId?: number;
  footer?: ReactNode;
}

/** Coupons of the company, or those that it may claim, each tab with its own. */
export function CouponScreen({ tabs, supplierId, footer }: Props) {
  // An index into tabs; as the list's filter it also decides which path load asks.
  const [chosen, setChosen] = useState(0);
  const tab = tabs[chosen] ?? tabs[0];
  useLeave({ to: '应用' });
  const list = useGrowingList<Answer, number, Answer[]>({
    growOn: 'never',
    search: { on: 'key', size: 'keep' },
    ...quiet,
    filters: chosen,
    // A supplierId of 0 counts as none, so the body then carries the search text instead of an id.
    load: async ({ text, filters }) => {
      const of = tabs[filters]?.of ?? 'claimed';
      const body = supplierId ? { supplierOnlineIds: [supplierId] } : { condition: text };
      const { item: coupons = [], ...reply } = await apiRequestAsync(
        `/business/circle/coupon/claim/${of}/list`,
        body,
      );
      // The source travels with the coupons, so an answer can be matched to its tab even after the
      // user has moved on.
      return { ...reply, item: [{ of, coupons }] };
    },
  });
  const today = formatDateyyyyMMdd();
  // Until the answer for a tab is there, the list still holds what another one asked for.
  const answer = list.rows.find(({ of }) => of === tab?.of);
  // A coupon whose kind is undefined does not belong in this tab and is dropped. Tabs with the
  // same source can therefore divide one answer between them.
  const rows = (answer?.coupons ?? []).flatMap((coupon) => {
    const btnType = tab?.kind(coupon, today);
    return btnType === undefined ? [] : [{ ...coupon, btnType }];
  });
  // Pressing the open tab again leaves the filter unchanged, so the reload has to be asked for
  // explicitly.
  const turn = (index: number) => (index === chosen ? void list.reload() : setChosen(index));
  // The view gets coupons in place of the answer row. It counts as answered only once the tab's
  // own source has replied, so a foreign answer is not taken for an empty result.
  return (
    <Page
      scroll={false}
      footer={footer}
      banner={
        <>
          {!supplierId && <ListSearch list={list} placeholder="供货商名称" />}
          <TabHeaderView data={tabs.map(({ title }) => title)} value={chosen} onChange={turn} />
        </>
      }
    >
      <GrowingListView
        list={{ ...list, rows, total: 0, answered: answer !== undefined }}
        keyOf={({ id, couponBatchId }) => `${id}-${couponBatchId}`}
        row={(coupon) =>
          coupon.btnType === couponKinds.claimable ? (
            <ClaimableCoupon key={coupon.couponBatchId} {...coupon} />
          ) : (
            <CouponCard {...coupon} />
          )
        }
      />
    </Page>
  );
}

/**
 * Each claimable coupon has its own submit, so busy marks only the card that was pressed.
 */
function ClaimableCoupon(coupon: Coupon) {
  const { couponBatchId, supplierOnlineId } = coupon;
  const { submit, busy } = useSubmit({
    send: (post) =>
      post('/business/circle/coupon/claim/coupon/get', { getNumber: 1, couponBatchId, supplierOnlineId }),
    on: { 0: () => toast.info('优惠券领取成功！') },
    refuse: (words) => toast.info(words),
  });
  return <CouponCard {...coupon} btnType={couponKinds.claimable} busy={busy} onBtnClick={submit} />;
}
