import { type ReactElement, useState } from 'react';
import { getGoodsKeyWithDate } from '@/core/keys';
import type { NumberLike } from '@/core/numbers';
import { Field, FieldRow } from '@/core/ui';
import { converUnit, getmaxUnit, type LineField, sheetItemValueChange } from '@/core/units';
import { fieldText, priceText } from '../parts/fieldText';
import type { GoodsLine } from '../rules/lines/goodsLine';
import { numberText } from '../rules/quantities/quantityRow';

interface Props {
  line: GoodsLine;
  onChange?: (line: GoodsLine) => void;
  /** Before the counts; documents that only move goods have none. */
  price?: ReactElement;
  counted: boolean;
}

/** The count of pieces while it is typed, and the boxes that stood beside it when typing began. */
interface TypedPieces {
  /** Rows of a long list are reused: the text belongs to one line only. */
  line: string;
  text: string;
  boxes: NumberLike;
}

/** The quantity of a bought or moved line, in boxes and pieces. */
export function StockFields({ line, onChange, price, counted }: Props) {
  // Pieces that fill a box are carried when the field is left: carried at once, 3-0-0 would not come to 300.
  const [held, setHeld] = useState<TypedPieces>();
  const identity = line.key ?? getGoodsKeyWithDate(line);
  const typed = held?.line === identity ? held : undefined;
  const { gus, unit } = line;
  const severalUnits = (gus?.length ?? 0) > 1;

  const count = (before: GoodsLine, text: string, field: LineField) => {
    const edited = sheetItemValueChange(before, text, field);
    onChange?.({ ...edited, ...converUnit(edited) });
  };

  return (
    <FieldRow
      columns={(price ? 1 : 0) + (severalUnits ? 2 : 1)}
      shares={price ? [1.35, severalUnits ? 1 : 2, 1] : undefined}
    >
      {price}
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
        label={severalUnits ? `数量：${unit ?? ''}` : '数量：'}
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

/** The price of a bought line, per piece or per box. */
export function PurchasePrice({
  line,
  label = '价格:',
  onChange,
}: Pick<Props, 'line' | 'onChange'> & { label?: string }) {
  const { gus, unitValue } = line;
  return (
    <Field
      label={label}
      keyboard="decimal"
      value={priceText(line.priceValue)}
      unit={unitValue ? `元/${unitValue}` : '元'}
      onUnitPress={
        (gus?.length ?? 0) > 1 ? () => onChange?.(sheetItemValueChange(line, '', 'unitType')) : undefined
      }
      onChangeText={(text) => {
        // No check asks for the price of goods that go back: a minus there would add to what is owed.
        const price = numberText(text).replace('-', '');
        onChange?.(sheetItemValueChange(line, price, 'priceValue'));
      }}
    />
  );
}
