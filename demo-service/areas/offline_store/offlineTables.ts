import { balance, customerAccount, documentsOf, prepaidOf, supplierAccount } from '../../books';
import { orientType, priceIn } from '../../books/goodsRows';
import { byGoods } from '../../books/stock';
import type { Company } from '../../installation';
import type { SampleUser } from '../../sample/people';
import { visitsOf } from '../field_work/visitRecords';
import { counting, takeOf, tasksFor } from '../inventory/countTasks';
import { takingUnits } from '../inventory/stockTaking';

type Tables = Record<string, readonly object[]>;

interface Branch {
  id: number;
  pid?: number;
}

/** Numbers a tree so that whatever hangs below a row lies between its `lft` and `rgt`. */
function nested<Row extends Branch>(
  rows: readonly Row[],
): (Row & { lft: number; rgt: number; lvl: number })[] {
  let count = 0;
  const below = (parent: number, lvl: number): (Row & { lft: number; rgt: number; lvl: number })[] =>
    rows
      .filter(({ pid = 0 }) => pid === parent)
      .flatMap((row) => {
        const lft = ++count;
        const inside = below(row.id, lvl + 1);
        return [{ ...row, lvl, lft, rgt: ++count }, ...inside];
      });
  return below(0, 1);
}

/** The general manager leads everybody. */
function workerTables({ workers, users, jobTitles, departments }: Company): Tables {
  const seesAll = (id: number) =>
    users.some(({ workerId, role }) => workerId === id && (role === 'manager' || role === 'finance'));
  return {
    company_worker: nested(workers.map((worker) => ({ ...worker, pid: worker.id === 1 ? 0 : 1 }))).map(
      (worker) => ({
        ...worker,
        allData: seesAll(worker.id) ? 1 : 0,
      }),
    ),
    job_title: jobTitles,
    sale_partment: departments,
  };
}

function customerTables(company: Company): Tables {
  const { customers, customerTypes, promotions } = company;
  const prepaid = prepaidOf(company).map((own) => ({
    ...own,
    promotion: promotions.find(({ id }) => id === own.promotionId),
  }));
  return {
    customer: customers.map((customer) => ({ ...customer, del: 0 })),
    customer_account: customers.map(({ id }) => {
      const { leftMoney, leftCost } = customerAccount(company, id);
      return { id, customerId: id, money: leftMoney, cost: leftCost };
    }),
    customer_worker: customers.map(({ id, workerId, departId }) => ({
      id,
      customerId: id,
      workerId,
      departId,
      indx: 1,
    })),
    company_cus_type: customerTypes,
    customer_orient_payment: prepaid.map(({ promotion, by, left, ...own }) => ({
      ...own,
      name: promotion?.name,
      type: orientType[by],
      status: 2,
      remainMoney: by === 'money' ? left : 0,
    })),
    customer_orient_payment_goods: prepaid.flatMap(({ id, customerId, promotion, by, left }) =>
      (promotion?.goodsIds ?? []).map((goodsId, index) => ({
        id: id * 100 + index,
        customerId,
        customerOrientPaymentId: id,
        goodsId,
        remainNumber: by === 'goods' ? left : 0,
      })),
    ),
  };
}

interface PrepaidGoods {
  goodsId: number;
  goodsNumber?: number;
}

function supplierTables(company: Company): Tables {
  const { suppliers, goods } = company;
  const prepaid = documentsOf(company, 'prePayment').filter(({ status }) => status > 1);
  return {
    supplier: suppliers.map((supplier) => ({ ...supplier, del: 0 })),
    supplier_account: suppliers.map(({ id }) => {
      const { leftMoney, leftCost } = supplierAccount(company, id);
      return { id, supplierId: id, money: leftMoney, cost: leftCost };
    }),
    goods_supplier: goods.map(({ id, supplierId }) => ({ id, goodsId: id, supplierId, valid: 1 })),
    company_orient_payment: prepaid.map(({ id, supplierId, name, code, type = 1 }) => ({
      id,
      supplierId,
      name,
      code,
      type,
      status: 2,
      remainMoney: balance(company, 'supplierPrepaid', id),
    })),
    company_orient_payment_goods: prepaid.flatMap(({ id, supplierId, ...payment }) =>
      ((payment.companyOrientPaymentGoodsList ?? []) as PrepaidGoods[]).map(
        ({ goodsId, goodsNumber }, index) => ({
          id: id * 100 + index,
          supplierId,
          companyOrientPayment: id,
          goodsId,
          goodsNumber,
          remainNumber: goodsNumber,
        }),
      ),
    ),
  };
}

const forever = 99_999_999;

