import { useState } from 'react';
import { getGoodsKeyWithDate } from '@/core/keys';
import type { NumberLike } from '@/core/numbers';
import { Field, FieldRow } from '@/core/ui';
import { converUnit, getmaxUnit, type LineField, sheetItemValueChange } from '@/core/units';
import { fieldText } from '../parts/fieldText';
import type { GoodsLine } from '../rules/lines/goodsLine';

interface Props {
  line: GoodsLine;
  onChange?: (line: GoodsLine) => void;
  priced: boolean;
  counted: boolean;
}

/** The count of pieces while it is typed, and the boxes that stood beside it when typing began. */
interface TypedPieces {
  /** Rows of a long list are reused: the text belongs to one line only. */
  line: string;
  text: string;
  boxes: NumberLike;
}

/** Price and quantity of a purchase line: the price per piece or per box, the quantity in boxes and pieces. */
export function PurchaseFields({ line, onChange, priced, counted }: Props) {
  // Pieces that fill a box are carried when the field is left: carried at once, 3-0-0 would not come to 300.
  const [held, setHeld] = useState<TypedPieces>();
  const identity = line.key ?? getGoodsKeyWithDate(line);
  const typed = held?.line === identity ? held : undefined;
  const { gus, unit, unitValue } = line;
  const severalUnits = (gus?.length ?? 0) > 1;

  const count = (before: GoodsLine, text: string, field: LineField) => {
    const edited = sheetItemValueChange(before, text, field);
    onChange?.({ ...edited, ...converUnit(edited) });
  };
  const switchUnit = () => onChange?.(sheetItemValueChange(line, '', 'unitType'));

  return (
    <FieldRow columns={severalUnits ? 3 : 2} shares={severalUnits ? [1.3, 1, 1] : [1.3, 2]}>
      {priced ? (
        <Field
          label="价格:"
          keyboard="decimal"
          value={fieldText(line.priceValue)}
          unit={unitValue ? `元/${unitValue}` : '元'}
          onUnitPress={severalUnits ? switchUnit : undefined}
          onChangeText={(text) => onChange?.(sheetItemValueChange(line, text, 'priceValue'))}
        />
      ) : (
        <Field label="价格：" readOnly keyboard="decimal" value="0" />
      )}
      {severalUnits ? (
        <Field
          label="数量："
          keyboard="number"
          readOnly={!counted}
          value={fieldText((typed ? typed.boxes : line.number) || '')}
          unit={getmaxUnit(gus).unitName}
          onChangeText={(text) => count(line, text, 'numberStr')}
        />
      ) : null}
      <Field
        label={severalUnits ? `数量：${unit}` : '数量：'}
        bare={severalUnits}
        keyboard="decimal"
        readOnly={!counted}
        value={typed ? typed.text : fieldText(line.basicNumberValue || '')}
        unit={unit ?? ''}
        onFocus={() =>
          setHeld({ line: identity, text: fieldText(line.basicNumberValue || ''), boxes: line.number })
        }
        onBlur={() => setHeld(undefined)}
        onChangeText={(text) => {
          const boxes = typed ? typed.boxes : line.number;
          setHeld({ line: identity, text, boxes });
          count({ ...line, number: boxes }, text, 'basicNumber');
        }}
      />
    </FieldRow>
  );
}
