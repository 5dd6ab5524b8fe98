/*
 * Describes three rows of a partner's form as data: two choices from lists of id and name, and a
 * decimal text that callers can extend or override.
 */
import { cgjsfsTP, type TypeDictionary } from '@/core/dictionaries';
import { isFloorArea } from '../../rules/figures';
import { businessTypes, type Named } from '../../rules/partner';
import type { ChoiceRow, TextRow } from './formRows';

/**
 * A dictionary id that isn't numeric would become NaN here.
 */
const records = (types: TypeDictionary): Named[] => types.map(({ id, name }) => ({ id: Number(id), name }));

export const settlementRow: ChoiceRow = {
  choice: 'settlement',
  label: '结算方式',
  required: true,
  list: records(cgjsfsTP),
  // Reads the field that choose writes, so both must name the same one.
  chosen: ({ settlement }) => ({ id: settlement }),
  choose: ({ id }) => ({ settlement: id }),
};

export const businessTypeRow: ChoiceRow = {
  choice: 'type',
  label: '经营类型',
  required: true,
  list: businessTypes,
  chosen: ({ type }) => ({ id: type }),
  choose: ({ id }) => ({ type: id }),
};

export const floorAreaRow = (more: Partial<TextRow>): TextRow => ({
  text: 'businessArea',
  label: '经营面积',
  keyboard: 'decimal',
  takes: { test: isFloorArea, refusal: '只能输入数字！' },
  ...more,
});
