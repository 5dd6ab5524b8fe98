/*
 * Edits one stock take: its kind, warehouse, person in charge, note and, when it is counted by
 * unit, the units and their workers. Choosing a warehouse changes the draft, `awaitsUnitsOf` then
 * names the warehouse whose units are wanted, and their answer is put back into the draft. Saving
 * first makes sure that those units are there, then checks the fields, and goes to the list on
 * success.
 */
import { type Ask, apiRequest } from '@/core/api';
import { formatDateyyyyMMdd } from '@/core/dates';
import { FormPage, orSay, useFields, useLookups, useSubmit, useToList } from '@/core/forms';
import { notLoaded } from '@/core/problem';
import { Cell, Group, NoteField, PickerCell, Pointed, RadioRow, toast } from '@/core/ui';
import { useAnswer } from '@/core/useAnswer';
import { yesNo } from '@/core/yesNo';
import { lookup } from '@/documents';
import {
  awaitsUnitsOf,
  inWarehouse,
  isWhole,
  type TakeDraft,
  takeBody,
  takeKinds,
  takeProblems,
} from '../../rules/taking/stockTake';
import { CountedUnits } from './CountedUnits';
import { textOptions, warehouses } from './takingLists';

/**
 * Kept outside the component so that it is the same object on every render.
 */
const wanted = {
  warehouses,
  workers: (ask: Ask) => orSay(lookup.workers(ask)),
};

const kinds = [
  { value: takeKinds.byUnit, label: '盘点' },
  { value: takeKinds.whole, label: '清点' },
];
/**
 * The first pass needs no entry: missing `times` counts as 1, isn't found here and falls back to
 * '一盘'.
 */
const passes: Readonly<Record<number, string>> = { 2: '二盘', 3: '三盘' };

/** Who counts what in one stock take of one warehouse. */
export function TakeForm({ opened }: { opened: TakeDraft }) {
  const fields = useFields(opened);
  const { values: take, change, point, problemOf } = fields;
  const { lists, refilling } = useLookups(wanted);
  const toList = useToList('盘点记录');
  // A take that has an id keeps its warehouse and its person in charge; both pickers are locked.
  const stored = Boolean(take.id);
  const byUnit = !isWhole(take);

  // The picker hands back text, so the ids are compared as text. An id that isn't in the list
  // changes nothing.
  const chooseWarehouse = (id: string) => {
    const warehouse = lists.warehouses.find((one) => String(one.id) === id);
    if (warehouse) change(inWarehouse(warehouse));
  };
  // Empty when no units are awaited, which `missingUnits` relies on.
  const warehouseId = awaitsUnitsOf(take);
  const askUnits = useAnswer(warehouseId, {
    ask: () =>
      apiRequest('/inventory/unit/fortask/list', {
        condition: '',
        currentPage: 1,
        pageSize: 100,
        warehouseId: String(warehouseId),
      }),
    // All units of the warehouse start out chosen, so the user takes away what isn't to be
    // counted. A refusal leaves the draft as it is.
    take: ({ code, msg = '', item = [] }) => {
      if (code === 0) change({ offered: item, chosen: item });
      else toast.fail(msg);
    },
    missed: (words = '') => toast.fail(words),
  });
  /** What a press is told that needs the units; they are asked for again. */
  const missingUnits = () => {
    // Undefined means that nothing is missing and the caller may go on. Otherwise the request is
    // started without waiting for it, and the user has to press again once the units are there.
    if (!warehouseId) return undefined;
    void askUnits();
    return notLoaded;
  };

  // The order in the check matters: while units are missing their message is the result, and
  // `takeProblems` isn't run on a draft that is still incomplete.
  const { submit, busy } = useSubmit({
    checks: [refilling(() => missingUnits() ?? point(takeProblems(take)))],
    send: (post) => post('/inventory/take/stock/save', takeBody(take)),
    on: {
      0: () => {
        toast.success('保存成功');
        toList();
      },
    },
  });

  return (
    <FormPage button="保存" busy={busy} onPress={submit}>
      <Group divided>
        <Cell label="盘点编号" required value={take.code} placeholder="盘点编号自动生成" />
        <Cell label="盘点时间:" value={take.createdTime ?? formatDateyyyyMMdd(new Date())} />
        <Cell label="盘点次数:" value={passes[take.times ?? 1] ?? '一盘'} />
        <RadioRow
          label="盘点类型"
          required
          options={kinds}
          value={take.inventoryType}
          onChange={(inventoryType) => change({ inventoryType })}
        />
        <Pointed problem={problemOf('warehouseId')}>
          <PickerCell
            label="盘点仓库"
            required
            locked={stored}
            options={textOptions(lists.warehouses)}
            value={textOf(take.warehouseId)}
            name={take.warehouseName}
            onPick={chooseWarehouse}
          />
        </Pointed>
        <Cell label="仓管" value={take.warehouseChargerName} />
        <Pointed problem={problemOf('charger')}>
          <PickerCell
            label="盘点负责人"
            required
            locked={stored}
            options={textOptions(lists.workers)}
            value={textOf(take.charger)}
            name={take.chargerName}
            onPick={(charger) =>
              change({ charger, chargerName: lists.workers.find(({ id }) => String(id) === charger)?.name })
            }
          />
        </Pointed>
        {byUnit ? (
          <RadioRow
            label="显示系统库存"
            required
            options={yesNo}
            value={take.stockFlag}
            onChange={(stockFlag) => change({ stockFlag })}
          />
        ) : null}
      </Group>
      {byUnit ? <CountedUnits fields={fields} workers={lists.workers} missing={missingUnits} /> : null}
      <NoteField value={take.note} placeholder="请输入备注" onChange={(text) => change({ note: text })} />
    </FormPage>
  );
}

/**
 * Undefined stays undefined, so that a picker shows no choice instead of the word "undefined"; 0
 * becomes '0'. It may stand below the component because it is called only on render, when the
 * module has been run.
 */
const textOf = (id: number | string | undefined) => (id === undefined ? undefined : String(id));
