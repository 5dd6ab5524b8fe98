import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { companyHas } from '@/core/company';
import { getGoodsKey } from '@/core/keys';
import {
  BottomBar,
  Button,
  FieldScroll,
  Figure,
  flexFrom,
  Sheet,
  space,
  Txt,
  toast,
  useFontScale,
  useMeantTap,
} from '@/core/ui';
import { useMadeFrom } from '@/core/useMadeFrom';
import { GoodsName } from '../parts/GoodsName';
import { QuantityRows } from '../parts/QuantityRows';
import { ShownPrice } from '../parts/ShownPrice';
import { typedPrices } from '../parts/typedPrices';
import type { GoodsLine } from '../rules/lines/goodsLine';
import { soldIn } from '../rules/lines/saleLine';
import { checkPrice, checkRows } from '../rules/quantities/checkRows';
import { goodsOf } from '../rules/quantities/quantityRow';
import {
  type EditedGoods,
  repricedGoods,
  type SelectionStep,
  withPrice,
} from '../rules/selection/goodsSelection';
import type { PickerKind } from './pickerKinds';
import { useNewPrices } from './useNewPrices';

interface Props {
  kind: PickerKind;
  editing: EditedGoods;
  /** Those of the page. */
  lines: readonly GoodsLine[];
  batchStock: boolean;
  showStock: boolean;
  step: (step: SelectionStep) => void;
}

/** A barcode, or seven digits and their unit. Where there is less for each, the price stands below the facts. */
const narrowestHalf = 130;

/** Quantities, dates and price of one chosen goods. The selection changes only when they are confirmed. */
export function QuantitySheet({ kind, editing, lines, batchStock, showStock, step }: Props) {
  // The picker leads on to the next goods while the sheet stays open.
  const [edited, setEdited] = useMadeFrom(editing, (goods) => goods);
  useNewPrices(lines, (before, after) => setEdited((now) => repricedGoods(now, before, after)));
  const window = useWindowDimensions();
  const half = flexFrom(narrowestHalf * useFontScale().scale);
  const { goods, rows } = edited;
  const { shape, dateText, mayLackDate, price } = kind.rules;
  // Production dates, batches and further rows.
  const dated = dateText !== undefined;
  const typed = price && typedPrices[price];
  const settledRows = () => rows.map((row) => shape.settled(goodsOf(goods, row), row));
  const isMeant = useMeantTap(editing);

  const confirm = () => {
    // Whoever changed something has seen the goods.
    if (edited === editing && !isMeant()) return;
    const settled = { goods, rows: settledRows() };
    const priceFault = price && checkPrice(goods[price], goods);
    const fault = priceFault ?? checkRows(settled.rows, dateText, mayLackDate);
    if (fault) {
      setEdited(settled);
      toast.fail(fault, 1000);
    } else step({ type: 'confirm', edited: settled });
  };

  const subtotal = typed && (
    <Figure
      caption="小计(元)："
      value={typed.amount(goods, settledRows())}
      size={28}
      align="right"
      style={styles.subtotal}
    />
  );
  return (
    <Sheet
      visible
      onClose={() => step({ type: 'dismiss' })}
      footer={
        <BottomBar above={subtotal}>
          <Button title="取消" kind="quiet" onPress={() => isMeant() && step({ type: 'cancel' })} />
          <Button title="确定" onPress={confirm} />
        </BottomBar>
      }
    >
      <FieldScroll key={getGoodsKey(goods)} style={{ maxHeight: window.height * 0.8 }}>
        <GoodsName
          size={17}
          name={goods.goodsName}
          label={kind.sheetNote(goods)}
          norms={kind.sheetNorms ? goods.norms : undefined}
        />
        <View style={styles.head}>
          <View style={[styles.facts, half]}>
            <Txt size={14} color="ink2">{`条码：${goods.barcode ?? ''}`}</Txt>
            {typed && kind.sheetNorms ? null : (
              <Txt size={14} color="ink2">{`规格：${goods.norms ?? ''}`}</Txt>
            )}
            <Txt size={14} color="ink2">{`箱规：${goods.packNorms ?? ''}`}</Txt>
          </View>
          {typed || kind.priceShown ? (
            <View style={half}>
              {typed ? (
                <typed.Field
                  goods={goods}
                  rows={rows}
                  onChange={(priced, counted) => setEdited(withPrice(edited, priced, counted))}
                />
              ) : (
                <ShownPrice
                  caption="采购价："
                  goods={goods}
                  onUnit={(unit) => {
                    const sold = soldIn(goods, unit);
                    setEdited(
                      withPrice(
                        edited,
                        sold,
                        rows.map((row) => shape.settled(sold, row)),
                      ),
                    );
                  }}
                />
              )}
            </View>
          ) : null}
        </View>
        <QuantityRows
          shape={shape}
          goods={goods}
          rows={rows}
          onChange={(next) => setEdited({ goods, rows: next })}
          dated={dated}
          batches={dated && companyHas('batchEnable')}
          stockShown={batchStock && showStock}
          stockTaken={batchStock}
          autoFocus={goods.firstAdd}
          onSubmit={confirm}
          dateNeeded={dated && companyHas('productionTime') && Number(goods.produceEnable) === 1}
        />
      </FieldScroll>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.m },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.l, rowGap: 2 },
  subtotal: { paddingHorizontal: space.l, paddingTop: space.s },
});
