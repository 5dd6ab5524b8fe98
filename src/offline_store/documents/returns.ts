import type { ApiResult } from '@/core/api';
import { answering, refuse, refused, type Worker } from '../answering';
import { getDdwGus } from '../catalogue/getDdwGus';
import { anyOf } from '../conditions';
import { rowOf, workerWithDepartment } from '../people/staff';
import {
  amountsOf,
  figureOf,
  type GivenAccount,
  type GivenHeader,
  type GivenLine,
} from '../rules/givenDocument';
import { checkBatchAndProduceDate, completeGoodsInfo } from '../rules/goodsInfo';
import { byBrand, type ReturnWords, returnProblem } from '../rules/returnProblem';
import type { Row } from '../schema/rows';
import { store } from '../store';
import { documentKinds, saveDocument } from './documentStore';

interface GivenReturn extends GivenHeader {
  readonly businessAccountList?: readonly GivenAccount[] | null;
}

interface ReturnKind {
  header: { type: number; subType?: number };
  words: ReturnWords;
  partner: { table: 'customer' | 'supplier'; unread: string; missing: string };
  person: { unread: string; missing: string };
  /** Said when the stored return is gone. */
  gone: string;
  accept?: (stored: Row<'business'>, given: GivenReturn) => void;
}

const saleReturn: ReturnKind = {
  header: { type: documentKinds.saleReturn },
  words: {
    required: [
      ['merchantId', '客户不能为空！'],
      ['companyWorkerId', '业务员不能为空！'],
      ['warehouseId', '入库仓库不能为空！'],
    ],
    discountOver: '折价只能小于应退金额！',
    discount: '折价',
  },
  partner: { table: 'customer', unread: '客户信息查询出错！', missing: '客户不存在！' },
  person: { unread: '员工信息查询出错！', missing: '未查询到该员工！' },
  gone: '未查询到该销售退货单!',
  accept: (stored, given) => {
    if (stored.saleStyle !== figureOf(given, 'saleStyle')) refuse('退货方式不能修改!');
  },
};

const purchaseReturn: ReturnKind = {
  header: { type: documentKinds.purchaseReturn, subType: 2 },
  words: {
    required: [
      ['merchantId', '供货商不能为空，请选择供货商！'],
      ['warehouseId', '入库仓库不能为空，请选择仓库！'],
      ['companyWorkerId', '采购员不能为空，请选择采购员！'],
    ],
    discountOver: '优惠金额不能大于商品总金额！',
    discount: '优惠金额',
  },
  partner: { table: 'supplier', unread: '供货商信息查询出错！', missing: '供货商不存在！' },
  person: { unread: '采购员信息查询出错！', missing: '未查询到该采购员！' },
  gone: '未查询到该采购退货单!',
};

const amounts = ['fund', 'fees', 'subCost', 'paidMoney', 'totalNumber', 'totalAmount'];
/** What a return takes over as submitted; names come from the device's own data. */
const submitted = [
  'merchantAddress',
  'merchantWorker',
  'merchantPhone',
  'saleStyle',
  'reservedStr1',
  'reservedStr5',
  'reservedStr6',
  'exPerson',
  'exPersonId',
  'note',
] as const;

const only = (row: object, fields: readonly string[]) =>
  Object.fromEntries(Object.entries(row).filter(([field]) => fields.includes(field)));

async function checkedLines(
  { companyId }: Worker,
  lines: readonly GivenLine[],
): Promise<readonly GivenLine[]> {
  const of = anyOf(
    'id',
    lines.map(({ goodsId }) => Number(goodsId)),
  );
  const [goods, [company]] = await Promise.all([
    store.all<Row<'company_goods'>>(`select * from company_goods where companyId = ? and ${of.sql}`, [
      companyId,
      ...of.values,
    ]),
    store.all<Row<'company_conf'>>('select * from company_conf where companyId = ?', [companyId]),
  ]);
  const byId = Object.fromEntries(goods.map((one) => [one.id, one]));
  const complete = completeGoodsInfo(lines, byId);
  const checked = checkBatchAndProduceDate(company, complete, byId);
  return checked.code === 0 ? complete : refuse(checked.msg);
}

