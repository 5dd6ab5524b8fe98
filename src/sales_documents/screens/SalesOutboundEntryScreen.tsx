import { useState } from 'react';
import { useLock, useSubmit } from '@/core/forms';
import { numberOf, toFixed } from '@/core/numbers';
import { Button, Cell, DateCell, Field, FieldRow, Group } from '@/core/ui';
import {
  accountOf,
  BalanceRow,
  CustomerBar,
  customerHeld,
  type GoodsCardProps,
  type GoodsPage,
  givenGoods,
  goodsFilter,
  Invoice,
  lookup,
  marginShare,
  NoteField,
  PagedEntry,
  Receivable,
  Received,
  type SaleLine,
  SalesGoodsPicker,
  SalesLineCard,
  SalesmanRow,
  SaleUnitGoodsPicker,
  SaveButton,
  saleCompany,
  soldGoods,
  useGiftsFollowSales,
  useLookups,
  useSaleCustomer,
  useSaleWork,
  useUnsaved,
  WarehouseRow,
} from '@/documents';
import { outboundTotals, quantityTotals } from '../rules/outbound';

/** For users who may not see prices. */
function PricelessCard({ line, index, actions }: GoodsCardProps<SaleLine>) {
  return (
    <SalesLineCard
      data={line}
      index={index}
      hasNameNote
      editPrice={0}
      onChange={(next) => actions.change({ ...line, ...next })}
      onDel={() => actions.remove(line)}
      onAdd={() => actions.addAfter(line)}
    />
  );
}

export default function SalesOutboundEntryScreen() {
  const { stockViewPrice: priced } = saleCompany();
  const work = useSaleWork(priced ? outboundTotals : quantityTotals);
  const { document, noteHeader } = work;
  const { header, sales, customerId } = document;
  const { lists } = useLookups(lookup);
  const { tracked, leaving } = useUnsaved(work);
  const { takeCustomer } = useSaleCustomer(work, (terms) =>
    work.note((old) => ({ ...old, account: accountOf(terms) })),
  );
  useGiftsFollowSales(tracked);
  const [margins, setMargins] = useState({ from: '', to: '' });
  const lock = useLock();
  const send = async () => ({ code: 1, msg: '尚未完成' });
  const save = useSubmit({ lock, send });
  const audit = useSubmit({ lock, send });

  const amount = priced ? toFixed(header.totalAmount) : undefined;
  const filter = goodsFilter(document);
  const sold: GoodsPage<SaleLine> = {
    ...soldGoods(tracked, {
      empty: '暂无销售商品数据,请点击下方按钮添加数据',
      sums: { title: '销售合计', quantity: header.totalNumber, amount },
    }),
    picker: (slot) =>
      priced ? (
        <SalesGoodsPicker type={6} params={filter} {...slot} />
      ) : (
        <SaleUnitGoodsPicker type={6} params={filter} {...slot} />
      ),
    colorOf: ({ price, arrivePrice }) => {
      const margin = 100 * Number(marginShare(price, arrivePrice));
      const flagged =
        margins.from !== '' && margin >= numberOf(margins.from) && margin <= numberOf(margins.to);
      return flagged ? '#fbb7b7' : undefined;
    },
    ...(priced ? {} : { Card: PricelessCard }),
  };
  const given = givenGoods(tracked, {
    empty: '暂无赠品商品数据,请点击下方按钮添加数据',
    sums: { title: '赠品合计', quantity: header.addProNumber },
  });
  return (
    <PagedEntry
      banner={
        <>
          <CustomerBar
            document={document}
            caption="客户名称:"
            hint={customerId ? '' : '添加客户信息'}
            showBalance={priced}
            title="客户信息"
            label="选择客户："
            held={() => (priced ? customerHeld(sales) : '出入库单据不能看价格，不能修改客户')}
            onCustomer={takeCustomer}
            leadsTo="header"
          >
            <SalesmanRow work={work} lookups={lists} label="业务员" />
            <WarehouseRow work={work} lookups={lists} label="出库仓库" />
            <DateCell
              label="出库时间"
              value={header.reservedStr6}
              onPick={(reservedStr6) => noteHeader({ reservedStr6 })}
            />
            <Cell label="制单人：" value={header.createByName} />
            {priced ? <BalanceRow document={document} /> : null}
          </CustomerBar>
          {priced ? (
            <Group inset>
              <FieldRow columns={2}>
                <Field
                  label="产品筛选："
                  unit="%"
                  value={margins.from}
                  onChangeText={(from) => setMargins({ ...margins, from })}
                />
                <Field
                  label="≤毛利率≤"
                  unit="%"
                  value={margins.to}
                  onChangeText={(to) => setMargins({ ...margins, to })}
                />
              </FieldRow>
            </Group>
          ) : null}
        </>
      }
      lists={[sold, given]}
      closed={(page) =>
        customerId && page === 'gifts' && sales.length === 0 ? '没有销售商品不能添加赠品！' : undefined
      }
      missing={() => (customerId ? undefined : '请先添加客户！')}
      settlement={
        <>
          <Invoice work={work} />
          {priced ? (
            <>
              <Receivable work={work} prepaidFund="0.00" prepaidFees="0.00" />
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
        quantity: numberOf(header.totalNumber) + numberOf(header.addProNumber),
        amount,
      }}
      save={
        <>
          <Button title="保存" kind="quiet" busy={save.busy} onPress={save.submit} />
          <SaveButton title="审核" busy={audit.busy} onPress={audit.submit} />
        </>
      }
      saving={lock.busy}
      leaving={leaving}
    />
  );
}
