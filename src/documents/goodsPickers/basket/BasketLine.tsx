import CircleMinus from 'lucide-react-native/icons/circle-minus';
import CirclePlus from 'lucide-react-native/icons/circle-plus';
import Trash2 from 'lucide-react-native/icons/trash-2';
import { StyleSheet, View } from 'react-native';
import { numberOf } from '@/core/numbers';
import { Facts, Field, Figure, Group, IconButton, NameLine, Txt, toast } from '@/core/ui';
import { fieldText } from '../../parts/fieldText';
import {
  type BasketGoods,
  basketLineAmount,
  canStepDown,
  type InBasket,
  oneStepLess,
  oneStepMore,
  stepOf,
} from '../../rules/selection/basket';
import type { BasketKind } from './basketKind';

interface Props<Row extends BasketGoods> {
  kind: BasketKind<Row>;
  line: InBasket<Row>;
  onChange: (line: InBasket<Row>) => void;
  onRemove: () => void;
}

/** A chosen goods and its quantity. */
export function BasketLine<Row extends BasketGoods>({ kind, line, onChange, onRemove }: Props<Row>) {
  const { barcode, packNorms, unit, note, basicNumber } = line;
  const name = kind.nameOf(line) ?? '';
  const type = (text: string) => {
    const begun = text === '-' || text === '.';
    const wrong = !begun && Number.isNaN(Number(text));
    if (kind.numbersOnly && wrong) toast.fail('请输入数字！', 1000);
    else onChange({ ...line, basicNumber: text });
  };
  const less = () => {
    if (canStepDown(line)) onChange(oneStepLess(line));
    else toast.fail(`该商品添加的数量不能小于最小添加值：${stepOf(line)}`, 1000);
  };
  return (
    <Group inset>
      <NameLine button={<IconButton icon={Trash2} label={`删除 ${name}`} color="out" onPress={onRemove} />}>
        <Txt bold>{name}</Txt>
      </NameLine>
      <Facts
        lines={[
          [
            ['条码:', barcode],
            ['箱规: ', packNorms],
          ],
          ...kind.chosenFacts(line),
        ]}
      />
      <View style={styles.quantity}>
        <IconButton
          icon={CircleMinus}
          label={`减少 ${name}`}
          color={canStepDown(line) ? 'accent' : 'rule'}
          onPress={less}
        />
        <View style={styles.fill}>
          <Field
            label="数量："
            keyboard="decimal"
            value={kind.numbersOnly && !numberOf(basicNumber) ? '' : fieldText(basicNumber)}
            unit={unit ?? ''}
            onChangeText={type}
          />
        </View>
        <IconButton
          icon={CirclePlus}
          label={`增加 ${name}`}
          color="accent"
          onPress={() => onChange(oneStepMore(line))}
        />
        {kind.priced ? (
          <Figure
            caption="小计(￥)："
            value={basketLineAmount(line).toFixed(2)}
            size={20}
            captionSize={12}
            align="right"
            style={styles.fill}
          />
        ) : null}
      </View>
      <Facts lines={[[note ? ['备注：', note] : false]]} />
    </Group>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  quantity: { flexDirection: 'row', alignItems: 'center', marginLeft: -8, marginTop: 6 },
});
