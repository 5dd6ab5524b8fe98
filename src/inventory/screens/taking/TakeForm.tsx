import { useState } from 'react';
import { type Ask, apiRequest } from '@/core/api';
import { formatDateyyyyMMdd } from '@/core/dates';
import { FormPage, useSubmit } from '@/core/forms';
import { notLoaded, type Problem } from '@/core/problem';
import { Cell, Group, PickerCell, Pointed, RadioRow, toast } from '@/core/ui';
import { useAnswer } from '@/core/useAnswer';
import { yesNo } from '@/core/yesNo';
import { lookup, NoteField, orSay, useLookups, useToList } from '@/documents';
import {
  awaitsUnitsOf,
  inWarehouse,
  type StockTake,
  type TakeDraft,
  type TakeField,
  takeBody,
  takeKinds,
  takeProblems,
  withUnits,
} from '../../rules/taking/stockTake';
import { CountedUnits } from './CountedUnits';
import { textOptions, warehouses } from './takingLists';

const wanted = {
  warehouses,
  workers: (ask: Ask) => orSay(lookup.workers(ask)),
};

const kinds = [
  { value: takeKinds.byUnit, label: '盘点' },
  { value: takeKinds.whole, label: '清点' },
];
const passes: Readonly<Record<number, string>> = { 2: '二盘', 3: '三盘' };

/** Who counts what in one stock take of one warehouse. */
export function TakeForm({ opened }: { opened: TakeDraft }) {
  const [draft, setDraft] = useState(opened);
  const { take } = draft;
  const { lists, refilling } = useLookups(wanted);
  const toList = useToList('盘点记录');
  const note = (fields: Partial<StockTake>) =>
    setDraft((old) => ({ ...old, take: { ...old.take, ...fields } }));
  const stored = Boolean(take.id);
  const byUnit = take.inventoryType !== takeKinds.whole;

  const chooseWarehouse = (id: string) => {
    const warehouse = lists.warehouses.find((one) => String(one.id) === id);
    if (warehouse) setDraft((old) => inWarehouse(old, warehouse));
  };
  const warehouseId = awaitsUnitsOf(draft);
  const askUnits = useAnswer(warehouseId, {
    ask: () =>
      apiRequest('/inventory/unit/fortask/list', {
        condition: '',
        currentPage: 1,
        pageSize: 100,
        warehouseId: String(warehouseId),
      }),
    take: ({ code, msg = '', item = [] }) => {
      if (code === 0) setDraft((old) => withUnits(old, item));
      else toast.fail(msg);
    },
    missed: (words = '') => toast.fail(words),
  });
  /** What a press is told that needs the units; they are asked for again. */
  const missingUnits = () => {
    if (!warehouseId) return undefined;
    void askUnits();
    return notLoaded;
  };

  const [found, setFound] = useState<readonly Problem[]>([]);
  const open = new Set(takeProblems(draft).map(({ field }) => field));
  const problemOf = (name: TakeField) => found.find(({ field }) => field === name && open.has(name));
  const check = () => {
    const problems = takeProblems(draft);
    setFound(problems);
    return missingUnits() ?? problems[0]?.text;
  };
  const { submit, busy } = useSubmit({
    checks: [refilling(check)],
    send: (post) => post('/inventory/take/stock/save', takeBody(draft)),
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
          onChange={(inventoryType) => note({ inventoryType })}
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
              note({ charger, chargerName: lists.workers.find(({ id }) => String(id) === charger)?.name })
            }
          />
        </Pointed>
        {byUnit ? (
          <RadioRow
            label="显示系统库存"
            required
            options={yesNo}
            value={take.stockFlag}
            onChange={(stockFlag) => note({ stockFlag })}
          />
        ) : null}
      </Group>
      {byUnit ? (
        <CountedUnits
          draft={draft}
          workers={lists.workers}
          problem={problemOf('units')}
          missing={missingUnits}
          onChange={setDraft}
        />
      ) : null}
      <NoteField value={take.note} placeholder="请输入备注" onChange={(text) => note({ note: text })} />
    </FormPage>
  );
}

const textOf = (id: number | string | undefined) => (id === undefined ? undefined : String(id));
