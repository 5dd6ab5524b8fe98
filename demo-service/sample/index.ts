import type { AccountMovement, BookDocument, StockMovement } from '../books/types';
import { brands, categories, goodsTables, priceTypes, warehouses } from './goods';
import { customerAccounts, customerPrices, customers, customerTypes, suppliers } from './partners';
import {
  companyId,
  companyName,
  departmentCompanyId,
  departmentCompanyName,
  departments,
  jobTitles,
  roles,
  users,
  workers,
} from './people';
import { promotions } from './promotions';

const goodsCount = Number(process.env.DEMO_GOODS) || 1000;

const configuration = {
  id: 1,
  companyId,
  modifyPrice: 1,
  batchEnable: 1,
  productionTime: 1,
  saleViewStock: 1,
  saleViewStockType: 1,
  stockViewPrice: 1,
  customerCostRatio: 20,
  workerCostRatio: 10,
  orderCostRadio: 20,
  productCode: 1,
  saleDepartMent: 1,
  defaultSalesman: 1,
  deleteBusi: 1,
  shootStorefront: 1,
  workStartTime: '08:30',
  workEndTime: '18:00',
  visitInterval: 7,
  viewPercent: 1,
};

/** Here orders take the customer's own salesman, with his department. */
const departmentConfiguration = {
  ...configuration,
  id: 2,
  companyId: departmentCompanyId,
  saleDepartment: 1,
  defaultSalesman: 0,
};

export const cashAccounts = [
  { id: 1, accountName: '现金', accountType: 1, accountNumber: '', money: 12860.5 },
  { id: 2, accountName: '中原银行基本户', accountType: 2, accountNumber: '6221000000000018', money: 86420 },
  { id: 3, accountName: '微信收款', accountType: 3, accountNumber: 'xihe-shangmao', money: 5312.8 },
  { id: 4, accountName: '支付宝收款', accountType: 4, accountNumber: 'finance@example.com', money: 2240 },
].map((account) => ({
  ...account,
  companyId,
  shortName: account.accountName,
  accountPerson: '陈立国',
  status: 1,
}));

/** The books; the first documents are entered once everything else is there. */
const emptyBooks = () => ({
  documents: [] as BookDocument[],
  /** Nothing new may take their ids and numbers: what was counted, picked or sent out for them is kept under these. */
  deletedDocuments: [] as { id: number; kind?: string; code?: string }[],
  stockMovements: [] as StockMovement[],
  accountMovements: [] as AccountMovement[],
});

/** All tables of the sample company, under the service's field names. */
export function sampleCompany() {
  return {
    company: [
      { id: companyId, name: companyName, type: 2, phone: '0371-60000000' },
      { id: departmentCompanyId, name: departmentCompanyName, type: 2, phone: '0371-60000001' },
    ],
    configuration: [configuration, departmentConfiguration],
    printSettings: [{ id: 1, companyId, type: 3, title: companyName }],
    users: users(),
    roles,
    workers: workers(),
    jobTitles,
    departments,
    cashAccounts,
    warehouses,
    customers: customers(),
    customerAccounts: customerAccounts(),
    customerPrices,
    customerTypes,
    suppliers: suppliers(),
    categories: categories(),
    brands: brands(),
    priceTypes,
    promotions: promotions(),
    ...goodsTables(goodsCount),
    ...emptyBooks(),
  };
}

export type SampleCompany = ReturnType<typeof sampleCompany>;
