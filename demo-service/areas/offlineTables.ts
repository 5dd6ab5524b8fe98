import { customerAccount, prepaidOf, stockOf, supplierAccount } from '../books';
import { orientType, packPrice } from '../books/goodsRows';
import type { Company } from '../installation';
import type { SampleUser } from '../sample/people';
import { day } from '../sample/random';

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

/** The tasks that a worker has sent stay away. */
export const sentCounts = (company: Company) => company.table<{ taskId: number }>('sentCounts', () => []);

/** A stock take of a few goods and a free count, both for whoever asks. */
function countTables(company: Company, workerId: number): Tables {
  const plans = [1, 2].map((inventoryType) => ({
    id: inventoryType,
    code: `PD${day(-1).replaceAll('-', '')}${inventoryType}`,
    inventoryType,
    status: 1,
    warehouseId: 1,
    warehouseName: '主仓库',
    charger: 3,
    chargerName: '王建军',
    createdTime: `${day(-1)} 09:00:00`,
  }));
  const tasks = plans.map(({ id, createdTime }) => ({
    id: workerId * 10 + id,
    inventoryId: id,
    worker: `${workerId}`,
    status: 2,
    times: 1,
    warehouseId: 1,
    inventoryUnitName: id === 1 ? '饮料区' : '全仓清点',
    createdTime,
  }));
  const goods = company.goods.slice(0, 8).map(({ id }) => id);
  const counted = stockOf(company, new Set(goods)).filter(({ warehouseId }) => warehouseId === 1);
  const sent = sentCounts(company).map(({ taskId }) => taskId);
  return {
    inventory: plans,
    inventory_task: tasks.filter(({ id }) => !sent.includes(id)),
    inventory_task_goods: [...new Set(counted.map(({ goodsId }) => goodsId))].map((goodsId) => ({
      id: workerId * 100 + goodsId,
      inventoryId: 1,
      taskId: workerId * 10 + 1,
      goodsId,
      times: 1,
    })),
    inventory_item: counted.map((row, index) => ({
      ...row,
      id: index + 1,
      inventoryId: 1,
      warehouseId: 1,
      price: 0,
      revision: 1,
    })),
  };
}

export interface StoredVisit {
  id: number;
  customerId: number;
  workerId: number;
  visitDate: string;
  [field: string]: unknown;
}

export const visitsOf = (company: Company) =>
  company.table<StoredVisit>('visits', () =>
    company.customers.slice(0, 20).map(({ id, workerId }) => ({
      id,
      customerId: id,
      workerId,
      visitDate: day(-7 - (id % 5)),
      inTime: `${day(-7 - (id % 5))} 10:00:00`,
      outTIme: `${day(-7 - (id % 5))} 10:25:00`,
      minutes: 25,
      status: 1,
      note: id % 2 ? '货架上缺饮用水' : '下周补货',
      commentText: id % 3 ? null : '跟进促销陈列',
    })),
  );

/** What the synchronisation brings of each category, by the names of the client's tables. */
export function categoryTables(company: Company, type: number, { workerId, companyId }: SampleUser): Tables {
  const { roles, goods, goodsUnits, goodsPrices } = company;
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
    () => ({
      supplier: company.suppliers.map((supplier) => ({ ...supplier, del: 0 })),
      supplier_account: company.suppliers.map(({ id }) => {
        const { leftMoney, leftCost } = supplierAccount(company, id);
        return { id, supplierId: id, money: leftMoney, cost: leftCost };
      }),
      goods_supplier: goods.map(({ id, supplierId }) => ({ id, goodsId: id, supplierId, valid: 1 })),
    }),
    () => {
      const costs = goodsPrices.filter(({ priceTypeId }) => priceTypeId === 3);
      const arrivePrice = new Map(costs.map(({ goodsId, price }) => [goodsId, price]));
      return {
        company_goods: goods.map((one) => ({ ...one, step: 1, arrivePrice: arrivePrice.get(one.id) })),
        company_goods_units: goodsUnits,
        category: nested(company.categories),
      };
    },
    () => workerTables(company),
    () => ({ warehouse: company.warehouses }),
    () => ({ logistics_company: [] }),
    () => countTables(company, workerId),
    () => promotionTables(company),
    () => {
      const units = new Map<number, Company['goodsUnits']>();
      for (const unit of goodsUnits)
        units.set(unit.companyGoodsId, [...(units.get(unit.companyGoodsId) ?? []), unit]);
      return {
        price_type: company.priceTypes,
        goods_price: goodsPrices.flatMap((price) =>
          (units.get(price.goodsId) ?? []).map(({ id, unitName, value }) => ({
            ...price,
            id: id * 10 + price.priceTypeId,
            unit: unitName,
            price: packPrice(price.price, value),
          })),
        ),
      };
    },
    () => ({ visiting: visitsOf(company) }),
  ];
  return categories[type]?.() ?? {};
}
