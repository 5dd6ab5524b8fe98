import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { day } from '../demo-service/clock';

const source = join(__dirname, '../src');

const tables = readdirSync(source, { recursive: true, encoding: 'utf8' })
  .filter((file) => /^\w+.routes\.ts$/.test(file) && !file.startsWith('core'))
  .map((file) => readFileSync(join(source, file), 'utf8'))
  .join('\n');
const found = (pattern: RegExp) => new Set(Array.from(tables.matchAll(pattern), ([, name = '']) => name));

/** The names in the areas' routes.ts: a screen is tried from the day it is registered. */
const names = found(/\bname: '([^']+)'/g);
const withoutParams = found(/^ {4}'?([^\s']+)'?: undefined;$/gm);

/** Records of the sample company with much in them; other screens open number 1. */
const records: Record<string, number> = {
  修改商品: 111,
  商品详情: 111,
  调拨单详情: 115,
  入库单详情: 117,
  出库单详情: 116,
  新增调拨: 115,
  新增出库: 116,
  新增入库: 117,
  编辑盘点单元: 3,
  编辑盘点记录: 128,
  拣货: 72,
  新增收款: 131,
  新增付款: 140,
  收款单详情: 130,
  付款单详情: 140,
  采购单详情: 100,
  采购入库单详情: 101,
  采购退货单详情: 90,
  修改采购订单: 100,
  修改采购入库单: 101,
  修改采购退货单: 90,
  修改销售订单: 30,
  销售单详情: 30,
  修改销售出库单: 69,
  销售出库单详情: 69,
  修改销售退货单: 82,
  销售退货单详情: 82,
  销售调整单编辑: 80,
  销售调整单详情: 80,
  新增报价单: 1,
  报价单详情: 1,
  促销活动详情: 2,
  销售对账单详情: 143,
  新增销售对账单: 143,
  采购对账单详情: 144,
  新增采购对账单: 144,
  修改定向预收款: 146,
  修改定向预付款: 147,
  客户费用详情: 150,
  displayapplydetail: 2,
  供货商公告详情: 102,
  验货: 101,
  新增物流: 1,
  新增物流单: 1,
  新增公告: 1,
};

const month = day(0).slice(0, 7);
const worker = { workerId: 2, workerName: '李晓峰' };
const supplier = { supplierId: 2000, supplierName: '溪澄饮品有限公司' };
const water = { name: '溪澄天然饮用水', producerId: 2000 };
const goods = { ...water, id: 1, goodsId: 1, goodsName: water.name, supplierOnlineId: 2000 };
const storeDisplay = { customerId: 1, storeName: '老街坊', storeDisplayId: 2, checkMonth: month };
const reward = { ...worker, statisticMonth: month };
const counted = (task: number) => ({
  item: { id: task, taskId: task, inventoryId: task, status: 2 },
});

/** What screens are told that need something else than a number. */
const told: Record<string, object> = {
  待审核列表: { type: '销售出库单' },
  个人信息编辑: { type: 0 },
  inventoringtask: counted(1),
  清点: counted(2),
  displayapplycheckstore: {
    salesroom: { id: 300 },
    displayApplyId: 3,
    customerId: 1,
    customerName: '康乐',
    checkIndex: 1,
  },
  displayapplyaudit: { id: 2, displayId: 1 },
  displayapplysettle: { id: 5, displayId: 1 },
  retaildisplayapplys: {},
  retaildisplayapplycheck: storeDisplay,
  retaildisplayapplysettle: storeDisplay,
  retaildisplayapplydetail: storeDisplay,
  新增陈列检查: { ids: '1,2,3' },
  修改陈列检查: { ids: '1,2,3' },
  当日拜访详情: { ...worker, visitDate: `${month}-23` },
  业务奖励明细: { ...reward, id: 1, type: 1, excitationPlanId: 1, status: 0 },
  终端奖励明细: { ...reward, id: 3, type: 3, excitationPlanId: 3, status: 1 },
  mysuppliercenter: supplier,
  mysupplierorders: supplier,
  报货: supplier,
  报货单的销售订单: { ...supplier, orderId: 1 },
  销售目标: supplier,
  费用列表: supplier,
  对账列表: supplier,
  月份对账: { ...supplier, companyId: 2000, reconMonth: month },
  供货商公告列表: supplier,
  供货商优惠券: supplier,
  供货商销售热点: supplier,
  产品证件详情: goods,
  商圈产品证件详情: goods,
  生产厂家证件: { producerId: 2000 },
  产品报告: { items: { ...water, barcode: '2100345000104' }, type: 2 },
  产品热点地图: { id: 1, goodsName: '谷语', districtCode: 410100, districtLevel: 2 },
  流量产品销售统计详情: { ...worker, date: { startDate: `${month}-01`, endDate: `${month}-28` } },
  审核账户关系请求: { id: 1, name: '春和百货商行', phone: '13803712200' },
};

function paramsOf(name: string): object {
  if (told[name]) return told[name];
  // Without a record these begin a new document.
  if (/^新增|申请$/.test(name) && !records[name]) return { customerId: 1 };
  return { ...worker, id: records[name] ?? 1, customerId: 1, supplierId: 1 };
}

/** Every route with what opens it filled, if it takes anything. Most screens read what lies in `params`, some the top. */
export const everyRoute = Array.from(names, (name) => {
  const params = paramsOf(name);
  return { name, params: withoutParams.has(name) ? undefined : { ...params, params } };
});
