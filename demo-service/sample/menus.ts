import type { SampleRole } from './people';

/** What the service knows as functions of the phone client: group code, title, and the functions' keys. */
const groups: [code: string, title: string, keys: string][] = [
  [
    'sub40',
    '销售',
    '新增销售单 修改销售退货单 销售调整单编辑 销售记录 出库 新增客户 客户列表 客户目标 拜访 拜访记录 促销活动 经销商陈列 门店陈列 陈列拍照列表 终端陈列管理 终端陈列检查 产品报价单 费用管理',
  ],
  [
    'sub54',
    '采购',
    '新增采购单 新增采购退货单 采购订单列表 采购入库单列表 采购退货单列表 批量采购 新增供货商 供货商列表',
  ],
  ['sub30', '证件', '公司证件 产品证件 我的索证 客户索证'],
  [
    'sub58',
    '仓库',
    '新增商品 商品管理 总产品列表 产品热点 流量产品管理 库存查看 新增出库 出库单列表 新增入库 入库单列表 新增调拨 调拨单列表 盘点记录 盘点任务 盘点单元',
  ],
  [
    'sub64',
    '财务',
    '新增收款 收款单列表 新增付款 付款单列表 定向预收款 定向预付款 新增取单 业务取单 业务奖励 员工资金账户 对账单列表 新增对账单',
  ],
  ['sub33', '物流', '物流公司 配送管理 我的发货 我的收货 收货地址'],
  [
    'sub22',
    '报表',
    '客户开单统计 客户总欠款统计 流量产品统计 销售出库明细 销售退货明细 调整单明细 调拨单明细 库存历史明细 经营日报',
  ],
  [
    'sub90',
    '商圈',
    '我的供货商 供货商推荐 商圈我的收货 商圈产品证件 批量报货 本地经销商 我的公告 客户数据 产品经销申诉',
  ],
];

const grants: Record<SampleRole, 'all' | readonly string[]> = {
  manager: 'all',
  salesman:
    '新增销售单 修改销售退货单 销售记录 新增客户 客户列表 客户目标 拜访 拜访记录 促销活动 门店陈列 陈列拍照列表 终端陈列管理 终端陈列检查 产品报价单 费用管理 商品管理 库存查看 新增收款 收款单列表 业务奖励 销售出库明细 我的供货商 商圈产品证件'.split(
      ' ',
    ),
  keeper:
    '出库 新增商品 商品管理 库存查看 新增出库 出库单列表 新增入库 入库单列表 新增调拨 调拨单列表 盘点记录 盘点任务 盘点单元 采购入库单列表 我的发货 我的收货 商圈我的收货 库存历史明细'.split(
      ' ',
    ),
  finance:
    '客户列表 供货商列表 销售记录 费用管理 新增收款 收款单列表 新增付款 付款单列表 定向预收款 定向预付款 业务奖励 员工资金账户 对账单列表 新增对账单 客户总欠款统计 客户开单统计 销售出库明细 销售退货明细 经营日报'.split(
      ' ',
    ),
  none: [],
};

/** The menu list that the service grants a user of this role: groups, and under them the functions. */
export function menusOf(role: SampleRole) {
  const granted = grants[role];
  return groups.flatMap(([url, title, keys], index) => {
    const id = index + 1;
    const own = keys.split(' ').filter((key) => granted === 'all' || granted.includes(key));
    if (own.length === 0) return [];
    return [
      { id, pid: 0, url, title },
      ...own.map((key, place) => ({ id: id * 100 + place, pid: id, url: key, title: key })),
    ];
  });
}
