import { apiRequest } from '@/core/api';
import { trimSpace } from '@/core/numbers';
import { RecordPicker } from '@/core/pickers';
import { nameOrSupplier } from './nameOrSupplier';
import type { Brand } from './records';

interface Props {
  /** 1: the company's brand records; otherwise the brands of its goods. */
  type?: number;
  params?: Record<string, unknown>;
  /** Called with the brand in a list, or with nothing when none was chosen. */
  close?: (chosen?: Brand[]) => void;
}

/** Chooses one brand; the whole content of a pop-up that its caller shows and hides. */
export function BrandPicker({ type, params = {}, close = () => {} }: Props) {
  return (
    <RecordPicker<Brand, undefined, Brand[]>
      list={{
        load: ({ text }) =>
          type === 1
            ? apiRequest('/company/brand/query/list', { brandName: trimSpace(text), ...params })
            : apiRequest('/common/company/brand/list', { kw: trimSpace(text), ...params }),
        growOn: 'never',
        pull: 'none',
        search: { on: 'submit' },
        refused: { rows: 'clear', show: 'none' },
      }}
      confirm="确认选择品牌:"
      placeholder="品牌名称"
      rowTitle={nameOrSupplier}
      onClose={close}
    />
  );
}
