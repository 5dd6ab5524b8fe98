/**
 * Holds fixed lists of ids with their Chinese names and looks an id up in them. Some lists keep
 * their ids as numbers and others as strings, so the lookup compares across both kinds. It takes
 * the first entry that fits, and an id that fits none yields an empty string rather than an error.
 */
interface TypeEntry {
  readonly id: number | string;
  readonly name: string;
  /** 0: the entry also names every id below its own. */
  readonly sign?: 0;
}
export type TypeDictionary = readonly TypeEntry[];

function named(...entries: [id: number | string, name: string][]): TypeDictionary {
  return entries.map(([id, name]) => ({ id, name }));
}

export const shTP = named([1, '工厂'], [2, '经销商'], [3, '门店'], [4, '物流']);
export const wlTP = named([1, '专线'], [2, '专车'], [3, '仓储统配'], [4, '综合服务物流']);
/** The ids of `wlTP`. */
export const carrierTypes = { line: 1, vehicle: 2, warehouse: 3, full: 4 } as const;
export const gzTP = named([1, '潜在客户'], [2, '潜在供应商'], [0, '其他'], [-1, '不关注']);
export const mdTP = named(
  [1, '连锁商超（KA）'],
  [2, 'B、C类超市'],
  [3, '社区生鲜'],
  [4, '连锁便利店'],
  [5, '流通便利店'],
  [6, '批发门市'],
  [7, '校园店'],
  [8, '餐饮店'],
  [9, '网吧'],
  [10, '电商、直播'],
  [11, '烟酒店'],
  [99, '其他'],
);
export const zhTP = named([1, '现金'], [2, '银行卡'], [3, '移动支付'], [4, '其他']);
export const jlTP = named([1, '一般提成'], [2, '促销提成'], [3, '拜访奖励'], [4, '终端陈列奖励']);
export const jsTP = named([1, '待交账'], [2, '待对账'], [3, '待结算'], [4, '已结算']);
/** Documents whose signed slip has to come back before they are settled; those of `jsTP` are reconciled. */
export const slipSettlementTP = named([1, '待交账'], [2, '待回单'], [3, '待结算'], [4, '已结算']);
export const djTP = named([0, '草稿'], [1, '待结算'], [3, '待审核'], [4, '已审核']);
export const yhclsTP = named([1, '预收款赠送'], [2, '预收款存货']);
export const yhclfTP = named([1, '预付款赠送'], [2, '预付款存货']);
export const cxTP = named(['1', '满减'], ['2', '满赠'], ['3', '特价'], ['4', '定向预收款']);
export const pdTP = named(
  ['0', '设置中'],
  ['1', '盘点中'],
  ['2', '盘点结束'],
  ['5', '已审核'],
  ['6', '作废'],
  ['10', '反审核'],
);
export const shfsTP = named([1, '全售后'], [2, '过期不退'], [3, '整箱不退换'], [5, '仅质量问题可退换']);
/**
 * Written out because `named` cannot set a sign. The first entry takes 1 and everything below it,
 * so 0, -1 and null all read 待交账, while 5 finds nothing.
 */
export const cgjsTP: TypeDictionary = [
  { id: 1, name: '待交账', sign: 0 },
  { id: 2, name: '待对账' },
  { id: 3, name: '待结算' },
  { id: 4, name: '已结算' },
];
export const cgdjTP = named([0, '草稿'], [2, '待收货'], [3, '待审核'], [4, '已审核']);
/** A saved document whose goods are to be sent; those of `cgdjTP` are to be taken in. */
export const outboundTP = named([0, '草稿'], [2, '待发货'], [3, '待审核'], [4, '已审核']);
export const cgjsfsTP = named([1, '先款后货'], [2, '货到付款'], [3, '账期'], [4, '销结']);
/** How goods go back, of sales and of purchases. */
export const returnStyleTP = named([1, '现场退货'], [2, '物流退货'], [3, '剪标退货']);
export const saleStyleTP = named([1, '直营销售'], [2, '订单销售'], [3, '车销']);
export const zdclTP = named(['1', '待确认'], ['2', '有效'], ['3', '无效']);
export const clsxTP = named(['0', '付费陈列'], ['1', '维护陈列']);
export const zdcljcTP = named(['0', '待检查'], ['1', '待审核'], ['2', '已审核'], ['3', '审核未通过']);
export const zdclzdjsTP = named(['0', '待提交'], ['1', '待审核'], ['2', '已审核'], ['3', '审核未通过']);
/**
 * The same array under a second name: an entry changed in one changes in both.
 */
export const zdclywjsTP = zdclzdjsTP;
export const cklxTP = named(
  [5, '其他出库'],
  [4, '盘亏出库'],
  [3, '报损出库'],
  [1, '销售出库'],
  [2, '采购退货'],
);
export const jjrTP = named(
  [1, '法定节假日、双休'],
  [2, '法定节假日、大小周'],
  [3, '月休固定天数自行报休'],
  [4, '自定义休息日'],
);

function sameId(a: number | string, b: number | string | null): boolean {
  // Ids of one kind must match exactly, so '04' does not find '4'. Null equals no id here; turned
  // into a number it would be 0 and match 草稿 in `djTP`.
  if (b === null || typeof a === typeof b) return a === b;
  // Of mixed kinds the numbers decide: '3' finds 3, and an empty string counts as 0.
  return Number(a) === Number(b);
}

export function getTypeName(types: TypeDictionary, id: number | string | null | undefined): string {
  if (id === undefined) return '';
  // Null fails `sameId` but becomes 0 beside a signed entry, and 1 > 0 holds in `cgjsTP`. The
  // first fit wins, so a signed entry placed before entries with lower ids would hide them.
  const found = types.find(
    (entry) => sameId(entry.id, id) || (entry.sign === 0 && Number(entry.id) > Number(id)),
  );
  return found?.name ?? '';
}
