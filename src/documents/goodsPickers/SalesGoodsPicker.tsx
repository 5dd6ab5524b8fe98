import { useMemo, useState } from 'react';
import { useAsk, useOnDevice } from '@/core/api';
import { useItem } from '@/core/useAnswer';
import { PromotionSheet } from '../parts/PromotionSheet';
import { useShowsPictures } from '../parts/useShowsPictures';
import { asSaleLine } from '../rules/lines/goodsLine';
import type { CustomerPromotion } from '../rules/promotions/promotionTypes';
import { salesPicker } from './pickerKinds';
import type { SalesGoodsPickerProps } from './pickerProps';
import { WalkingGoodsPicker } from './WalkingGoodsPicker';

const none: readonly CustomerPromotion[] = [];

function useCustomerPromotions(customerId = 0): readonly CustomerPromotion[] {
  const ask = useAsk();
  return useItem(customerId, () => ask('/customer/promotion/list', { customerId })) ?? none;
}

/** Chooses the goods of a sales document with their prices, quantities and production dates. */
export function SalesGoodsPicker({
  type = 4,
  showFl,
  params = {},
  preProdata = [],
  addKey,
  close,
}: SalesGoodsPickerProps) {
  const promotions = useCustomerPromotions(params.customerId);
  const promotionIds = useMemo(() => new Set(promotions.map(({ id }) => id)), [promotions]);
  const [shownPromotion, showPromotion] = useState<number>();
  const pictures = useShowsPictures();
  // The device keeps no figures for the tabs over the tree.
  const tree = !useOnDevice() && showFl && type === 2;

  return (
    <>
      <WalkingGoodsPicker
        kind={salesPicker}
        type={type}
        filter={params}
        lines={preProdata}
        addKey={addKey}
        column={tree ? 'tree' : 'flat'}
        picture={({ url, imgUrl }) => (pictures && (url || imgUrl)) || ''}
        promotionIds={promotionIds}
        onPromotion={showPromotion}
        onDone={(lines) => close?.(lines.map(asSaleLine))}
      />
      <PromotionSheet
        promotion={shownPromotion ? promotions.find(({ id }) => id === shownPromotion) : undefined}
        onClose={() => showPromotion(undefined)}
      />
    </>
  );
}
