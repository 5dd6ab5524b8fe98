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
