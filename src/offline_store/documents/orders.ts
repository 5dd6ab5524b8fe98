import type { ApiResult } from '@/core/api';
import { settlementMode, unsentFields } from '@/documents/rules';
import { answering, refuse, refused, type Worker } from '../answering';
import { rowOf, workerWithDepartment } from '../people/staff';
import { amountsOf, figureOf, firstWords } from '../rules/givenDocument';
import { type Deal, type GivenOrder, orderProblem } from '../rules/orderProblem';
import { refuseForeignFields } from '../schema/putRows';
import { unstoredOfLines } from './documentDetails';
import { documentKinds, saveDocument } from './documentStore';

type OrderField = 'merchantId' | 'saleStyle' | 'settlement' | 'companyWorkerId';

interface OrderKind {
  type: number;
  deal: Deal;
  noLines: string;
  /** What the order can't be without, in the order of the questions. */
  required: readonly (readonly [field: OrderField, words: string])[];
  partner: { table: 'customer' | 'supplier'; unread: string };
  workerUnread: string;
}

const saleOrder: OrderKind = {
  type: documentKinds.sale,
  deal: '销售',
  noLines: '请选择销售产品!',
  required: [
    ['merchantId', '请选择客户!'],
    ['saleStyle', '请选择销售方式!'],
    ['settlement', '请选择结算方式!'],
  ],
  partner: { table: 'customer', unread: '未查询到客户信息！' },
  workerUnread: '未查询到该业务员信息！',
};

const purchaseOrder: OrderKind = {
  type: documentKinds.purchase,
  deal: '采购',
  noLines: '请选择采购产品!',
  required: [
    ['merchantId', '请选择经销商!'],
    ['settlement', '请选择结算方式!'],
    ['companyWorkerId', '请选择采购员!'],
  ],
  partner: { table: 'supplier', unread: '未查询到供货商信息！' },
  workerUnread: '未查询到该采购员信息！',
};

const amounts = ['fund', 'fees', 'subCost', 'orientMoney', 'paidMoney', 'fullCutAmount', 'totalAmount'];

/** What lines carry of the goods lists, the promotions and the screen; any other field that has no column is a mistake. */
const ofTheScreen = [
  ...unsentFields,
  ...unstoredOfLines,
  'thresholdId',
  'goodsCode',
  'tus',
  'remainNumber',
  'stock',
  'url',
];

async function saveOrder(worker: Worker, order: GivenOrder, kind: OrderKind): Promise<number> {
  const { itemVoList, businessAccountList, ...header } = order;
  const lines = itemVoList ?? [];
  const problem = firstWords([
    [!lines.length, kind.noLines],
    ...kind.required.map(([field, words]) => [!(figureOf(order, field) > 0), words] as const),
  ]);
  if (problem) refuse(problem);
  const { table, unread } = kind.partner;
  const responsible = figureOf(order, 'companyWorkerId') || worker.workerId;
  const [partner, person] = await Promise.all([
    rowOf(table, order.merchantId, unread),
    workerWithDepartment(worker, responsible, kind.workerUnread),
  ]);
  const wrong = orderProblem(order, kind.deal);
  if (wrong) refuse(wrong);

  const { tempSave, withSendGoods, ...own } = header as typeof header & Record<string, unknown>;
  refuseForeignFields('business', [own]);
  refuseForeignFields('business_item', lines, ofTheScreen);
  const prepaid = figureOf(order, 'settlement') === settlementMode.prepaid;
  return saveDocument(worker, {
    id: figureOf(order, 'id'),
    header: {
      ...own,
      ...amountsOf(own, amounts),
      ...(prepaid && { subCost: 0 }),
      companyPhone: worker.loginPhone,
      companyWorker: worker.realname,
      // Who has no department leaves it to the user, and takes over none of another salesman.
      ...(person?.salePartmentId
        ? { departId: person.salePartmentId, departName: person.departName }
        : { departId: own.departId ?? null, departName: own.departName ?? null }),
      ...(partner && { merchantName: partner.name, merchantOnlineId: partner.onlineId }),
      type: kind.type,
    },
    lines: lines.map((line) => ({
      ...line,
      ...('goodsCode' in line && { code: line.goodsCode }),
      ...(figureOf(line, 'gift') === 1 && { price: 0 }),
    })),
    accounts: (businessAccountList ?? []).map((account) => ({
      ...account,
      workerId: responsible,
      workerName: worker.realname,
    })),
  });
}

/** Stores a sales order on this device until its upload and answers its id there. */
export async function saveXsd(order?: GivenOrder): Promise<ApiResult<number>> {
  if (!order) return refused('参数不能为空！');
  return answering((worker) => saveOrder(worker, order, saleOrder));
}

/** The same for a purchase order; its worker is the buyer. */
export async function saveCgd(order?: GivenOrder): Promise<ApiResult<number>> {
  if (!order) return refused('参数不能为空！');
  return answering((worker) => saveOrder(worker, order, purchaseOrder));
}
