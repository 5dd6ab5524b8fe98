import { type ReactNode, useState } from 'react';
import { apiRequestAsync } from '@/core/api';
import { formatDateyyyyMMdd } from '@/core/dates';
import { useSubmit } from '@/core/forms';
import { GrowingListView, ListSearch, useGrowingList } from '@/core/lists';
import { useLeave } from '@/core/nav';
import { Page, TabHeaderView, toast } from '@/core/ui';
import { type Coupon, type CouponKind, type CouponTab, couponKinds } from '../../rules/coupon';
import { CouponCard } from './CouponCard';

type Listed = Coupon & Pick<CouponTab, 'of'> & { btnType?: CouponKind };

interface Props {
  tabs: readonly CouponTab[];
  /** Only his coupons, without a search. */
  supplierId?: number;
  footer?: ReactNode;
}

/** Coupons of the company, or those that it may claim, each tab with its own. */
export function CouponScreen({ tabs, supplierId, footer }: Props) {
  const [chosen, setChosen] = useState(0);
  const tab = tabs[chosen] ?? tabs[0];
  useLeave({ to: '应用' });
  const list = useGrowingList<Listed, number, Coupon[]>({
    growOn: 'never',
    search: { on: 'key', size: 'keep' },
    refused: { show: 'none' },
    filters: chosen,
    load: async ({ text, filters }) => {
      const of = tabs[filters]?.of ?? 'claimed';
      const body = supplierId ? { supplierOnlineIds: [supplierId] } : { condition: text };
      const reply = await apiRequestAsync(`/business/circle/coupon/claim/${of}/list`, body);
      return { ...reply, item: reply.item?.map((coupon) => ({ ...coupon, of })) };
    },
  });
  const today = formatDateyyyyMMdd();
  // Until the answer for a tab is there, the list still holds what another one asked for.
  const shown = list.rows.flatMap((coupon): Listed[] => {
    const btnType = coupon.of === tab?.of ? tab.kind(coupon, today) : undefined;
    return btnType === undefined ? [] : [{ ...coupon, btnType }];
  });
  return (
    <Page
      scroll={false}
      footer={footer}
      banner={
        <>
          {!supplierId && <ListSearch list={list} placeholder="供货商名称" />}
          <TabHeaderView data={tabs.map(({ title }) => title)} value={chosen} onChange={setChosen} />
        </>
      }
    >
      <GrowingListView
        list={{ ...list, rows: shown, total: 0 }}
        keyOf={({ id, couponBatchId }) => `${id}-${couponBatchId}`}
        row={(coupon) =>
          coupon.btnType === couponKinds.claimable ? (
            <ClaimableCoupon {...coupon} />
          ) : (
            <CouponCard {...coupon} />
          )
        }
      />
    </Page>
  );
}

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
