import { numberOf, toFixed } from '@/core/numbers';
import type { SaleEntrySettings } from '@/documents';

/** What the screen for a new order says and shows. */
export const entrySettings: SaleEntrySettings = {
  lists: ['sales', 'returns', 'gifts'],
  customerCaption: '客户名称：',
  customerHints: ['添加客户信息', ''],
  emptyWord: '数据',
  headerRows: [
    { kind: 'customer', label: '选择客户：' },
    { kind: 'choice', field: 'companyWorkerId', label: '业务员', required: true },
    { kind: 'choice', field: 'departId', label: '营销部门', required: true },
    { kind: 'choice', field: 'saleStyle', label: '销售类型' },
    { kind: 'choice', field: 'settlement', label: '结算方式', required: true },
    { kind: 'choice', field: 'exPersonId', label: '出库人' },
    { kind: 'choice', field: 'warehouseId', label: '出库仓库', required: true },
    { kind: 'text', field: 'merchantWorker', label: '收货人:', placeholder: '输入收货人' },
    { kind: 'text', field: 'merchantPhone', label: '收货电话:', placeholder: '输入收货电话' },
    { kind: 'text', field: 'merchantAddress', label: '收货地址:', placeholder: '输入收货地址' },
    { kind: 'maker', label: '制单人：' },
    { kind: 'balance' },
  ],
  settlement: {
    sums: true,
    prepaidFund: '0.00',
    prepaidFees: '0.00',
    account: '0.00',
    tooManyAccounts: '最多只能有5个账户',
  },
  summary({ header }, page) {
    switch (page) {
      case 'sales':
        return { title: '销售小计', quantity: header.saleNumber, amount: toFixed(header.saleAmount) };
      case 'returns':
        return {
          title: '退货小计',
          quantity: header.addReturnProNumber,
          amount: 0 - numberOf(header.backPrice),
        };
      case 'gifts':
        return { title: '赠品小计', quantity: header.addProNumber };
      case 'settlement':
        return undefined;
    }
  },
  scan: { byDepartment: true, noDepartment: '请选择营销部门！' },
  showsPageFirst: ({ sales }, list) => list !== 'gifts' || sales.length > 0,
  lastLineQuestion: '销售产品即将清空，添加的赠品也将清空！是否继续操作!',
};
