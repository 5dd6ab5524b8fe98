import type { RefObject } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLogin } from '@/core/login';
import { toFixed } from '@/core/numbers';
import { colors, useFontScale } from '@/core/ui';
import { goodsNumStr } from '@/core/units';
import { sheetRows } from '../../rules/sheetRows';
import type { OrderLines, SalesOrderPrintRecord } from '../../rules/storedOrder';
import { SaleSheet } from '../sheet/SaleSheet';

interface Props {
  order: SalesOrderPrintRecord;
  lines: OrderLines;
  /** What a coupon took off the order. */
  discount: number;
  view: RefObject<View | null>;
}

/** Of the picture, in points; larger letters are drawn on a larger sheet. */
const sheetWidth = 750;

const widths = [50, 200, 80, 60, 80, 70, 80, 80];

/** What becomes the picture of an order; lies over its screen while the picture is taken. */
export function SalesOrderShareSheet({ order, lines, discount, view }: Props) {
  const { address = '', loginPhone = '' } = useLogin(({ login }) => login);
  const { scale } = useFontScale();
  const { sales, returns, gifts } = lines;
  return (
    <ScrollView style={styles.over}>
      <ScrollView horizontal>
        <View ref={view} collapsable={false} style={{ width: sheetWidth * scale }}>
          <SaleSheet
            title={`${order.companyName ?? ''}销售单`}
            head={[
              [`单据日期：${order.createdTime ?? ''}`, `单号：${order.code ?? ''}`],
              [`经手人：${order.companyWorker ?? ''}`, `客户名称：${order.merchantName ?? ''}`],
              [`客户电话：${order.merchantPhone ?? ''}`],
              [`客户地址：${order.merchantAddress ?? ''}`],
              ['单据摘要：'],
            ]}
            widths={widths}
            rows={sheetRows(order, lines)}
            foot={[
              [`优惠券金额：${toFixed(discount)}`],
              [
                `总金额：${order.totalAmount ?? 0}`,
                `总数量：${goodsNumStr([...sales, ...returns, ...gifts])}`,
              ],
              [`地址：${address}`],
              [`电话：${loginPhone}`],
            ]}
          />
        </View>
      </ScrollView>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ over: { ...StyleSheet.absoluteFill, backgroundColor: colors.white } });
