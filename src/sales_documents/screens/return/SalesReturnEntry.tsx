import { useHeader } from '@/core/nav';
import {
  AuditBar,
  type GoodsCardProps,
  type GoodsList,
  goodsFilter,
  ListEntry,
  linesIn,
  type MissingFor,
  recountSaleLine,
  SaleCard,
  type SaleLine,
  SalesGoodsPicker,
  SettledMoney,
  saleCompany,
  useUnsaved,
} from '@/documents';
import { ReturnHeader } from './ReturnHeader';
import { useSalesReturn } from './useSalesReturn';
import { useSaveReturn } from './useSaveReturn';

const captions = {
  discount: '折价：',
  due: '应退金额：',
  account: '退款账户',
  money: '退款金额',
  note: '输入备注',
};

/** Goods that come back need not have a date that is in stock. */
const ReturnCard = (props: GoodsCardProps<SaleLine>) => <SaleCard {...props} hasDateSel={false} />;

interface Props {
  /** 0 for a new return. */
  id: number;
  /** The new return starts as a copy of the stored one. */
  copied: boolean;
}

export function SalesReturnEntry({ id, copied }: Props) {
  useHeader({ title: copied ? '复制销售退货单' : id > 0 ? '修改销售退货单' : '新增销售退货单' });
  const opened = useSalesReturn(id, copied);
  const { work, lookups, record } = opened;
  const { document } = work;
  const { header, customerId } = document;
  const { tracked, saved, leaving } = useUnsaved(work);
  const { save, audit, busy, colorOf, wrong } = useSaveReturn({
    ...opened,
    id: copied ? null : id || null,
    saved,
  });

  const missing: MissingFor = (by) => {
    const scanning = by === 'scanner';
    if (!customerId) return scanning ? { notice: '请先选择客户' } : '请先选择客户！';
    if (!saleCompany().saleDepartment || header.departId) return undefined;
    return scanning ? '请选择营销部门！' : '请先选择营销部门！';
  };
  const params = { customerId, saleDepartId: goodsFilter(document).saleDepartId };
  const goods: GoodsList<SaleLine> = {
    ...linesIn(tracked, 'sales'),
    Card: ReturnCard,
    mark: (line) => line,
    recount: recountSaleLine,
    picker: (slot) => <SalesGoodsPicker type={16} params={params} {...slot} />,
    scan: { type: 2, params, showPrice: true },
    colorOf,
  };
  return (
    <ListEntry
      saving={busy}
      record={record}
      banner={<ReturnHeader {...opened} stored={id > 0 && !copied} />}
      list={goods}
      missing={missing}
      empty="请添加退货商品"
      wrong={wrong}
      below={() => <SettledMoney work={work} accounts={lookups.lists.cashAccounts} captions={captions} />}
      footer={(addGoods) => (
        <AuditBar title="合计：" header={header} onAdd={addGoods} save={save} audit={audit} />
      )}
      leaving={leaving}
    />
  );
}
