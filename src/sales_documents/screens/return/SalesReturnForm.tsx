import type { ComponentProps } from 'react';
import { useOnDevice } from '@/core/api';
import {
  AuditBar,
  type GoodsCardProps,
  type GoodsList,
  goodsFilter,
  ListEntry,
  linesIn,
  type MissingFor,
  noDepartment,
  recountSaleLine,
  SaleCard,
  type SaleLine,
  SalesGoodsPicker,
  SettledMoney,
  saleCompany,
} from '@/documents';
import { ReturnHeader } from './ReturnHeader';
import type { OpenedReturn } from './useSalesReturn';

const captions = {
  discount: '折价：',
  due: '应退金额：',
  account: '退款账户',
  money: '退款金额',
  note: '输入备注',
};

/** Goods that come back need not have a date that is in stock. */
const ReturnCard = (props: GoodsCardProps<SaleLine>) => <SaleCard {...props} hasDateSel={false} />;

interface Props
  extends Pick<OpenedReturn, 'work' | 'lookups' | 'record' | 'chooseCustomer'>,
    Pick<ComponentProps<typeof AuditBar>, 'saving' | 'audited'>,
    Pick<ComponentProps<typeof ListEntry<SaleLine>>, 'wrong' | 'leaving'> {
  /** A stored return is changed: it has a maker of its own. */
  stored: boolean;
  colorOf?: (line: SaleLine) => string | undefined;
}

/** The page on which goods are taken back from a customer, with or without a network. */
export function SalesReturnForm(props: Props) {
  const { work, lookups, record, chooseCustomer, stored, saving, audited, colorOf, wrong, leaving } = props;
  const { document } = work;
  const { header, customerId } = document;
  const onDevice = useOnDevice();

  const missing: MissingFor = (by) => {
    const scanning = by === 'scanner';
    if (!customerId) return scanning ? { notice: '请先选择客户' } : '请先选择客户！';
    // On the device, the department is that of the salesman.
    if (onDevice || !saleCompany().saleDepartment || header.departId) return undefined;
    return noDepartment(document, lookups.lists, scanning ? '请选择营销部门！' : '请先选择营销部门！');
  };
  const params = { customerId, saleDepartId: onDevice ? undefined : goodsFilter(document).saleDepartId };
  const goods: GoodsList<SaleLine> = {
    ...linesIn(work, 'sales'),
    Card: ReturnCard,
    mark: (line) => line,
    recount: recountSaleLine,
    picker: (slot) => <SalesGoodsPicker type={16} params={params} {...slot} />,
    // The scanner finds its goods at the service.
    scan: onDevice ? undefined : { type: 2, params, showPrice: true },
    colorOf,
  };
  return (
    <ListEntry
      saving={saving.busy}
      record={record}
      banner={<ReturnHeader work={work} lookups={lookups} chooseCustomer={chooseCustomer} stored={stored} />}
      list={goods}
      missing={missing}
      empty="请添加退货商品"
      wrong={wrong}
      below={() => <SettledMoney work={work} accounts={lookups.lists.cashAccounts} captions={captions} />}
      footer={(addGoods) => (
        <AuditBar title="合计：" header={header} onAdd={addGoods} saving={saving} audited={audited} />
      )}
      leaving={leaving}
    />
  );
}