function promotionTables({ promotions, goods, goodsPrices }: Company): Tables {
  const threshold = (promotionId: number, index: number) => promotionId * 10 + index;
  const price = (id: number) =>
    goodsPrices.find(({ goodsId, priceTypeId }) => goodsId === id && priceTypeId === 1);
  return {
    promotion: promotions.map(({ by, ...promotion }) => ({
      ...promotion,
      subType: by && orientType[by],
    })),
    promotion_threshold: promotions.flatMap(({ id, thresholds }) =>
      (thresholds.length ? thresholds : [{ minValue: 0, promotionValue: 0 }]).map(
        ({ minValue, promotionValue }, index) => ({
          id: threshold(id, index),
          promotionId: id,
          minValue,
          maxValue: thresholds[index + 1]?.minValue ?? forever,
          promotionValue,
        }),
      ),
    ),
    promotion_range_goods: promotions
      .filter(({ type }) => type !== 4)
      .flatMap(({ id, goodsIds, priceRatio = 100 }) =>
        goodsIds.map((goodsId, index) => ({
          id: id * 1000 + index,
          promotionId: id,
          rangeId: threshold(id, 0),
          goodsId,
          unit: goods.find((one) => one.id === goodsId)?.unit,
          newPrice: Math.round((price(goodsId)?.price ?? 0) * priceRatio) / 100,
        })),
      ),
    promotion_gift: promotions
      .filter(({ type }) => type === 2)
      .flatMap(({ id, thresholds }) =>
        thresholds.flatMap(({ gifts }, index) =>
          gifts.map(({ goodsId, number }, place) => ({
            id: threshold(id, index) * 10 + place,
            promotionId: id,
            thresholdId: threshold(id, index),
            goodsId,
            number,
            unit: goods.find((one) => one.id === goodsId)?.unit,
          })),
        ),
      ),
  };
}

/** The stock takes and free counts that a worker is to make. */
function countTables(company: Company, workerId: number): Tables {
  const tasks = tasksFor(company, workerId)
    .filter(({ status }) => status === counting)
    .flatMap((task) => {
      const take = takeOf(company, task);
      return take ? [{ ...task, take }] : [];
    });
  return {
    inventory: [...new Set(tasks.map(({ take }) => take))].map(({ status: _, ...take }) => ({
      ...take,
      status: 1,
    })),
    inventory_task: tasks.map(({ id, unitId, worker, status, times, take }) => ({
      id,
      inventoryId: take.id,
      worker: `${worker}`,
      status,
      times,
      warehouseId: take.warehouseId,
      inventoryUnitName: takingUnits(company).find((unit) => unit.id === unitId)?.name ?? '全仓清点',
      createdTime: take.createdTime,
    })),
    inventory_task_goods: tasks
      .filter(({ unitId }) => unitId)
      .flatMap(({ id, times, take, rows }) =>
        [...new Set(rows.map(({ goodsId }) => goodsId))].map((goodsId, index) => ({
          id: id * 1000 + index,
          inventoryId: take.id,
          taskId: id,
          goodsId,
          times,
        })),
      ),
    inventory_item: tasks.flatMap(({ take, rows }) =>
      rows.map(({ counts: [inven1, inven2, inven3], stock, ...row }) => ({
        ...row,
        inven1,
        inven2,
        inven3,
        baseNumber: stock,
        inventoryId: take.id,
        warehouseId: take.warehouseId,
        price: 0,
        revision: 1,
      })),
    ),
  };
}

/** What the synchronisation brings of each category, by the names of the client's tables. */
export function categoryTables(company: Company, type: number, { workerId, companyId }: SampleUser): Tables {
  const { roles, departments, goods, goodsUnits, goodsPrices } = company;
  const categories: (() => Tables)[] = [
    () => ({
      company_conf: company.configuration.filter((one) => one.companyId === companyId),
      company_cash_account: company.cashAccounts,
      role_stock_price_type: roles.flatMap(({ id: roleId, name: roleName, priceTypeIds }) =>
        priceTypeIds.map((priceTypeId, index) => ({
          id: roleId * 10 + index,
          roleId,
          roleName,
          priceTypeId,
        })),
      ),
    }),
    () => customerTables(company),
    () => supplierTables(company),
    () => {
      const costs = goodsPrices.filter(({ priceTypeId }) => priceTypeId === 3);
      // That of the smallest unit stands first, and stays.
      const arrivePrice = new Map(costs.reverse().map(({ goodsId, price }) => [goodsId, price]));
      return {
        company_goods: goods.map((one) => ({ ...one, step: 1, arrivePrice: arrivePrice.get(one.id) })),
        company_goods_units: goodsUnits,
        // Every department sells everything.
        depart_goods: goods.flatMap(({ id: goodsId }) =>
          departments.map(({ id: departId }) => ({ id: goodsId * 10 + departId, goodsId, departId })),
        ),
        category: nested(company.categories),
      };
    },
    () => workerTables(company),
    () => ({ warehouse: company.warehouses }),
    () => ({ logistics_company: [] }),
    () => countTables(company, workerId),
    () => promotionTables(company),
    () => {
      const prices = byGoods(goodsPrices);
      return {
        worker_previous_price: company.customerPrices.map((price) => ({ ...price, type: 0 })),
        price_type: company.priceTypes,
        goods_price: goodsUnits.flatMap((unit) =>
          company.priceTypes.map(({ id, code }) => {
            const own =
              prices.get(unit.companyGoodsId)?.filter(({ priceTypeId }) => priceTypeId === id) ?? [];
            return {
              id: unit.id * 10 + id,
              companyId,
              goodsId: unit.companyGoodsId,
              priceTypeId: id,
              priceTypeCode: code,
              unit: unit.unitName,
              price: priceIn(own, unit),
            };
          }),
        ),
      };
    },
    // The column's name has an odd capital.
    () => ({ visiting: visitsOf(company).map(({ outTime, ...visit }) => ({ ...visit, outTIme: outTime })) }),
  ];
  return categories[type]?.() ?? {};
}
