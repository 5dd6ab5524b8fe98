import type { StockTake, StockTakeTask, StockTakingUnit, StockTakingUnitGoods } from '../../../src/inventory';
import {
  deleteDocument,
  headerOf,
  pageOfDocuments,
  searchDocuments,
  showDocument,
  stockOf,
  storeDocument,
} from '../../books';
import { areaOf } from '../../books/goodsRows';
import { day } from '../../clock';
import { handlers, matches, page, refuse, removeRow, reply } from '../../handlers';
import type { Company } from '../../installation';
import { generals } from '../goods/goods';

interface StoredUnit {
  id: number;
  name: string;
  warehouseId: number;
  note: string;
  goodsIds: number[];
  endDate?: string;
}

const samples = [
  { id: 1, name: '饮料区', warehouseId: 1, category: '饮料', endDate: day(-30) },
  { id: 2, name: '乳品冷藏区', warehouseId: 1, category: '乳品', endDate: day(-30) },
  { id: 3, name: '休闲食品货架', warehouseId: 1, category: '休闲食品' },
  { id: 4, name: '北环粮油区', warehouseId: 2, category: '米面' },
];

export const takingUnits = (company: Company) =>
  company.table<StoredUnit>('stockTakingUnits', () =>
    samples.map(({ category, ...unit }) => {
      const goods = company.goods.filter(({ categoryName }) => categoryName === category).slice(0, 12);
      return { ...unit, note: '', goodsIds: goods.map(({ id }) => id) };
    }),
  );

function shownUnit(company: Company, { goodsIds, ...unit }: StoredUnit): StockTakingUnit {
  const stocked = new Set(
    stockOf(company, new Set(goodsIds))
      .filter(({ warehouseId }) => warehouseId === unit.warehouseId)
      .map(({ goodsId }) => goodsId),
  );
  return {
    ...unit,
    warehouseName: company.warehouses.find(({ id }) => id === unit.warehouseId)?.name,
    goodsNumber: goodsIds.length,
    stockNumber: goodsIds.filter((id) => !stocked.has(id)).length,
  };
}

interface Asked {
  condition: string;
  currentPage: number;
  pageSize: number;
  warehouseId: string;
}

const listUnits = ({ condition, warehouseId, ...paging }: Asked, company: Company) => {
  const found = takingUnits(company).filter(
    (unit) => matches(condition, unit.name) && (!warehouseId || unit.warehouseId === Number(warehouseId)),
  );
  return reply((page(found, paging).item?.list ?? []).map((unit) => shownUnit(company, unit)));
};

/** The goods of a unit as they were sent: a general product, then its children. */
function goodsOf(company: Company, { goodsIds }: StoredUnit): StockTakingUnitGoods[] {
  const products = generals(company).filter(({ id }) => goodsIds.includes(id));
  const children = new Set(products.flatMap((product) => product.children.map(({ id }) => id)));
  const single = company.goods.filter(({ id }) => goodsIds.includes(id) && !children.has(id));
  return [
    ...products.map(({ id, name, code, packNorms, unit, children: childGoods }) => ({
      goodsId: id,
      goodsName: name,
      code,
      packNorms,
      unit,
      childGoods: childGoods.map((child) => ({ id: child.id, name: child.name, code: child.code ?? '' })),
    })),
    ...single.map(({ id, name, code, barcode, packNorms, unit, brandName, categoryName }) => ({
      goodsId: id,
      goodsName: name,
      code,
      barcode,
      packNorms,
      unit,
      brandName,
      categoryName,
      warehouseAreaName: areaOf({ categoryName }),
    })),
  ];
}

export const stockTakingHandlers = handlers({
  '/inventory/unit/list': (asked, { company }) => listUnits(asked, company),
  '/inventory/unit/fortask/list': (asked, { company }) => listUnits(asked, company),
  '/inventory/unit/detail': ({ id }, { company }) => {
    const unit = takingUnits(company).find((one) => one.id === id);
    if (!unit) return refuse('盘点单元不存在');
    return reply({ ...shownUnit(company, unit), items: goodsOf(company, unit) });
  },
  '/inventory/unit/save': ({ id, name = '', note = '', warehouseId, goodsIds }, { company }) => {
    const units = takingUnits(company);
    const fields = { name, note, goodsIds, warehouseId: Number(warehouseId) };
    const stored = units.find((unit) => unit.id === id);
    if (id && !stored) return refuse('盘点单元不存在');
    if (stored) Object.assign(stored, fields);
    else units.unshift({ id: Math.max(0, ...units.map((unit) => unit.id)) + 1, ...fields });
    return reply(null);
  },
  '/inventory/unit/del': ({ id }, { company }) =>
    removeRow(takingUnits(company), id) ? reply(null) : refuse('盘点单元不存在'),

  '/inventory/take/stock/list': ({ condition, inventoryType, ...paging }, { company }) => {
    const found = searchDocuments(company, 'stockTake', {}).filter((document) => {
      const { code, inventoryType: kind, warehouseChargerName, chargerName } = document as StockTake;
      return (
        (!inventoryType || kind === Number(inventoryType)) &&
        matches(condition, code, warehouseChargerName, chargerName)
      );
    });
    return pageOfDocuments(found, paging);
  },
  '/inventory/take/stock/task/detail': (id, { company }) =>
    showDocument(company, 'stockTake', id, (document) => {
      const tasks = (document.tasks ?? []) as StockTakeTask[];
      return {
        inventory: headerOf(document),
        inventoryTaskList: tasks.map((task) => ({
          ...task,
          workerName: company.workers.find((worker) => worker.id === Number(task.worker))?.name,
        })),
        unitList: takingUnits(company)
          .filter(({ warehouseId }) => warehouseId === Number(document.warehouseId))
          .map((unit) => shownUnit(company, unit)),
      };
    }),
  '/inventory/take/stock/save': ({ items: tasks, ...take }, entering) =>
    storeDocument(entering, 'stockTake', { ...take, tasks, status: 0, times: 1 }),
  '/inventory/take/stock/del': ([id], { company }) => deleteDocument(company, 'stockTake', id),
});
