/*
 * Shows the chosen units of a stock take, each with its facts and a picker for its worker, and
 * opens a sheet to choose among the offered ones. The draft itself lives in `fields`; every change
 * here makes a new `chosen` list and passes it to `change`. Only whether the sheet is open is kept
 * in this component.
 */
import X from 'lucide-react-native/icons/x';
import { useState } from 'react';
import type { Fields } from '@/core/forms';
import { Group, IconButton, PickerCell, Pointed, toast } from '@/core/ui';
import { canChangeUnits, type TakeDraft, toggled } from '../../rules/taking/stockTake';
import type { StockTakingUnit } from '../../rules/taking/unit';
import { textOptions } from './takingLists';
import { UnitFacts } from './UnitFacts';
import { UnitSheet } from './UnitSheet';

interface Props {
  fields: Fields<TakeDraft>;
  workers: readonly { id: number; name: string }[];
  /** Why they can't be chosen yet, or nothing. */
  missing: () => string | undefined;
}

/** The units of a stock take, each with the worker who counts it. */
export function CountedUnits({ fields, workers, missing }: Props) {
  const [choosing, setChoosing] = useState(false);
  const { values: take, change, problemOf } = fields;
  const { offered, chosen } = take;
  // Governs adding and removing alone; the worker of a unit can be picked either way.
  const changeable = canChangeUnits(take);
  const options = textOptions(workers);
  // With nothing offered, the reason from `missing` is told first, and the text about no units
  // only when it has none.
  const add = () => {
    if (offered?.length) setChoosing(true);
    else toast.fail(missing() ?? '没有查到关于当前仓库的盘点单元');
  };
  // Only the unit with this id is copied with its new worker; the others stay the same objects.
  const assign = (unitId: number, worker: string) =>
    change({ chosen: chosen.map((unit) => (unit.id === unitId ? { ...unit, worker } : unit)) });
  // The remove button and the sheet share this, so both follow the one rule in `toggled`.
  const toggle = (unit: StockTakingUnit) => change({ chosen: toggled(chosen, unit) });
  return (
    <>
      <Group title="盘点单元：" plus={changeable ? { label: '添加盘点单元', onPress: add } : undefined}>
        <Pointed problem={problemOf('chosen')} />
      </Group>
      {chosen.map((unit) => (
        <Group
          key={unit.id}
          title={unit.name}
          right={
            changeable ? (
              <IconButton
                icon={X}
                label={`删除 ${unit.name ?? ''}`}
                color="out"
                atEdge
                onPress={() => toggle(unit)}
              />
            ) : null
          }
        >
          <UnitFacts unit={unit} />
          <PickerCell
            label="盘点人员"
            options={options}
            value={unit.worker}
            name={unit.workerName}
            onPick={(worker) => assign(unit.id, worker)}
          />
        </Group>
      ))}
      <UnitSheet
        visible={choosing}
        offered={offered}
        chosen={chosen}
        onToggle={toggle}
        onClose={() => setChoosing(false)}
      />
    </>
  );
}
