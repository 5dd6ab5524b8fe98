import { awaited, mapChoices } from '@/core/choices';
import { PhotoField } from '@/core/pickers';
import { CellField, PickerCell, Pointed, Switch, toast } from '@/core/ui';
import { isOn } from '../../rules/partner';
import type { ChoiceRow, FormRow, PartnerForm, PhotoRow, SwitchRow, TextRow } from './formRows';

interface Props<Row> {
  form: PartnerForm;
  row: Row;
}

interface PlacedProps extends Props<FormRow> {
  /** The row below it in its group. */
  below?: FormRow;
}

export function FormRowView({ form, row, below }: PlacedProps) {
  if ('Own' in row) return <row.Own form={form} />;
  if ('text' in row) return <TypedRow form={form} row={row} below={below} />;
  if ('photo' in row) return <ShownPhoto form={form} row={row} />;
  if ('on' in row) return <SwitchedRow form={form} row={row} />;
  return <ChosenRow form={form} row={row} />;
}

const refusedMs = 1000;

function TypedRow({ form, row, below }: Props<TextRow> & Pick<PlacedProps, 'below'>) {
  const { text: name, takes, tidy = (text: string) => text, when, ...cell } = row;
  const { onChangeText, ...field } = form.fields.field(
    name,
    below && 'text' in below ? below.text : undefined,
  );
  return (
    <CellField
      {...cell}
      {...field}
      onChangeText={(text) => {
        if (!takes || takes.test(text)) onChangeText(tidy(text));
        else toast.fail(takes.refusal, refusedMs);
      }}
    />
  );
}

function ChosenRow({ form, row }: Props<ChoiceRow>) {
  const { choice, label, required, list, chosen, choose } = row;
  const { values, change, problemOf } = form.fields;
  const records = typeof list === 'string' ? (form.lists[list] ?? awaited) : list;
  const held = chosen(values);
  return (
    <Pointed problem={problemOf(choice)}>
      <PickerCell
        label={label}
        required={required}
        options={mapChoices(records, ({ id, name }) => ({ value: id, label: name }))}
        value={held?.id}
        name={held?.name}
        onPick={(id) => {
          const record = records.find((one) => one.id === id);
          if (record) change(choose(record));
        }}
      />
    </Pointed>
  );
}

function SwitchedRow({ form, row }: Props<SwitchRow>) {
  const { label, required, on, done } = row;
  const { values, change } = form.fields;
  const locked = Number(values[done]) === 1;
  return (
    <Switch
      row
      label={label}
      required={required}
      value={locked || isOn(values[on])}
      disabled={locked}
      onChange={(value) => change({ [on]: value ? 1 : 0 })}
    />
  );
}

function ShownPhoto({ form, row }: Props<PhotoRow>) {
  const { photo, label } = row;
  const held = form.photos[photo];
  return (
    <PhotoField
      label={label}
      files={held ? [held] : []}
      removable={form.removablePhotos}
      toFile={({ name, size, ...file }) => ({ ...file, fileName: name })}
      onChange={([taken]) => form.setPhoto(photo, taken)}
    />
  );
}
