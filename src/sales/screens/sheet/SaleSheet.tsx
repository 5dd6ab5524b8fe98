import { ScrollView, StyleSheet, View } from 'react-native';
import { colors, space, Txt, useFontScale } from '@/core/ui';
import type { SheetRow } from '../../rules/sheetRows';

interface Props {
  title: string;
  /** Texts that stand side by side. */
  head: readonly (readonly string[])[];
  /** Points of the table's columns, which grow with the letters. */
  widths: readonly number[];
  rows: readonly SheetRow[];
  foot: readonly (readonly string[])[];
}

const heads: SheetRow = ['序号', '商品名称', '商品规格', '单位', '数量', '单价', '金额', '备注'];
const closing = '货物当天请验收清楚，产品质量问题请在一个月内退换，逾期改不负责，还望谅解，谢谢合作！';

const lastColumn = heads.length - 1;

/** A sales order on paper white, as customers get it. */
export function SaleSheet({ title, head, widths, rows, foot }: Props) {
  const { scale } = useFontScale();
  return (
    <View style={styles.sheet}>
      <Txt size={20} bold align="center">
        {title}
      </Txt>
      <Texts lines={head} />
      <ScrollView horizontal>
        <View style={styles.table}>
          {[heads, ...rows].map((row, index) => (
            <View key={index} style={styles.row}>
              {row.map((cell, place) => (
                <View key={place} style={[styles.cell, { width: (widths[place] ?? 0) * scale }]}>
                  <Txt size={12} bold={index === 0} lines={place === lastColumn ? 1 : undefined}>
                    {cell}
                  </Txt>
                </View>
              ))}
            </View>
          ))}
        </View>
      </ScrollView>
      <Texts lines={foot} />
      <Txt size={14}>{closing}</Txt>
    </View>
  );
}

function Texts({ lines }: { lines: Props['head'] }) {
  return lines.map((line) => (
    <View key={line[0]} style={styles.texts}>
      {line.map((text) => (
        <Txt key={text} size={14} style={styles.text}>
          {text}
        </Txt>
      ))}
    </View>
  ));
}

const styles = StyleSheet.create({
  sheet: { gap: space.s, padding: space.l, backgroundColor: colors.white },
  texts: { flexDirection: 'row', gap: space.l },
  text: { flex: 1 },
  table: {
    alignSelf: 'flex-start',
    marginVertical: space.xs,
    borderTopWidth: 1,
    borderLeftWidth: 1,
    borderColor: colors.ink2,
  },
  row: { flexDirection: 'row' },
  cell: {
    paddingHorizontal: space.xs,
    paddingVertical: space.s,
    borderRightWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.ink2,
  },
});
