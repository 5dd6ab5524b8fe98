/*
 * Builds the form in which an adjustment is created or changed. One work object holds the
 * document, and the goods list, customer bar, rows and money part all read and write through it,
 * with the totals rule handed in beside the empty document. A stored adjustment is loaded into
 * that same work, and the save hook takes work, lookups and record together, so it judges and
 * sends what the form shows.
 */
import { useMemo } from 'react';
import { apiRequest } from '@/core/api';
import { useLookups } from '@/core/forms';
import { getGoodsKey } from '@/core/keys';
import { useHeader } from '@/core/nav';
import { Cell, Group } from '@/core/ui';
import {
  AdjustmentCard,
  AuditBar,
  CustomerBar,
  DepartmentRow,
  emptySale,
  fromPickedLine,
  type GoodsList,
  goodsFilter,
  isBooked,
  ListEntry,
  linesIn,
  lookup,
  type MissingFor,
  recountSaleLine,
  type SaleLine,
  SalesGoodsPicker,
  SalesmanRow,
  SettledMoney,
  saleCompany,
  toPickedLine,
  useStored,
  useWork,
  useWriter,
  withCustomerOnly,
} from '@/documents';
import { adjustmentTotals, openedAdjustment } from '../../rules/adjustment/salesAdjustment';
import { useSaveAdjustment } from './useSaveAdjustment';

const captions = {
  discount: '优惠金额：',
  due: '应收金额：',
  account: '收款账户',
  money: '收款金额',
  note: '输入备注',
};
const load = (id: number) => apiRequest('/business/sale/adjust/detail', { businessId: id });
/**
 * The header of the empty sale is replaced by an empty one, so no header value it brings enters a
 * new adjustment. The totals run afterwards and fill in what they derive.
 */
const emptyAdjustment = () => adjustmentTotals({ ...emptySale(), header: {} });

/** `id`: 0 for a new adjustment. */
export function SalesAdjustmentEntry({ id }: { id: number }) {
  useHeader({ title: id > 0 ? '修改销售调整单' : '新增销售调整单' });
  const { realname } = useWriter();
  const work = useWork(emptyAdjustment, adjustmentTotals);
  const { document, change, note } = work;
  const { header, customerId, sales } = document;
  const lookups = useLookups(lookup);
  const { lists } = lookups;

  // The id is spread last, so the one the form was opened with wins over any id in the stored
  // data.
  const record = useStored(id, load, (stored) => change(() => openedAdjustment({ ...stored, id })));
  const { saving, wrong } = useSaveAdjustment({ work, lookups, record });

  const { saleDepartment } = saleCompany();
  // The customer is asked for before the department, and undefined means that goods may be added.
  // The scanner gets its message wrapped as a notice, but for the missing customer alone; the
  // department message is plain text for both.
  const missing: MissingFor = (by) => {
    if (!customerId) return by === 'scanner' ? { notice: '请先选择客户' } : '请先选择客户！';
    return saleDepartment && !header.departId ? '请选择营销部门！' : undefined;
  };
  const params = { customerId, saleDepartId: goodsFilter(document).saleDepartId };
  // Memoized so that the picker gets the same array until the sales lines themselves change.
  const picked = useMemo(() => sales.map(toPickedLine), [sales]);
  const goods: GoodsList<SaleLine> = {
    ...linesIn(work, 'sales'),
    Card: AdjustmentCard,
    mark: fromPickedLine,
    recount: recountSaleLine,
    picker: (slot) => <SalesGoodsPicker type={222} params={params} {...slot} preProdata={picked} />,
    scan: { type: 10, params, keyOf: getGoodsKey },
  };

  const salesman = <SalesmanRow work={work} lookups={lists} label="业务员" required={saleDepartment} />;
  const maker = <Cell label="制单人：" value={id > 0 ? header.createByName : realname} />;
  // Returns a check instead of a result, so the bar asks when it needs the answer: the given words
  // for a booked document, otherwise undefined.
  const booked = (words: string) => () => (isBooked(document) ? words : undefined);
  const banner = (
    <CustomerBar
      document={document}
      showBalance={false}
      caption="客户名称:"
      hint={customerId ? '修改客户' : '添加客户'}
      title="客户信息"
      label="选择客户："
      direct={booked('当前单据已交帐,不能修改客户!')}
      held={booked('单据已收帐，不能修改客户')}
      onCustomer={(customer) => note((old) => withCustomerOnly(old, customer))}
      leadsTo="page"
    >
      {salesman}
      {maker}
    </CustomerBar>
  );
  const above = (
    <Group divided>
      {salesman}
      {saleDepartment ? <DepartmentRow work={work} lookups={lists} label="营销部门" required /> : null}
      {maker}
    </Group>
  );
  return (
    <ListEntry
      saving={saving.busy}
      record={record}
      banner={banner}
      list={goods}
      missing={missing}
      empty="请添加调整商品"
      wrong={wrong}
      above={() => above}
      below={() => <SettledMoney work={work} accounts={lists.cashAccounts} captions={captions} />}
      footer={(addGoods) => <AuditBar title="合计：" header={header} onAdd={addGoods} saving={saving} />}
    />
  );
}
