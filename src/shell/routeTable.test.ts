import { routeTable } from './routeTable';
import { menuCatalogue } from './rules/menuCatalogue';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

/** Screens, stored favourites and the service's menu list name these routes, so none may change. New ones need no entry. */
const names = `
  导航页 关于Brisvane 消息详情 开单设置 编辑应用 待审核 待审核列表 新手指南 隐私政策 协议与隐私
  登录 忘记密码 修改密码 注册 开通企业 个人中心 账号与安全 我的消息 增值服务 我的账户 个人信息编辑 企业信息 企业信息编辑 企业认证 用户协议 服务介绍
  新增商品 修改商品 商品管理 商品详情 总产品列表 新增总产品
  分享订单详情 新增销售单 销售订单记录 销售单详情 修改销售订单 历史明细
  Printers 打印设置
  销售记录 销售退货单记录 销售出库单详情 销售退货单详情 修改销售退货单 销售出库单记录 修改销售出库单 销售调整单记录 销售调整单详情 销售调整单编辑 促销活动 促销活动详情 客户目标 产品报价单 报价单详情 新增报价单 业务取单 新增取单
  新增采购单 批量采购 采购订单列表 采购入库单列表 采购退货单列表 修改采购入库单 修改采购订单 修改采购退货单 采购退货单详情 采购入库单详情 采购单详情
  出库 拣货 库存查看 新增入库 入库单列表 入库单详情 新增出库 出库单列表 出库单详情 新增调拨 调拨单列表 调拨单详情 盘点单元 编辑盘点单元 盘点记录 myinventorytasks inventoringtask 清点 编辑盘点记录
  新增客户 客户列表 客户详情 供货商列表 新增供货商 供货商详情
  费用管理 客户费用申请 客户费用详情 付款单列表 付款单详情 新增付款 收款单列表 收款单详情 新增收款 新增定向预收款 修改定向预收款 新增定向预付款 修改定向预付款 定向预付款 定向预收款 员工资金账户 员工资金账户明细 新增销售对账单 新增采购对账单 对账单列表 销售对账单详情 采购对账单详情
  离线应用 离线配置 数据同步 离线销售单据 离线销售退货单 离线采购单据 离线采购退货单 离线盘点任务 离线新增销售单 离线新增采购单 离线新增采购退货单 离线新增销售退货单 离线盘点 离线清点 离线客户拜访 离线进店拜访 离线拜访记录
  拜访记录 当日拜访详情 拜访线路 选择拜访线路 拜访客户 拜访线路客户 进店拜访 业务奖励 业务奖励明细 终端奖励明细 考勤 考勤统计 报休导航 详情
  displayapplys displayapplyadd displayapplysure displayapplycheck displayapplycheckstore displayapplyaudit displayapplysettle displayapplydetail retaildisplayapplys retaildisplayapplyadd retaildisplayapplysure retaildisplayapplycheck retaildisplayapplysettle retaildisplayapplydetail 终端陈列管理 新增终端陈列 终端陈列检查 新增陈列检查 陈列拍照列表 新增陈列拍照 修改陈列检查
  我的购买记录 商圈模块 招商招聘 招商详情(商圈) 招聘详情(商圈) 我的公告 公告详情(商圈) 新增公告 我的关注 我的关注详情 我的关注评分 找产品 找经销商 本地经销商 首页搜索页 更多招商 招商详情 更多招聘 招聘详情 更多公告 公告详情 更多资讯 资讯详情
  产品经销申诉 产品经销申诉详情 新增产品经销申诉 客户数据 客户数据详情 企业推广 我的供货商 销售目标 费用列表 对账列表 月份对账 报货 批量报货 报货单的销售订单 mysupplierorders mysuppliercenter 供货商公告列表 供货商公告详情 账户关系请求 审核账户关系请求 供货商推荐 优惠券 优惠券使用记录 领券中心 供货商优惠券
  商圈产品证件 商圈产品证件详情 生产厂家证件 产品报告 公司证件 本公司证件 供货商证件 客户证件 其他公司证件 产品证件 产品证件详情 我的索证 客户索证
  物流公司 我的发货 新增发货 新增物流单 我的收货 验货 收货地址 新增物流 物流公司详情 我的发货详情 配送管理 新增配送 商圈我的收货
  流量产品管理 产品热点 产品热点地图 客户开单统计 客户总欠款统计 客户欠款列表 客户欠款单据详情 流量产品统计 流量产品销售统计详情 销售出库明细 销售退货明细 调整单明细 调拨单明细 库存历史明细 经营日报 供货商销售热点 首页商户信息 首页商户基本信息 客户欠款总额明细 20天未拜访门店数明细
`
  .trim()
  .split(/\s+/);

const titles: Record<string, string> = {
  Printers: '打印机设置',
  离线新增采购单: '新增采购单(离线)',
  离线新增采购退货单: '新增采购退货单(离线)',
  离线新增销售退货单: '新增销售退货单(离线)',
  离线盘点: '盘点(离线)',
  离线清点: '清点(离线)',
  离线客户拜访: '客户拜访(离线)',
  离线进店拜访: '进店拜访(离线)',
  离线拜访记录: '拜访记录(离线)',
  费用管理: '客户费用列表',
  displayapplys: '经销商陈列',
  displayapplyadd: '经销商陈列编辑',
  displayapplysure: '经销商陈列批复',
  displayapplycheck: '陈列检核',
  displayapplycheckstore: '陈列检核门店',
  displayapplyaudit: '经销商陈列审核',
  displayapplysettle: '经销商陈列上账',
  displayapplydetail: '经销商陈列查看',
  retaildisplayapplys: '门店陈列',
  retaildisplayapplyadd: '门店陈列编辑',
  retaildisplayapplysure: '门店陈列处理',
  retaildisplayapplycheck: '门店陈列检核',
  retaildisplayapplysettle: '门店陈列审核上账',
  retaildisplayapplydetail: '门店陈列详情',
  修改采购订单: '修改采购单',
  myinventorytasks: '盘点任务列表',
  inventoringtask: '盘点',
  个人信息编辑: '编辑和认证',
  考勤统计: '我的考勤统计',
  月份对账: '对账列表',
  mysupplierorders: '我的订单',
  mysuppliercenter: '我的供货商',
};

const bare = '导航页 登录 注册 账号与安全 增值服务 消息详情 报休导航 商圈模块 首页搜索页'.split(' ');

test('no route is missing, and none stands in the table twice', () => {
  const all = routeTable.map(({ name }) => name);
  expect(all).toEqual([...new Set(all)]);
  expect(names.filter((name) => !all.some((known) => known === name))).toEqual([]);
});

test('titles and headers are those of the routes', () => {
  // Areas may give further screens a title of their own.
  const shown = routeTable.flatMap(({ name, title }) => (title ? [[name, title]] : []));
  expect(Object.fromEntries(shown)).toMatchObject(titles);
  const without = routeTable.flatMap(({ name, header }) => (header === false ? [name] : []));
  expect(without.filter((name) => names.includes(name)).sort()).toEqual([...bare].sort());
});

test('every function of the menu opens a route or runs an action', () => {
  const known = new Set<string>(routeTable.map(({ name }) => name));
  const lost = menuCatalogue
    .flatMap(({ items }) => items)
    .filter(({ name, onPress }) => !onPress && !known.has(name));
  expect(lost).toEqual([]);
});
