import type { StockTakingTask } from '../../../src/documents/rules';
import { goodsRow } from '../../books';
import { handlers, page, refuse, reply } from '../../handlers';
import type { Company } from '../../installation';
import { type CountTask, endTask, findTask, storeCounts, takeOf, tasksFor } from './countTasks';
import { takingUnits } from './stockTaking';

const gone = '盘点任务不存在';

function shownTask(company: Company, task: CountTask): StockTakingTask {
  const { code, inventoryType, warehouseId, warehouseName, chargerName, createdTime } =
    takeOf(company, task) ?? {};
  return {
    id: task.id,
    status: task.status,
    times: task.times,
    code,
    inventoryType,
    warehouseName,
    chargerName,
    createdTime,
    warehouseId: Number(warehouseId),
    inventoryUnitName: takingUnits(company).find(({ id }) => id === task.unitId)?.name ?? '全仓清点',
    workerName: company.workers.find(({ id }) => id === task.worker)?.name,
  };
}

/** The rows of a task with what a client needs to count their goods. */
const shownRows = (company: Company, { rows, times }: CountTask) =>
  rows.flatMap(({ counts, ...row }) => {
    const goods = company.goods.find(({ id }) => id === row.goodsId);
    if (!goods) return [];
    const { goodsName, code, barcode, norms, packNorms, unit, gus } = goodsRow(company, goods, 'stock');
    const [inven1, inven2, inven3] = counts.map((count) => count ?? undefined);
    return [
      {
        ...row,
        goodsName,
        code,
        barcode,
        norms,
        packNorms,
        unit,
        baseUnit: unit,
        gus,
        times,
        inven1,
        inven2,
        inven3,
        inventory: counts[times - 1] ?? undefined,
        stockItemId: row.id,
      },
    ];
  });

export const countingHandlers = handlers({
  '/inventory/my/task/list': ({ status, inventoryType, ...paging }, { company, user }) => {
    const tasks = tasksFor(company, user.workerId).map((task) => shownTask(company, task));
    const wanted = tasks.filter(
      (task) =>
        (!status || task.status === Number(status)) &&
        (!inventoryType || task.inventoryType === Number(inventoryType)),
    );
    return page(wanted, paging);
  },
  '/inventory/my/task/doing/detail': ({ id, pageSize }, { company }) => {
    const task = findTask(company, id);
    if (!task) return refuse(gone);
    const rows = shownRows(company, task);
    return reply({ items: rows.slice(0, pageSize), total: rows.length });
  },
  '/inventory/my/task/doing/detail2': ({ id, pageSize }, { company }) => {
    const task = findTask(company, id);
    if (!task) return refuse(gone);
    const rows = shownRows(company, task);
    const { takeId: inventoryId, status } = task;
    return reply({ items: rows.slice(0, pageSize), total: rows.length, inventoryId, status });
  },
  '/inventory/my/task/doing/detail/byBarcode': ({ id, barcode }, { company }) => {
    const task = findTask(company, id);
    if (!task) return refuse(gone);
    const items = shownRows(company, task).filter(
      (row) => row.barcode === barcode || row.gus?.some((unit) => unit.barcode === barcode),
    );
    return reply({ items });
  },
  '/inventory/my/task/save': ({ taskId, status, items, confirmSubmit }, entering) => {
    const { company } = entering;
    const task = findTask(company, taskId);
    if (!task) return refuse(gone);
    const fault = storeCounts(task, items, false);
    if (fault) return refuse(fault);
    if (status !== 3) return reply(null);
    const open = task.rows.filter(({ counts }) => typeof counts[task.times - 1] !== 'number').length;
    if (open > 0 && !confirmSubmit) return refuse(`还有${open}条没有盘点，将保留系统库存，确定提交吗？`, 11);
    endTask(entering, company, task);
    return reply(null);
  },
  '/inventory/my/task/save2': ({ taskId, status, items }, entering) => {
    const { company } = entering;
    const task = findTask(company, taskId);
    if (!task) return refuse(gone);
    const fault = storeCounts(task, items, true);
    if (fault) return refuse(fault);
    if (status === 3) endTask(entering, company, task);
    return reply(null);
  },
});
