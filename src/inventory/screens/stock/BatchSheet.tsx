/*
 * Shows the stock of one goods in a sheet, its own facts fixed on top and a scrolling card for
 * each batch below. The parent opens and closes it through `batches` alone: undefined hides it,
 * while an object without rows shows it with the empty view.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { toFixed } from '@/core/numbers';
import { colors, EmptyView, Facts, radius, Sheet, space } from '@/core/ui';
import type { GoodsBatches } from '../../contract';

interface Props {
  /** Hidden without them. */
  batches?: GoodsBatches;
  /**
   * The sheet keeps no state of its own, so it closes only when the parent clears `batches` here.
   */
  onClose: () => void;
}

/** Where one goods lies, by warehouse, production date and batch. */
export function BatchSheet({ batches, onClose }: Props) {
  // The fallback object keeps this from throwing while the sheet is hidden, because the component
  // is rendered then too. A missing `items` counts as no rows.
  const { name, brandName, barcode, packNorms, items = [] } = batches ?? {};
  return (
    <Sheet visible={batches !== undefined} title="批次明细" height={0.85} onClose={onClose} closeWith="返回">
      <View style={styles.head}>
        <Facts
          lines={[
            [['品名：', name]],
            [
              ['品牌：', brandName],
              ['箱规：', packNorms],
            ],
            [['条码：', barcode]],
          ]}
        />
      </View>
      <ScrollView contentContainerStyle={styles.list}>
        {items.length === 0 ? <EmptyView /> : null}
        {items.map((stock, index) => (
          <View key={index} style={styles.batch}>
            <Facts
              lines={[
                [
                  ['仓库：', stock.warehouseName],
                  ['库区：', stock.warehouseAreaName],
                ],
                [
                  ['生产日期：', stock.produceDate],
                  ['基本单位：', stock.baseUnit],
                ],
                [
                  ['基本数量：', toFixed(stock.baseNumber)],
                  ['箱数：', stock.numberStr],
                ],
                [['批次报告：', stock.batchReportUrl]],
              ]}
            />
          </View>
        ))}
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  head: { padding: space.l, borderBottomWidth: 1, borderBottomColor: colors.line },
  list: { padding: space.m, gap: space.m },
  batch: { padding: space.l, borderRadius: radius.group, backgroundColor: colors.field },
});
