import { amountOf, daysAgo, keeper, sampleLine } from './parts';
import type { SampleDocuments } from './types';

export const sampleMoves: SampleDocuments = (company, enter) => {
  const keepers = { ...keeper, createByName: keeper.exPerson };
  [24, 16, 9, 2].forEach((days, index) => {
    const lines = [1, 2, 3].map((step) => sampleLine(company, index * 20 + step * 3, 6 * step, 'stock'));
    const created = { ...keepers, createdTime: daysAgo(days, index), status: index < 3 ? 4 : 3 };
    const [van, main] = [3, 1].map((id) => company.warehouses.find((one) => one.id === id));
    enter(
      'transfer',
      {
        ...created,
        totalAmount: amountOf(lines),
        warehouseId1: main?.id,
        warehouseName1: main?.name,
        warehouseId: van?.id,
        warehouseName: van?.name,
      },
      lines,
    );
    const [damaged, found] = lines;
    const moved = { ...created, warehouseId: 1 };
    if (damaged) {
      const subType = index % 2 ? 5 : 3;
      enter('outbound', { ...moved, subType, totalAmount: amountOf([damaged]) }, [damaged]);
    }
    if (found) {
      const buyer = { companyWorkerId: 1, subType: index % 2 ? 10 : 8 };
      enter('inbound', { ...moved, ...buyer, totalAmount: amountOf([found]) }, [found]);
    }
  });
};

/** Of the units that every sample company has, and whatever lies in the warehouse. */
export const sampleStockTakes: SampleDocuments = ({ workers }, enter) => {
  const take = (charger: number, inventoryType: number, days: number, tasks: object[]) =>
    enter('stockTake', {
      inventoryType,
      charger,
      tasks,
      times: 1,
      status: 0,
      warehouseId: 1,
      createdTime: daysAgo(days),
      warehouseChargerId: 3,
      warehouseChargerName: keeper.exPerson,
      stockFlag: 1,
      chargerName: workers.find(({ id }) => id === charger)?.name,
    });
  const units = [
    { inventoryUnitId: 1, inventoryUnitName: '饮料区', worker: 3 },
    { inventoryUnitId: 2, inventoryUnitName: '乳品冷藏区', worker: 1 },
    { inventoryUnitId: 3, inventoryUnitName: '休闲食品货架', worker: 2 },
  ];
  for (const unit of units) {
    take(3, 1, 2, [unit]);
    take(unit.worker, 2, 1, []);
  }
};
