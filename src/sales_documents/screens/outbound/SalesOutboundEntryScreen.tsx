/*
 * Builds the form for a new or stored outbound document, with a page for sold goods, a page for
 * gifts and a settlement. The document lives in the work from the outbound hook; header and
 * settlement rows write to it directly, while both goods pages go through the tracked version from
 * the unsaved-changes hook. Saving reports back through that hook's saved value. What the company
 * lets the user see decides whether prices, balance, margins and receipts appear.
 */
import { getUserStockPrices } from '@/core/company';
import { type RouteName, useHeader, useRouteParams } from '@/core/nav';
import { numberOf, toFixed } from '@/core/numbers';
import { Cell, DateCell, NoteField } from '@/core/ui';
import {
  BalanceRow,
  CustomerBar,
  DepartmentRow,
  HandlerRow,
  Invoice,
  noDepartment,
  PagedEntry,
  Receivable,
  Received,
  ReceiverRows,
  SaleStyleRow,
  SalesmanRow,
  SaveButtons,
  SettlementRow,
  saleCompany,
  storedCustomerHeld,
  useGiftsFollowSales,
  useUnsaved,
  useWriter,
  WarehouseRow,
} from '@/documents';
import { MarginFilter, useMarginFilter } from './MarginFilter';
import { givenPage, soldPage } from './outboundGoods';
import { useOutbound } from './useOutbound';
import { useSaveOutbound } from './useSaveOutbound';

/** The stock price type of the cost price. */
const costPrice = -1;

export default function SalesOutboundEntryScreen() {
  // A save leads to the general outbound list unless the caller names another route, as the list
  // of sales records does.
  const { id = 0, navigationBack = '出库单列表' } = useRouteParams<'修改销售出库单'>();
  // The route may be opened again with another document while its screen is there.
  return <OutboundEntry id={id} next={navigationBack} />;
}

interface Props {
  /** 0 for a new document. */
  id: number;
  /** What is shown after a save. */
  next: RouteName;
}

function OutboundEntry({ id, next }: Props) {
  useHeader({ title: id > 0 ? '修改销售出库单' : '新增销售出库单' });
  const { realname } = useWriter();
  const outbound = useOutbound(id);
  const { work, record, takeCustomer } = outbound;
  const { document, noteHeader } = work;
  const { header, sales, customerId } = document;
  const { lists } = outbound.lookups;
  const { stockViewPrice: priced, saleDepartment } = saleCompany();
  const { tracked, saved, leaving } = useUnsaved(work);
  // Gets the tracked work, the same one that the goods pages edit.
  useGiftsFollowSales(tracked);

  const { saving, wrong } = useSaveOutbound({ outbound, saved, next });

  // Seeing the cost needs both: prices visible for the company and the cost price type among the
  // user's stock prices. Without the first, the second does not count.
  const seesCost = priced && getUserStockPrices().some(({ priceTypeId }) => priceTypeId === costPrice);
  const margins = useMarginFilter();
  // The margin filter waits until a stored record is ready; with no record there is no filter. The
  // same flag controls the fields above the lists and the colouring of sold lines, so neither
  // appears without the other.
  const filtered = seesCost && record?.state === 'ready';
  const above = filtered ? <MarginFilter {...margins} /> : undefined;
  // Stays undefined when prices are hidden, so the closing sums show a quantity without money.
  const amount = priced ? toFixed(header.totalAmount) : undefined;
  // The customer comes first, then the department if the company requires one. Undefined means
  // nothing is missing.
  const missing = () => {
    if (!customerId) return '请先添加客户！';
    const needed = saleDepartment && !header.departId;
    return needed ? noDepartment(document, lists, '请选择营销部门！') : undefined;
  };

  // The gift page stays closed until there is at least one sold line, but that message needs a
  // customer; before that, the request for a customer takes its place. The closing quantity counts
  // sold goods and gifts together: 10 sold and 2 given make 12. The filter fields stand above both
  // pages, though only sold lines get coloured.
  return (
    <PagedEntry
      banner={
        <CustomerBar
          document={document}
          caption="客户名称:"
          hint={!customerId ? '添加客户信息' : priced ? '' : '查看客户信息'}
          showBalance={priced}
          title="客户信息"
          label="选择客户："
          held={() => storedCustomerHeld(document, saleCompany())}
          onCustomer={takeCustomer}
          leadsTo="header"
        >
          <SalesmanRow work={work} lookups={lists} label="业务员" required={saleDepartment} />
          {saleDepartment ? <DepartmentRow work={work} lookups={lists} label="营销部门" required /> : null}
          <SettlementRow work={work} label="结算方式" />
          <HandlerRow work={work} lookups={lists} label="出库人" />
          <WarehouseRow work={work} lookups={lists} label="出库仓库" />
          <DateCell
            label="出库时间"
            value={header.reservedStr6 || header.createdTime}
            onPick={(reservedStr6) => noteHeader({ reservedStr6 })}
          />
          <SaleStyleRow work={work} label="销售类型" />
          <ReceiverRows work={work} mark=":" />
          <Cell label="制单人：" value={id > 0 ? header.createByName : realname} />
          {priced ? <BalanceRow document={document} /> : null}
        </CustomerBar>
      }
      lists={[
        { ...soldPage(tracked, { priced, seesCost, marked: filtered ? margins.bounds : undefined }), above },
        { ...givenPage(tracked), above },
      ]}
      closed={(page) =>
        customerId && page === 'gifts' && sales.length === 0 ? '没有销售商品不能添加赠品！' : missing()
      }
      missing={missing}
      settlement={
        <>
          <Invoice work={work} />
          {priced ? (
            <>
              <Receivable work={work} prepaidFund="0.00" prepaidFees="0.00" outbound />
              <Received
                work={work}
                accounts={lists.cashAccounts}
                placeholder="输入金额"
                fullText="最多只能有5个账户"
              />
            </>
          ) : null}
          <NoteField value={header.note} placeholder="输入备注" onChange={(note) => noteHeader({ note })} />
        </>
      }
      settlementSums={{
        title: '总计',
        quantity: toFixed(numberOf(header.totalNumber) + numberOf(header.addProNumber)),
        amount,
      }}
      save={<SaveButtons saving={saving} />}
      wrong={wrong}
      record={record}
      saving={saving.busy}
      leaving={leaving}
    />
  );
}
