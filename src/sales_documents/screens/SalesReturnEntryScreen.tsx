import Plus from 'lucide-react-native/icons/plus';
import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { type Post, useLock, useSubmit } from '@/core/forms';
import { refresh, useLogin } from '@/core/login';
import { replaceRoute } from '@/core/nav';
import { numberOf, toFixed } from '@/core/numbers';
import { BottomBar, Button, Cell, DateCell, Group, IconButton, PickerCell } from '@/core/ui';
import {
  AccountRows,
  AddGoodsSheets,
  Amount,
  CustomerBar,
  DepartmentRow,
  DocumentEntry,
  emptySale,
  forCustomer,
  GoodsLines,
  type GoodsList,
  goodsFilter,
  lookup,
  MoneyField,
  NoteField,
  optionsOf,
  PageSums,
  type SaleLine,
  SalesGoodsPicker,
  SalesmanRow,
  saleCompany,
  saleLines,
  useAddGoods,
  useCustomerTerms,
  useLookups,
  useUnsaved,
  useWork,
  WarehouseRow,
} from '@/documents';
import { returnTotals } from '../rules/salesReturn';

const styles = ['现场退货', '物流退货', '剪标退货'].map((name, index) => ({ id: index + 1, name }));
const kinds = ['临期退货', '过期退货', '破损变质', '其他退货'].map((label) => ({ value: label, label }));

export default function SalesReturnEntryScreen() {
  const { workerId, realname } = useLogin(({ login }) => login);
  const work = useWork(emptySale, returnTotals);
  const { document, current, note, noteHeader } = work;
  const { header, accounts } = document;
  const { lists } = useLookups(lookup);
  const adding = useAddGoods<SaleLine>(() => {
    if (!document.customerId) return '请先选择客户！';
    return saleCompany().saleDepartment && !header.departId ? '请先选择营销部门！' : undefined;
  });
  const { tracked, saved, leaving } = useUnsaved(work);
  /** Goods that the customer never bought, after a save asked about them. */
  const [strange, setStrange] = useState<readonly number[]>([]);
  useCustomerTerms(document.customerId, ({ customer }) =>
    noteHeader({ companyWorkerId: customer?.workerId ?? workerId, warehouseId: lists.warehouses[0]?.id }),
  );

  const send = (status: 0 | 4) => async (post: Post) => {
    const saleBusinessItemVoList = current().sales;
    const checked = await apiRequest('/business/sale/back/check', { saleBusinessItemVoList });
    setStrange(checked.item ?? []);
    if (checked.code !== 0) return checked;
    return post('/business/sale/back/save', { ...current().header, status, saleBusinessItemVoList });
  };
  const leave = () => {
    saved();
    refresh('销售退货单记录');
    replaceRoute('销售退货单记录');
  };
  const lock = useLock();
  const save = useSubmit({ lock, send: send(0), on: { 0: leave } });
  const audit = useSubmit({ lock, send: send(4), on: { 0: leave } });

  const filter = goodsFilter(document);
  const goods: GoodsList<SaleLine> = {
    ...saleLines(tracked, 'sales'),
    picker: (slot) => <SalesGoodsPicker type={16} params={filter} {...slot} />,
    scan: { type: 2, params: filter },
    colorOf: ({ goodsId }) => (strange.includes(goodsId) ? '#fbb7b7' : undefined),
  };
  const money = (label: string, field: 'fund' | 'fees' | 'subCost') => (
    <MoneyField
      label={label}
      placeholder="0.00"
      value={header[field]}
      onChange={(typed) => noteHeader({ [field]: typed })}
    />
  );

  const banner = (
    <CustomerBar
      document={document}
      showBalance={false}
      caption="客户名称:"
      hint={document.customerId ? '查看客户' : '添加客户'}
      title="客户信息"
      label="选择客户："
      onCustomer={(customer) => note((old) => forCustomer(old, customer))}
      leadsTo="header"
      always
    >
      <SalesmanRow work={work} lookups={lists} label="业务员" />
      {saleCompany().saleDepartment ? (
        <DepartmentRow work={work} lookups={lists} label="营销部门" required />
      ) : null}
      <WarehouseRow work={work} lookups={lists} label="入库仓库" />
      <DateCell
        label="退货时间"
        value={header.reservedStr6}
        onPick={(reservedStr6) => noteHeader({ reservedStr6 })}
      />
      <PickerCell
        label="退货方式"
        options={optionsOf(styles)}
        value={document.saleStyle}
        onPick={(saleStyle) => note((old) => ({ ...old, saleStyle }))}
      />
      <PickerCell
        label="退货类型"
        options={kinds}
        value={header.reservedStr1 ?? '临期退货'}
        onPick={(reservedStr1) => noteHeader({ reservedStr1 })}
      />
      <Cell label="制单人：" value={header.createByName ?? realname} />
    </CustomerBar>
  );
  const below = (
    <>
      <Group divided>
        {money('资金上账：', 'fund')}
        {money('费用上账：', 'fees')}
        {money('折价：', 'subCost')}
        <Amount
          caption="应退金额："
          value={toFixed(numberOf(header.totalAmount) - numberOf(header.subCost))}
          decides
        />
        <AccountRows
          rows={accounts}
          accounts={lists.cashAccounts}
          account="退款账户"
          money="退款金额"
          placeholder="0.00"
          fullText="最多只能有5个账户"
          onChange={(rows) => note((old) => ({ ...old, accounts: rows }))}
        />
      </Group>
      <NoteField value={header.note} placeholder="输入备注" onChange={(text) => noteHeader({ note: text })} />
    </>
  );
  const footer = (
    <BottomBar
      above={<PageSums title="合计：" quantity={header.totalNumber} amount={toFixed(header.totalAmount)} />}
    >
      <IconButton icon={Plus} label="添加商品" color="accent" onPress={() => adding.pick()} />
      <Button title="保存" kind="quiet" busy={save.busy} onPress={save.submit} />
      <Button title="审核" busy={audit.busy} onPress={audit.submit} />
    </BottomBar>
  );
  return (
    <>
      <DocumentEntry
        saving={lock.busy}
        banner={banner}
        pages={[
          {
            name: 'return',
            onScan: adding.scan,
            body: <GoodsLines list={goods} adding={adding} empty="请添加退货商品" below={below} />,
            footer,
          },
        ]}
        leaving={leaving}
      />
      <AddGoodsSheets list={goods} adding={adding} />
    </>
  );
}