async function saveReturn(
  worker: Worker,
  document: GivenReturn,
  lines: readonly GivenLine[],
  kind: ReturnKind,
): Promise<number> {
  const given = document.businessAccountList ?? [];
  const accounts = given.filter((account) => figureOf(account, 'money'));
  const problem = returnProblem(document, lines, given, kind.words);
  if (problem) refuse(problem);
  const { table, unread, missing } = kind.partner;
  const partner = await rowOf(table, document.merchantId, unread);
  if (partner?.companyId !== worker.companyId) return refuse(missing);
  const person =
    (await workerWithDepartment(worker, document.companyWorkerId, kind.person.unread)) ??
    refuse(kind.person.missing);
  const warehouse = await rowOf('warehouse', document.warehouseId, '仓库信息查询出错！');
  if (warehouse?.companyId !== worker.companyId) return refuse('所选仓库不存在！');
  const complete = await checkedLines(worker, byBrand(lines));
  return saveDocument(worker, {
    id: figureOf(document, 'id'),
    header: {
      ...only(document, submitted),
      ...amountsOf(document, amounts),
      ...kind.header,
      merchantId: partner.id,
      merchantName: partner.name,
      merchantOnlineId: partner.onlineId,
      companyWorkerId: person.id,
      companyWorker: person.name,
      companyPhone: person.phone,
      departId: person.salePartmentId,
      departName: person.departName,
      warehouseId: warehouse.id,
      warehouseName: warehouse.name,
    },
    first: { status: 3, code: '' },
    lines: complete,
    accounts: accounts.map(({ accountId, accountName, money }) => ({
      accountId,
      accountName,
      money,
      workerId: worker.workerId,
      workerName: document.companyWorker,
    })),
    gone: kind.gone,
    accept: (stored) => kind.accept?.(stored, document),
  });
}

/** Prices and quantities of a sales return are only right in units that its goods have. */
async function refuseWrongUnits({ companyId }: Worker, customerId: number, lines: readonly GivenLine[]) {
  const goodsIdList = lines.map(({ goodsId }) => Number(goodsId));
  const units = await getDdwGus({ companyId, customerId, goodsIdList });
  for (const { goodsId, goodsName, unit, basicUnit } of lines) {
    const gus = units[Number(goodsId)] ?? refuse(`未找到${goodsName}的价格！`);
    if (!gus.some(({ unitName }) => unitName === basicUnit)) refuse(`未找到${goodsName}的单位！`);
    if (gus[0]?.unitName !== unit) refuse(`${goodsName}基本单位设置错误!`);
  }
}

export type GivenSaleReturn = GivenReturn & { saleBusinessItemVoList?: readonly GivenLine[] | null };

/** Stores goods that a customer brings back until their upload. */
export async function saveXsthd(document?: GivenSaleReturn): Promise<ApiResult<number>> {
  if (!document) return refused('缺少参数');
  return answering(async (worker) => {
    const lines = document.saleBusinessItemVoList ?? [];
    if (!lines.length) refuse('单据商品不能为空！');
    await refuseWrongUnits(worker, figureOf(document, 'merchantId'), lines);
    return saveReturn(worker, document, lines, saleReturn);
  });
}

/** The fields of a line that goes back to a supplier. */
const sentBack = [
  'goodsId',
  'platGoodsId',
  'goodsName',
  'days',
  'brandName',
  'barcode',
  'code',
  'packNorms',
  'basicNumber',
  'numberStr',
  'unit',
  'price',
  'batch',
  'produceDate',
  'note',
];
const emptyLine = Object.fromEntries(sentBack.map((field) => [field, null]));

export type GivenPurchaseReturn = GivenReturn & { businessItemList?: readonly GivenLine[] | null };

/** Stores goods that go back to a supplier until their upload. */
export async function saveCgthd(document?: GivenPurchaseReturn): Promise<ApiResult<number>> {
  if (!document) return refused('缺少参数');
  return answering(async (worker) => {
    const lines = document.businessItemList ?? [];
    if (!lines.length) refuse('退货商品不能为空！');
    const wrong = lines.findIndex(
      (line) =>
        figureOf(line, 'gift') !== 1 && !(figureOf(line, 'price') > 0 && figureOf(line, 'basicNumber') > 0),
    );
    if (wrong >= 0) refuse(`单据商品第${wrong + 1}行数量和价格不能为空！`);
    const kept = lines.map((line): GivenLine => ({ ...emptyLine, ...only(line, sentBack) }));
    return saveReturn(worker, document, kept, purchaseReturn);
  });
}
