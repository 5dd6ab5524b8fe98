import { apiRequest } from '@/core/api';
import { trimSpace } from '@/core/numbers';
import { RecordPicker } from '@/core/pickers';
import type { DisplaySalesroom } from '../rules/programme';

interface Props {
  /** Lets several stores be marked. */
  multiple?: boolean;
  /** Called with the stores, or with nothing when none was chosen. */
  close?: (chosen?: DisplaySalesroom[]) => void;
}

/** The two number the stores by themselves. */
const identity = ({ infoId, id }: DisplaySalesroom) => infoId ?? `id ${id}`;

/** Chooses stores; the whole content of a pop-up that its caller shows and hides. */
export function DisplayStorePicker({ multiple = false, close = () => {} }: Props) {
  return (
    <RecordPicker<DisplaySalesroom, undefined, DisplaySalesroom[]>
      list={{
        load: ({ text }) =>
          apiRequest('/display/apply/distributor/salesroom/list', { condition: trimSpace(text) }),
        growOn: 'never',
        pull: 'none',
        search: { on: 'submit' },
        refused: { rows: 'clear', show: 'none' },
      }}
      marked={multiple ? identity : undefined}
      confirm="确认选择门店:"
      placeholder="门店名称、手机号"
      onClose={close}
    />
  );
}
