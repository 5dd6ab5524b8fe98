/*
 * Shows one promotion: its general terms first, then a section for each sales threshold, then the
 * goods it applies to. `load` fetches the record by the route's id and `sectionsOf` lays it out.
 * Gifts and promoted goods share one layout through `goodsPart`, although their records differ
 * slightly.
 */
import { apiRequest } from '@/core/api';
import { useRouteParams } from '@/core/nav';
import type { Fact } from '@/core/ui';
import { type DetailPart, type DetailSection, StoredDetail } from '@/documents';
import {
  type PromotionDetail,
  type PromotionGift,
  type PromotionThreshold,
  promotionDays,
  promotionTypeName,
} from '../../rules/promotion';

/**
 * Extra facts become one last row of their own. Gifts pass their number there; promoted goods pass
 * nothing, so that row is empty.
 */
const goodsPart = (caption: string, goods: Omit<PromotionGift, 'number'>, ...more: Fact[]): DetailPart => ({
  title: { caption, text: goods.goodsName },
  facts: [
    [
      ['价格：', goods.price],
      ['条码：', goods.barcode],
    ],
    [
      ['箱规：', goods.packNorms],
      ['单位：', goods.unit],
    ],
    more,
  ],
});

/**
 * A threshold rewards either with money or with gifts. Without gifts it is one part with limit and
 * discount; with two gifts it is three parts, the limit alone and then one for each gift, and
 * `promotionValue` is not shown.
 */
function thresholdSection(threshold: PromotionThreshold): DetailSection {
  const { minValue, promotionValue, promotionGiftVoList: gifts = [] } = threshold;
  const limit = ['销售额>=：', minValue] as const;
  return [
    { facts: [[limit, gifts.length === 0 && ['优惠额：', promotionValue]]] },
    ...gifts.map((gift) => goodsPart('满赠商品：', gift, ['数量：', gift.number])),
  ];
}

/**
 * Lists left out of the record count as empty, so a promotion without thresholds simply has no
 * such sections. Promoted goods carry their packing as `norms`, which is renamed to `packNorms` to
 * fit `goodsPart`.
 */
function sectionsOf(promotion: PromotionDetail): DetailSection[] {
  const { customerLevelVoList: levels = [], customerTypeVoList: types = [] } = promotion;
  const { promotionThresholdVoList: thresholds = [], promotionRangeGoodsList: promoted = [] } = promotion;
  return [
    [
      {
        title: { caption: '促销活动:', text: promotion.name },
        facts: [
          [['客户等级：', levels.map(({ customerLevelName }) => customerLevelName).join(',')]],
          [['客户类型：', types.map(({ customerTypeName }) => customerTypeName).join(',')]],
          [
            ['营销部门：', promotion.departName],
            ['活动类型：', promotionTypeName(promotion)],
          ],
          [['活动起止时间：', promotionDays(promotion)]],
        ],
      },
    ],
    ...thresholds.map(thresholdSection),
    promoted.map(({ norms, ...goods }) => goodsPart('活动商品：', { ...goods, packNorms: norms })),
  ];
}

const load = (id: number) => apiRequest('/promotion/detail', { id });

export default function PromotionDetailScreen() {
  const { id } = useRouteParams<'促销活动详情'>();
  return <StoredDetail id={id} load={load} sections={sectionsOf} />;
}
