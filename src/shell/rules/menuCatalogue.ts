import type { MenuType } from './mayOpen';

export type MenuAction = 'bfPress' | 'xzckPress' | 'xzrkPress' | 'xzdzdPress';

/** One function of the menu. Favourites are stored in this form. */
export interface AppMenuEntry {
  key: string;
  /** The route that it opens, unless it runs an action. */
  name: string;
  icon: string;
  text: string;
  menuType?: MenuType;
  onPress?: MenuAction;
  params?: object;
}

export interface AppMenuGroup {
  key: string;
  title: string;
  items: readonly AppMenuEntry[];
}

function entry(key: string, icon: string, own: Partial<AppMenuEntry> = {}): AppMenuEntry {
  return { key, name: key, icon, text: key, ...own };
}

export const menuCatalogue: readonly AppMenuGroup[] = [
  {
    key: 'sub100',
    title: '',
    items: [entry('待审核', 'cy1', { menuType: 2 })],
  },
  {
    key: 'sub40',
    title: '销售',
    items: [
      entry('新增销售单', 'xs1'),
      entry('修改销售退货单', 'xs12', { text: '新增销售退货单' }),
      entry('销售调整单编辑', 'xs15', { text: '新增销售调整单' }),
      entry('销售记录', 'xs2'),
      entry('出库', 'ck6'),
      entry('新增客户', 'xs3'),
      entry('客户列表', 'cg2'),
      entry('客户目标', 'xs9'),
      entry('拜访', 'xs10', { name: '拜访线路', onPress: 'bfPress' }),
      entry('拜访记录', 'xs5'),
      entry('促销活动', 'xs6'),
      entry('经销商陈列', 'xs7', { name: 'displayapplys' }),
      entry('门店陈列', 'xs8', { name: 'retaildisplayapplys' }),
      entry('陈列拍照列表', 'xs13'),
      entry('终端陈列管理', 'xs9'),
      entry('终端陈列检查', 'xs14'),
      entry('产品报价单', 'xs2'),
      entry('费用管理', 'xs11'),
    ],
  },
  {
    key: 'sub54',
    title: '采购',
    items: [
      entry('新增采购单', 'cg1'),
      entry('新增采购退货单', 'xs12', { text: '新增采购退货', name: '修改采购退货单' }),
      entry('采购订单列表', 'xs2', { text: '采购单列表' }),
      entry('采购入库单列表', 'cg2'),
      entry('采购退货单列表', 'cg3'),
      entry('批量采购', 'xs4'),
      entry('新增供货商', 'cg4'),
      entry('供货商列表', 'cg5'),
    ],
  },
  {
    key: 'sub30',
    title: '证件',
    items: [
      entry('公司证件', 'zj1'),
      entry('产品证件', 'zj2'),
      entry('我的索证', 'zj3'),
      entry('客户索证', 'zj4'),
    ],
  },
  {
    key: 'sub58',
    title: '仓库',
    items: [
      entry('新增商品', 'ck1'),
      entry('商品管理', 'ck2'),
      entry('总产品列表', 'cg2'),
      entry('产品热点', 'cg2', { text: '产品热点图' }),
      entry('流量产品管理', 'ck14'),
      entry('库存查看', 'ck3'),
      entry('新增出库', 'ck4', { onPress: 'xzckPress' }),
      entry('出库单列表', 'cg2'),
      entry('新增入库', 'ck5', { onPress: 'xzrkPress' }),
      entry('入库单列表', 'xs2'),
      entry('新增调拨', 'ck6'),
      entry('调拨单列表', 'xs4'),
      entry('盘点记录', 'ck7'),
      entry('盘点任务', 'cg2', { name: 'myinventorytasks' }),
      entry('盘点单元', 'ck2'),
    ],
  },
  {
    key: 'sub64',
    title: '财务',
    items: [
      entry('新增收款', 'cw1'),
      entry('收款单列表', 'cg2'),
      entry('新增付款', 'cw2'),
      entry('付款单列表', 'xs2'),
      entry('定向预收款', 'cw7'),
      entry('定向预付款', 'cw1'),
      entry('新增取单', 'zj3'),
      entry('业务取单', 'zj4'),
      entry('业务奖励', 'cw8'),
      entry('员工资金账户', 'cw9'),
      entry('对账单列表', 'ck11'),
      entry('新增对账单', 'ck13', { onPress: 'xzdzdPress' }),
    ],
  },
  {
    key: 'sub33',
    title: '物流',
    items: [
      entry('物流公司', 'wl1'),
      entry('配送管理', 'wl4'),
      entry('我的发货', 'wl2'),
      entry('我的收货', 'wl3'),
      entry('收货地址', 'wl4'),
    ],
  },
  {
    key: 'sub22',
    title: '报表',
    items: [
      entry('客户开单统计', 'bb3'),
      entry('客户总欠款统计', 'bb2'),
      entry('流量产品统计', 'bb1'),
      entry('销售出库明细', 'xs2'),
      entry('销售退货明细', 'cg2'),
      entry('调整单明细', 'xs15'),
      entry('调拨单明细', 'zj3'),
      entry('库存历史明细', 'xs4'),
      entry('经营日报', 'xs4'),
    ],
  },
];
