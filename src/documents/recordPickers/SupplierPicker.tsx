import { type Ask, type PageResult, useAsk, useOnDevice } from '@/core/api';
import type { GrowingListConfig } from '@/core/lists';
import { trimSpace } from '@/core/numbers';
import { RecordPicker } from '@/core/pickers';
import { nameOrSupplier } from './nameOrSupplier';
import type { Supplier } from './records';

/** 1: the company's suppliers; 2: suppliers that certificates can be asked from; 3: companies with certificates. */
type SupplierKind = 1 | 2 | 3;

interface Props {
  type?: SupplierKind;
  params?: Record<string, unknown>;
  /** Called with the supplier in a list, or with nothing when none was chosen. */
  close?: (chosen?: Supplier[]) => void;
}

type List = GrowingListConfig<Supplier, undefined, PageResult<Supplier> | Supplier[]>;

const whole = { growOn: 'never', pull: 'none' } as const;

function listOf(
  ask: Ask,
  type: SupplierKind,
  params: Record<string, unknown>,
): Pick<List, 'load' | 'growOn' | 'pull'> {
  if (type === 2) {
    return {
      load: ({ text, size }) =>
        ask('/certificates/ask/cert/supplier/list', {
          kw: trimSpace(text),
          currentPage: 1,
          pageSize: size,
          ...params,
        }),
      pull: 'restart',
    };
  }
  return {
    ...whole,
    load: ({ text }) =>
      type === 3
        ? ask('/certificates/company/cert/other/company/list', {})
        : ask('/common/supplier/list', { keyword: trimSpace(text), ...params }),
  };
}

/** Chooses one supplier; the whole content of a pop-up that its caller shows and hides. */
export function SupplierPicker({ type = 1, params = {}, close = () => {} }: Props) {
  const ask = useAsk();
  const onDevice = useOnDevice();
  return (
    <RecordPicker<Supplier, undefined, PageResult<Supplier> | Supplier[]>
      list={{
        ...listOf(ask, type, params),
        search: { on: 'submit', size: 'keep' },
        refused: { rows: onDevice ? 'keep' : 'clear', show: 'none' },
      }}
      confirm="确认选择供货商:"
      placeholder="供货商名称"
      rowTitle={nameOrSupplier}
      noMatch="暂无数据"
      onClose={(chosen) =>
        close(chosen?.map((supplier) => ({ ...supplier, name: nameOrSupplier(supplier) })))
      }
    />
  );
}
