import type { ReactElement } from 'react';
import { Field } from '@/core/ui';
import { fieldText } from '../parts/fieldText';
import type { GoodsLine } from '../rules/lines/goodsLine';
import { saleTotalsOf } from '../rules/lines/saleLine';
import { notNegative, numberText, wholeCount } from '../rules/quantities/quantityRow';

interface Props {
  line: GoodsLine;
  label: string;
  required?: boolean;
  readOnly?: boolean;
  /** Only whole sale units can be typed. */
  whole?: boolean;
  onChange?: (line: GoodsLine) => void;
}

/** The line with other counts or another unit, and what they come to. */
export function recounted(line: GoodsLine, changes: Partial<GoodsLine>): GoodsLine {
  const next = { ...line, ...changes };
  return { ...next, ...saleTotalsOf(next, next) };
}

/** The fields of a `FieldRow` for a sold quantity: of the largest unit, where the line is not sold in it, and of its own. */
export function saleCountFields({ line, label, required, readOnly, whole, onChange }: Props): ReactElement[] {
  const { maxUnit, saleUnit, gus } = line;
  const boxes = (gus?.length ?? 0) > 1 && maxUnit ? maxUnit : undefined;
  const count = (counts: Partial<GoodsLine>) => onChange?.(recounted(line, counts));
  const fields = [
    <Field
      key="small"
      label={boxes ? `${label}${saleUnit ?? ''}` : label}
      bare={Boolean(boxes)}
      required={required && !boxes}
      keyboard={whole ? 'number' : 'decimal'}
      readOnly={readOnly}
      value={fieldText(line.saleUnitNumber)}
      unit={saleUnit ?? ''}
      onChangeText={(text) => count({ saleUnitNumber: whole ? wholeCount(text) : numberText(text) })}
    />,
  ];
  if (boxes) {
    fields.unshift(
      <Field
        key="large"
        label={label}
        required={required}
        keyboard="number"
        readOnly={readOnly}
        value={fieldText(line.maxUnitNumber)}
        unit={boxes}
        onChangeText={(text) => count({ maxUnitNumber: notNegative(wholeCount(text)) })}
      />,
    );
  }
  return fields;
}
