import { ScrollView, StyleSheet, View } from 'react-native';
import { cxTP, getTypeName } from '@/core/dictionaries';
import { colors, Group, Sheet, spaced, Txt } from '@/core/ui';
import {
  type CustomerPromotion,
  type PromotionGift,
  type PromotionRange,
  promotionKind,
} from '../rules/promotions/promotionTypes';

interface Props {
  promotion?: CustomerPromotion;
  onClose: () => void;
}

const withNorms = ({ goodsName = '', norms }: { goodsName?: string; norms?: string }) =>
  norms ? `${goodsName}(${norms})` : goodsName;
const yuan = (amount = 0) => `${amount}元`;
const perUnit = (value: number | undefined, unit: string | undefined) =>
  unit ? `${value ?? ''}/${unit}` : `${value ?? ''}`;

function Fact({ caption, value }: { caption: string; value: string | number | undefined }) {
  return (
    <Txt color="ink2">
      {spaced(caption)}
      <Txt>{value}</Txt>
    </Txt>
  );
}

function Gifts({ gifts, leftOver }: { gifts: readonly PromotionGift[]; leftOver: boolean }) {
  return gifts.map((gift, index) => (
    <View key={index} style={styles.item}>
      <Fact caption={`赠品${index + 1}.：`} value={withNorms(gift)} />
      <Fact caption="条码：" value={gift.barcode} />
      <Fact caption="赠送数量：" value={perUnit(gift.number, gift.unit)} />
      {leftOver ? <Fact caption="余货数量：" value={perUnit(gift.orientNumber, gift.unit)} /> : null}
    </View>
  ));
}

function Range({ range, promotion }: { range: PromotionRange; promotion: CustomerPromotion }) {
  const { type, subType, giftList = [] } = promotion;
  const prepaid = type === promotionKind.prepaid;
  const keepsGoods = prepaid && subType === 2;
  const gifts = giftList.filter(({ rangeId }) => rangeId === range.id);
  return (
    <View style={styles.item}>
      <Fact caption={prepaid ? '预收金额 ：' : '销售额 ≥：'} value={yuan(range.minValue)} />
      {prepaid && subType === 1 ? <Fact caption="赠送金额:" value={yuan(range.promotionValue)} /> : null}
      {type === promotionKind.cut ? <Fact caption="优惠额：" value={yuan(range.promotionValue)} /> : null}
      {type === promotionKind.gift || keepsGoods ? <Gifts gifts={gifts} leftOver={prepaid} /> : null}
    </View>
  );
}

function Goods({ promotion: { type, goodsList = [] } }: { promotion: CustomerPromotion }) {
  return goodsList.map((goods, index) => (
    <View key={index} style={styles.item}>
      <Fact caption={`${index + 1}.商品名称：`} value={withNorms(goods)} />
      <Fact caption="条码：" value={goods.barcode} />
      {type === promotionKind.specialPrice ? (
        <Fact caption="特价：" value={perUnit(goods.newPrice, goods.unit)} />
      ) : (
        <Fact caption="单位：" value={goods.unit} />
      )}
    </View>
  ));
}

/** One promotion of a customer with its ranges, gifts and goods. */
export function PromotionSheet({ promotion, onClose }: Props) {
  const prepaid = promotion?.type === promotionKind.prepaid;
  const keepsGoods = prepaid && promotion?.subType === 2;
  return (
    <Sheet visible={promotion !== undefined} title="查看活动详情" height={0.75} cross onClose={onClose}>
      {promotion ? (
        <ScrollView style={styles.ground} contentContainerStyle={styles.content}>
          <Group title="活动信息" inset>
            <Fact caption="活动名称：" value={promotion.name} />
            <Fact caption="活动类型：" value={getTypeName(cxTP, promotion.type)} />
            {prepaid ? <Fact caption="优惠策略：" value={keepsGoods ? '预收款存货' : '预收款赠送'} /> : null}
            <Fact caption="活动时间：" value={`${promotion.startDate ?? ''}~${promotion.endDate ?? ''}`} />
          </Group>
          {promotion.type !== promotionKind.specialPrice ? (
            <Group title="活动坎级" inset>
              {(promotion.ranges ?? []).map((range) => (
                <Range key={range.id} range={range} promotion={promotion} />
              ))}
            </Group>
          ) : null}
          {keepsGoods ? null : (
            <Group title="活动商品" inset>
              <Goods promotion={promotion} />
            </Group>
          )}
        </ScrollView>
      ) : null}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: colors.ground },
  content: { gap: 8, padding: 8 },
  item: { paddingVertical: 4 },
});
