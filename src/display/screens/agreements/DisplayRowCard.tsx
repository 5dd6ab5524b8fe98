/*
 * Draws the fields of one display and hands each edit up as a partial change, keeping no state of
 * its own. The parent merges the change into the row with the same key and clears the problems of
 * exactly the fields named in it, so a change has to name the field whose problem it answers.
 */
import Trash from 'lucide-react-native/icons/trash-2';
import { type Choices, mapChoices } from '@/core/choices';
import { clsxTP } from '@/core/dictionaries';
import { CellField, Group, IconButton, PickerCell, PlusRow, Pointed } from '@/core/ui';
import { BrandPicker } from '@/documents';
import {
  type AgreementProblem,
  type DisplayRow,
  isUnpaid,
  ofType,
  typeName,
} from '../../rules/agreements/agreement';
import { DateField } from './DateField';
import { NewDisplayPhotos } from './NewDisplayPhotos';

interface Props {
  row: DisplayRow;
  /** Counted from 1. */
  number: number;
  /** Names of the ways to display goods. */
  styles: Choices<{ name: string }>;
  /** Photos belong to the monthly checks once the agreement is stored. */
  photographed: boolean;
  /**
   * Holds the problems of the whole form; the card picks out its own by row key.
   */
  problems: readonly AgreementProblem[];
  onChange: (changes: Partial<DisplayRow>) => void;
  onRemove: () => void;
}

/**
 * The ids become strings here, and the chosen type is turned into a string as well, so that the
 * two can be matched.
 */
const kinds = clsxTP.map(({ id, name }) => ({ value: String(id), label: name }));

/** One display of an agreement: what stands where, how long, and for how much. */
export function DisplayRowCard({ row, number, styles, photographed, problems, onChange, onRemove }: Props) {
  const { displayType, displayStyle, position, cost, startDate, endDate, brandName } = row;
  // The first match wins, so a field with two problems shows the earlier one.
  const problemOf = (name: keyof DisplayRow) =>
    problems.find((problem) => problem.row === row.key && problem.field === name);
  // A missing displayType is passed on as undefined, because String would turn it into the word
  // "undefined" as if it were a value. Picking a type sends the whole result of ofType as one
  // change, so whatever else it sets arrives together with the type. An edited cost is handed on
  // as the typed text, and the field is read-only while isUnpaid holds.
  return (
    <Group
      divided
      title={`陈列 ${number}`}
      right={<IconButton icon={Trash} label={`删除陈列 ${number}`} color="out" atEdge onPress={onRemove} />}
    >
      <Pointed problem={problemOf('displayStyle')}>
        <PickerCell
          required
          label="陈列类型"
          options={mapChoices(styles, ({ name }) => ({ value: name, label: name }))}
          value={displayStyle}
          name={displayStyle}
          onPick={(name) => onChange({ displayStyle: name })}
        />
      </Pointed>
      <Pointed problem={problemOf('displayType')}>
        <PickerCell
          required
          label="陈列属性"
          options={kinds}
          value={displayType === undefined ? undefined : String(displayType)}
          name={typeName(displayType)}
          onPick={(type) => onChange(ofType(type, new Date()))}
        />
      </Pointed>
      <CellField
        required
        label="陈列位置"
        placeholder="请输入"
        value={position ?? ''}
        error={problemOf('position')?.text}
        onChangeText={(text) => onChange({ position: text })}
      />
      <CellField
        label="陈列费用/月"
        keyboard="decimal"
        unit="元"
        placeholder="请输入"
        readOnly={isUnpaid(row)}
        value={`${cost ?? ''}`}
        error={problemOf('cost')?.text}
        onChangeText={(text) => onChange({ cost: text })}
      />
      <DateField
        label="陈列开始时间"
        value={startDate}
        error={problemOf('startDate')?.text}
        refusal="请输入年月日日期格式!"
        onChange={(date) => onChange({ startDate: date })}
      />
      <DateField
        label="陈列结束时间"
        value={endDate}
        error={problemOf('endDate')?.text}
        refusal="请输入年月日期格式!"
        onChange={(date) => onChange({ endDate: date })}
      />
      <Pointed problem={problemOf('brandId')}>
        <PlusRow
          required
          label="品牌"
          value={brandName}
          picker={(close) => (
            <BrandPicker
              close={(chosen) => {
                // Only the first chosen brand counts, and its id and name change together so that
                // the shown name fits the id. Closing without a choice keeps the old brand.
                if (chosen?.[0]) onChange({ brandId: chosen[0].id, brandName: chosen[0].name });
                close();
              }}
            />
          )}
        />
      </Pointed>
      {photographed && <NewDisplayPhotos row={row} onChange={onChange} />}
    </Group>
  );
}
