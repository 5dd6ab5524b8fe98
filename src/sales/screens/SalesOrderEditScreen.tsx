import { useLookups } from '@/core/forms';
import { useHeader, useRouteParams } from '@/core/nav';
import { numberOf, toFixed } from '@/core/numbers';
import { Cell, NoteField } from '@/core/ui';
import {
  BalanceRow,
  CustomerBar,
  DepartmentRow,
  type GoodsPage,
  givenGoods,
  Invoice,
  lookup,
  noDepartment,
  PagedEntry,
  Receivable,
  Received,
  ReceiverRows,
  returnedGoods,
  type SaleLine,
  SaleStyleRow,
  SalesmanRow,
  SaveButton,
  SettlementRow,
  saleCompany,
  soldGoods,
  storedCustomerHeld,
  useGiftsFollowSales,
  useUnsaved,
  WarehouseRow,
} from '@/documents';
import { sentQuantity } from '../rules/editOrder';
import { useSaveStoredOrder } from './useSaveStoredOrder';
import { useStoredOrder } from './useStoredOrder';

export default function SalesOrderEditScreen() {
  const { id = 0 } = useRouteParams<'修改销售订单'>();
  useHeader({ title: id > 0 ? '修改销售订单' : '新增销售订单' });
  const order = useStoredOrder(id);
  const { work, record, keep, chooseCustomer } = order;
  const { document } = work;
  const { header, customerId, sales } = document;
  const lookups = useLookups(lookup);
  const { lists } = lookups;
  const { tracked, saved, leaving } = useUnsaved(work, keep);
  const { submit, busy, wrong } = useSaveStoredOrder({ order, lookups, saved });
  useGiftsFollowSales(tracked);

  const empty = (page: string) =>
    customerId ? `暂无${page}商品数据,请点击下方按钮添加数据` : '请先选择客户！';
  const sold = soldGoods(tracked, {
    empty: empty('销售'),
    sums: {
      title: '销售合计',
      quantity: header.totalNumber,
      amount: toFixed(numberOf(header.totalAmount) + numberOf(header.backPrice)),
    },
  });
  const returned = returnedGoods(tracked, {
    empty: empty('退货'),
    sums: { title: '退货合计', quantity: header.addReturnProNumber, amount: 0 - numberOf(header.backPrice) },
  });
  const given = givenGoods(tracked, {
    empty: empty('赠品'),
    sums: { title: '赠品合计', quantity: header.addProNumber },
  });
  const lacking = (customer: string, department: string) => {
    if (!customerId) return customer;
    const needed = saleCompany().saleDepartment && !header.departId;
    return needed ? noDepartment(document, lists, department) : undefined;
  };
  const unpickable = lacking('请先添加客户！', '请选择营销部门！');
  const unscannable = lacking('请先选择客户', '请选择营销部门');
  /** Here the scanner finds the goods of every department. */
  const everyDepartment = ({ scan, ...page }: GoodsPage<SaleLine>): GoodsPage<SaleLine> => {
    const params = { ...scan?.params, saleDepartId: undefined };
    return { ...page, scan: scan && { ...scan, params } };
  };

  return (
    <PagedEntry
      banner={
        <CustomerBar
          document={document}
          caption="客户名称:"
          hint="查看客户信息"
          title="客户信息"
          label="客户："
          held={() => storedCustomerHeld(document, saleCompany())}
          confirm={false}
          onCustomer={chooseCustomer}
          leadsTo="page"
        >
          <SalesmanRow work={work} lookups={lists} label="业务员" required />
          {saleCompany().saleDepartment ? (
            <DepartmentRow work={work} lookups={lists} label="营销部门" required />
          ) : null}
          <SettlementRow work={work} label="结算方式" />
          <WarehouseRow work={work} lookups={lists} label="出库仓库" />
          <SaleStyleRow work={work} label="销售类型" />
          <ReceiverRows work={work} />
          <Cell label="制单人" value={header.createByName} />
          <BalanceRow document={document} />
        </CustomerBar>
      }
      // Few orders were entered with returned goods.
      lists={
        document.returns.length > 0
          ? [everyDepartment(sold), everyDepartment(returned), everyDepartment(given)]
          : [everyDepartment(sold), everyDepartment(given)]
      }
      closed={(page) =>
        customerId && page === 'gifts' && sales.length === 0 ? '没有销售商品不能添加赠品！' : unpickable
      }
      missing={(by) => (by === 'picker' ? unpickable : unscannable && { notice: unscannable })}
      settlement={
        <>
          <Invoice work={work} />
          <Receivable work={work} prepaidFund="输入使用资金" prepaidFees="输入使用费用" />
          <Received
            work={work}
            accounts={lists.cashAccounts}
            placeholder="请输入"
            fullText="最多只能有5个账户!"
          />
          <NoteField
            value={header.note}
            placeholder="输入备注"
            onChange={(note) => work.noteHeader({ note })}
          />
        </>
      }
      settlementSums={{
        title: '总计',
        quantity: sentQuantity(header),
        amount: toFixed(header.totalAmount),
      }}
      save={<SaveButton title="保存" busy={busy} onPress={submit} />}
      wrong={wrong}
      record={record}
      saving={busy}
      leaving={leaving}
    />
  );
}
