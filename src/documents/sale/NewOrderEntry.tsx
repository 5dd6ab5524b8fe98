import { useOnDevice } from '@/core/api';
import type { LeaveQuestion } from '@/core/nav';
import { numberOf, toFixed } from '@/core/numbers';
import { Cell, NoteField } from '@/core/ui';
import { type GoodsPage, PagedEntry } from '../entry/PagedEntry';
import { HandlerRow, useWriter } from '../entry/rows/HandlerRow';
import { SaveButton } from '../entry/SaveButton';
import type { MissingFor } from '../entry/useAddGoods';
import { unsavedQuestion } from '../entry/useWork';
import { isPrepaid } from '../rules/amounts/money';
import type { SaleLine } from '../rules/lines/goodsLine';
import { customerHeld } from '../rules/sale/saleCustomer';
import { worthKeeping } from '../rules/sale/saleDraft';
import { noDepartment } from '../rules/sale/saleHeader';
import {
  BalanceRow,
  CustomerBar,
  DepartmentRow,
  movingWarehouse,
  ReceiverRows,
  SaleStyleRow,
  SalesmanRow,
  SettlementRow,
  WarehouseRow,
} from './SaleHeader';
import { Invoice, Receivable, Received, SaleTotal } from './SaleSettlement';
import { saleCompany } from './saleCompany';
import { givenGoods, returnedGoods, soldGoods } from './saleGoods';
import type { NewOrder } from './useNewOrder';
import { useGiftsFollowSales } from './useSaleWork';

interface Props {
  order: NewOrder;
  /** Where leaving an unsaved order leads. */
  exit: LeaveQuestion['to'];
  busy: boolean;
  onSave: () => void;
}

const emptyPage = (page: string) => `暂无${page}数据,请点击下方按钮添加数据`;

/** The screen of a new order, with or without a network. */
export function NewOrderEntry({ order, exit, busy, onSave }: Props) {
  const { realname } = useWriter();
  const { work, lookups, takeCustomer, rememberStyle } = order;
  const { document } = work;
  const { header, sales, customerId } = document;
  const { lists } = lookups;
  useGiftsFollowSales(work);

  const empty = (page: string) => (customerId ? emptyPage(page) : '请先选择客户！');
  // A first line stays in view when more are picked.
  const sold = soldGoods(work, {
    endFrom: 2,
    empty: empty('销售'),
    sums: { title: '销售小计', quantity: header.saleNumber, amount: toFixed(header.saleAmount) },
    lastLine: '销售产品即将清空，添加的赠品也将清空！是否继续操作!',
  });
  const returned = returnedGoods(work, {
    endFrom: 2,
    empty: empty('退货'),
    sums: { title: '退货小计', quantity: header.addReturnProNumber, amount: 0 - numberOf(header.backPrice) },
  });
  const given = givenGoods(work, {
    endFrom: 1,
    empty: empty('赠品'),
    sums: { title: '赠品小计', quantity: header.addProNumber },
  });
  // The scanner finds its goods at the service.
  const scans = !useOnDevice();
  const offered = (list: GoodsPage<SaleLine>) => (scans ? list : { ...list, scan: undefined });
  const missing: MissingFor = (by) => {
    if (!customerId) return by === 'picker' ? '请选择客户' : { notice: '请先选择客户' };
    const needed = saleCompany().saleDepartment && !header.departId;
    return needed ? noDepartment(document, lists, '请选择营销部门！') : undefined;
  };
  const moving = movingWarehouse(work, lists);
  const unsaved = !busy && !order.record && worthKeeping(document);

  return (
    <PagedEntry
      banner={
        <CustomerBar
          document={document}
          caption="客户名称："
          hint={customerId ? '' : '添加客户信息'}
          title="客户信息"
          label="选择客户："
          held={() => customerHeld(sales)}
          confirm={false}
          onCustomer={takeCustomer}
          leadsTo="page"
        >
          <SalesmanRow work={moving} lookups={lists} label="业务员" required />
          {saleCompany().saleDepartment ? (
            <DepartmentRow work={work} lookups={lists} label="营销部门" required />
          ) : null}
          <SaleStyleRow work={moving} label="销售类型" onPick={rememberStyle} />
          <SettlementRow work={work} label="结算方式" required />
          <HandlerRow work={work} lookups={lists} label="出库人" />
          <WarehouseRow work={work} lookups={lists} label="出库仓库" required />
          <ReceiverRows work={work} mark=":" />
          <Cell label="制单人：" value={realname} />
          <BalanceRow document={document} />
        </CustomerBar>
      }
      lists={
        isPrepaid(document)
          ? [offered(sold), offered(given)]
          : [offered(sold), offered(returned), offered(given)]
      }
      closed={(page) => (page === 'gifts' && sales.length === 0 ? '没有销售商品不能添加赠品！' : undefined)}
      missing={missing}
      settlement={
        <>
          <SaleTotal document={document} />
          <Invoice work={work} />
          <Receivable work={work} prepaidFund="0.00" prepaidFees="0.00" />
          <Received
            work={work}
            accounts={lists.cashAccounts}
            placeholder="0.00"
            fullText="最多只能有5个账户"
          />
          <NoteField
            value={header.note}
            placeholder="输入备注"
            onChange={(note) => work.noteHeader({ note })}
          />
        </>
      }
      save={<SaveButton title="完成" busy={busy} disabled={!worthKeeping(document)} onPress={onSave} />}
      wrong={order.wrong}
      record={order.record}
      saving={busy}
      leaving={() => (unsaved ? { ...unsavedQuestion, to: exit } : null)}
    />
  );
}
