/*
 * Header fields of a quotation, each writing straight into the shared work. Name and customer type
 * are simply noted; price type, discount and account period go through rule functions that receive
 * the whole document, so what depends on them can follow. Values are read back from the document,
 * and nothing is kept here.
 */
import { optionsOf } from '@/core/choices';
import type { Problem } from '@/core/problem';
import { CellField, Group, PickerCell, Pointed } from '@/core/ui';
import type { Work } from '@/documents';
import {
  type QuotationDocument,
  withAccountPeriod,
  withDiscount,
  withTerms,
} from '../../rules/quotation/quotation';

/**
 * The least that an entry of either list must have to be offered as an option.
 */
interface Named {
  id: number;
  name: string;
}

interface Props {
  work: Work<QuotationDocument>;
  /**
   * Both lists may still be empty while they load; the pickers then get the name stored in the
   * header beside the id.
   */
  lists: { priceTypes: readonly Named[]; customerTypes: readonly Named[] };
  /** What a refused save found wrong. */
  problems: readonly Problem[];
}

/**
 * The numeric fields use `??`, so a discount of 0 is shown as "0" and only a missing one is blank.
 * Typed text is handed over raw, and turning it into a number is left to the rule functions.
 */
export function QuotationHeader({ work, lists, problems }: Props) {
  const { document, change, noteHeader } = work;
  const { header } = document;
  // Shows the first problem of a field: with two on 'discount', the second appears once the first
  // is solved. The names used below must match the `field` values of the quotation's problems.
  const problemOf = (field: string) => problems.find((problem) => problem.field === field);
  return (
    <Group divided>
      <CellField
        label="报价单名称"
        required
        placeholder="输入报价单名称"
        value={header.name ?? ''}
        error={problemOf('name')?.text}
        onChangeText={(name) => noteHeader({ name })}
      />
      <Pointed problem={problemOf('customerLevelId')}>
        <PickerCell
          label="价格类型"
          required
          options={optionsOf(lists.priceTypes)}
          value={header.customerLevelId}
          name={header.customerLevel}
          onPick={(customerLevelId) => change((old) => withTerms(old, { customerLevelId }))}
        />
      </Pointed>
      <CellField
        label="折扣率"
        required
        placeholder="输入折扣率"
        keyboard="decimal"
        unit="%"
        value={String(header.discount ?? '')}
        error={problemOf('discount')?.text}
        onChangeText={(typed) => change((old) => withDiscount(old, typed))}
      />
      <CellField
        label="账期"
        placeholder="输入账期"
        keyboard="decimal"
        value={String(header.accountPeriod ?? '')}
        onChangeText={(typed) => change((old) => withAccountPeriod(old, typed))}
      />
      <PickerCell
        label="客户类型"
        options={optionsOf(lists.customerTypes)}
        value={header.customerTypeId}
        name={header.customerType}
        onPick={(customerTypeId) => noteHeader({ customerTypeId })}
      />
    </Group>
  );
}
