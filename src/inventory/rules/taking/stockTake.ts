import { type Problem, problemsOf } from '@/core/problem';
import type { Warehouse } from '@/documents/rules';
import type { StockTakingUnit } from './unit';

export const takeKinds = { byUnit: 1, whole: 2 } as const;

export interface StockTake {
  id: number;
  code?: string;
  createdTime?: string;
  /** A value of `takeKinds`. */
  inventoryType?: number;
  warehouseId?: number | string;
  warehouseName?: string;
  warehouseChargerId?: number;
  warehouseChargerName?: string;
  /** The worker in charge. */
  charger?: number | string;
  chargerName?: string;
  /** 1: the counting workers see the system's stock. */
  stockFlag?: number;
  note?: string | null;
  /** An id of `pdTP`. */
  status?: number;
  /** The pass of the count. */
  times?: number;
  results?: { type?: string }[];
}

/** One unit and who counts it. */
export interface StockTakeTask {
  inventoryUnitId: number;
  inventoryUnitName?: string;
  worker?: number | string;
  workerName?: string;
}

export interface StockTakeDetail {
  inventory?: StockTake;
  inventoryTaskList?: StockTakeTask[];
  /** All units of the warehouse. */
  unitList?: StockTakingUnit[];
}

/** A unit of a stock take, with the worker who counts it. */
interface CountedUnit extends StockTakingUnit {
  worker?: string;
  workerName?: string;
}

/** A stock take under work. */
export interface TakeDraft {
  take: Partial<StockTake>;
  /** What the warehouse has; not there until the service has told it. */
  offered?: readonly StockTakingUnit[];
  chosen: readonly CountedUnit[];
}

export const newTake: TakeDraft = { take: { inventoryType: takeKinds.byUnit }, chosen: [] };

const isWhole = ({ take }: TakeDraft) => take.inventoryType === takeKinds.whole;

export function openedTake(id: number, detail: StockTakeDetail): TakeDraft {
  const { inventory, inventoryTaskList: tasks = [], unitList: offered = [] } = detail;
  const take = { ...inventory, id, inventoryType: Number(inventory?.inventoryType ?? takeKinds.byUnit) };
  const chosen = offered.flatMap((unit): CountedUnit[] => {
    const task = tasks.find(({ inventoryUnitId }) => Number(inventoryUnitId) === Number(unit.id));
    if (!task) return [];
    const worker = task.worker === undefined ? undefined : String(task.worker);
    return [{ ...unit, worker, workerName: task.workerName }];
  });
  return { take, offered, chosen: take.inventoryType === takeKinds.whole ? [] : chosen };
}

/** Units can't come or go once the count has begun. */
export const canChangeUnits = ({ status = 0, times = 1 }: Partial<StockTake>) => status <= 0 && times <= 1;

/** Another warehouse has other units: those of the former one go at once. */
export function inWarehouse(draft: TakeDraft, { id, name, chargerId, chargerName }: Warehouse): TakeDraft {
  const warehouse = { warehouseId: String(id), warehouseName: name };
  const keeper = { warehouseChargerId: chargerId, warehouseChargerName: chargerName };
  return { take: { ...draft.take, ...warehouse, ...keeper }, chosen: [] };
}

/** The warehouse whose units are still to be asked for. */
export const awaitsUnitsOf = (draft: TakeDraft) =>
  !isWhole(draft) && !draft.offered ? draft.take.warehouseId : undefined;

/** All units of the warehouse are counted until some are taken out. */
export const withUnits = (draft: TakeDraft, units: readonly StockTakingUnit[]): TakeDraft => ({
  ...draft,
  offered: units,
  chosen: units,
});

export function toggleUnit(draft: TakeDraft, unit: StockTakingUnit): TakeDraft {
  const rest = draft.chosen.filter(({ id }) => id !== unit.id);
  return { ...draft, chosen: rest.length < draft.chosen.length ? rest : [...rest, unit] };
}

export function takeBody(draft: TakeDraft) {
  const { id, charger, chargerName, note, stockFlag, inventoryType, ...take } = draft.take;
  const counted = isWhole(draft) ? [] : draft.chosen.filter(({ worker }) => worker);
  return {
    id: id || null,
    charger,
    chargerName,
    note,
    inventoryType,
    stockFlag: isWhole(draft) ? 0 : stockFlag,
    warehouseChargerName: take.warehouseChargerName,
    warehouseChargerId: take.warehouseChargerId,
    warehouseId: take.warehouseId,
    warehouseName: take.warehouseName,
    items: counted.map((unit) => ({
      inventoryUnitId: unit.id,
      inventoryUnitName: unit.name,
      worker: unit.worker,
    })),
  };
}

/** Where a stock take can lack something. */
export type TakeField = 'units' | 'charger' | 'warehouseId';

/** All that a stock take still lacks. */
export function takeProblems(draft: TakeDraft): Problem<TakeField>[] {
  const { items, charger, warehouseId } = takeBody(draft);
  return problemsOf<TakeField>(
    [!isWhole(draft) && items.length === 0, 'units', '请选择盘点单元并设置盘点任务人员'],
    [!charger, 'charger', '请先选择盘点人员'],
    [!warehouseId, 'warehouseId', '请先选择盘点仓库'],
  );
}
