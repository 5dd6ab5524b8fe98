import Plus from 'lucide-react-native/icons/plus';
import X from 'lucide-react-native/icons/x';
import { type Dispatch, type SetStateAction, useState } from 'react';
import type { Problem } from '@/core/problem';
import { Group, IconButton, PickerCell, Pointed, toast } from '@/core/ui';
import { canChangeUnits, type TakeDraft, toggleUnit } from '../../rules/taking/stockTake';
import { textOptions } from './takingLists';
import { UnitFacts } from './UnitFacts';
import { UnitSheet } from './UnitSheet';

interface Props {
  draft: TakeDraft;
  workers: readonly { id: number; name: string }[];
  /** Why the units can't be saved as they are. */
  problem?: Problem;
  /** Why they can't be chosen yet, or nothing. */
  missing: () => string | undefined;
  onChange: Dispatch<SetStateAction<TakeDraft>>;
}

/** The units of a stock take, each with the worker who counts it. */
export function CountedUnits({ draft, workers, problem, missing, onChange }: Props) {
  const [choosing, setChoosing] = useState(false);
  const { take, offered, chosen } = draft;
  const changeable = canChangeUnits(take);
  const options = textOptions(workers);
  const add = () => {
    if (offered?.length) setChoosing(true);
    else toast.fail(missing() ?? '没有查到关于当前仓库的盘点单元');
  };
  const assign = (unitId: number, worker: string) =>
    onChange((old) => ({
      ...old,
      chosen: old.chosen.map((unit) => (unit.id === unitId ? { ...unit, worker } : unit)),
    }));
  return (
    <>
      <Group
        title="盘点单元："
        right={
          changeable ? (
            <IconButton icon={Plus} label="添加盘点单元" color="accent" atEdge onPress={add} />
          ) : null
        }
      >
        <Pointed problem={problem} />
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
                onPress={() => onChange((old) => toggleUnit(old, unit))}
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
        draft={draft}
        onToggle={(unit) => onChange((old) => toggleUnit(old, unit))}
        onClose={() => setChoosing(false)}
      />
    </>
  );
}
