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
export interface TakeDraft extends Partial<StockTake> {
  /** What the warehouse has; not there until the service has told it. */
  offered?: readonly StockTakingUnit[];
  chosen: readonly CountedUnit[];
}

export const newTake: TakeDraft = { inventoryType: takeKinds.byUnit, chosen: [] };

export const isWhole = ({ inventoryType }: TakeDraft) => inventoryType === takeKinds.whole;

export function openedTake(id: number, detail: StockTakeDetail): TakeDraft {
  const { inventory, inventoryTaskList: tasks = [], unitList: offered = [] } = detail;
  const inventoryType = Number(inventory?.inventoryType ?? takeKinds.byUnit);
  const chosen = offered.flatMap((unit): CountedUnit[] => {
    const task = tasks.find(({ inventoryUnitId }) => Number(inventoryUnitId) === Number(unit.id));
    if (!task) return [];
    const worker = task.worker === undefined ? undefined : String(task.worker);
    return [{ ...unit, worker, workerName: task.workerName }];
  });
  return {
    ...inventory,
    id,
    inventoryType,
    offered,
    chosen: isWhole({ inventoryType, chosen }) ? [] : chosen,
  };
}

/** Units can't come or go once the count has begun. */
export const canChangeUnits = ({ status = 0, times = 1 }: Partial<StockTake>) => status <= 0 && times <= 1;

/** Another warehouse has other units: those of the former one go at once. */
export const inWarehouse = ({ id, name, chargerId, chargerName }: Warehouse) => ({
  warehouseId: String(id),
  warehouseName: name,
  warehouseChargerId: chargerId,
  warehouseChargerName: chargerName,
  offered: undefined,
  chosen: [],
});

/** The warehouse whose units are still to be asked for. */
export const awaitsUnitsOf = (draft: TakeDraft) =>
  !isWhole(draft) && !draft.offered ? draft.warehouseId : undefined;

export function toggled(chosen: readonly CountedUnit[], unit: StockTakingUnit): readonly CountedUnit[] {
  const rest = chosen.filter(({ id }) => id !== unit.id);
  return rest.length < chosen.length ? rest : [...rest, unit];
}

export function takeBody(draft: TakeDraft) {
  const counted = isWhole(draft) ? [] : draft.chosen.filter(({ worker }) => worker);
  return {
    id: draft.id || null,
    charger: draft.charger,
    chargerName: draft.chargerName,
    note: draft.note,
    inventoryType: draft.inventoryType,
    stockFlag: isWhole(draft) ? 0 : draft.stockFlag,
    warehouseChargerName: draft.warehouseChargerName,
    warehouseChargerId: draft.warehouseChargerId,
    warehouseId: draft.warehouseId,
    warehouseName: draft.warehouseName,
    items: counted.map((unit) => ({
      inventoryUnitId: unit.id,
      inventoryUnitName: unit.name,
      worker: unit.worker,
    })),
  };
}

/** All that a stock take still lacks. */
export function takeProblems(draft: TakeDraft): Problem<keyof TakeDraft>[] {
  const { items, charger, warehouseId } = takeBody(draft);
  return problemsOf<keyof TakeDraft>(
    [!isWhole(draft) && items.length === 0, 'chosen', '请选择盘点单元并设置盘点任务人员'],
    [!charger, 'charger', '请先选择盘点人员'],
    [!warehouseId, 'warehouseId', '请先选择盘点仓库'],
  );
}
