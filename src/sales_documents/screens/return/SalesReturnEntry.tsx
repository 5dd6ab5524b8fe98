import Plus from 'lucide-react-native/icons/plus';
import { useHeader } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import { BottomBar, Button, IconButton } from '@/core/ui';
import {
  AddGoodsSheets,
  DocumentEntry,
  type GoodsCardProps,
  GoodsLines,
  type GoodsList,
  goodsFilter,
  linesIn,
  PageSums,
  recountSaleLine,
  SaleCard,
  type SaleLine,
  SalesGoodsPicker,
  saleCompany,
  useAddGoods,
  useUnsaved,
} from '@/documents';
import { SettledMoney } from '../SettledMoney';
import { ReturnHeader } from './ReturnHeader';
import { useSalesReturn } from './useSalesReturn';
import { useSaveReturn } from './useSaveReturn';

const captions = {
  discount: '折价：',
  due: '应退金额：',
  account: '退款账户',
  money: '退款金额',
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

  const adding = useAddGoods<SaleLine>((by) => {
    const scanning = by === 'scanner';
    if (!customerId) return scanning ? { notice: '请先选择客户' } : '请先选择客户！';
    if (!saleCompany().saleDepartment || header.departId) return undefined;
    return scanning ? '请选择营销部门！' : '请先选择营销部门！';
  });
  const { customerId: customer, saleDepartId } = goodsFilter(document);
  const params = { customerId: customer, saleDepartId };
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
    <>
      <DocumentEntry
        saving={busy}
        record={record}
        banner={<ReturnHeader {...opened} stored={id > 0 && !copied} />}
        pages={[
          {
            name: 'return',
            onScan: adding.scan,
            body: (
              <GoodsLines
                list={goods}
                adding={adding}
                empty="请添加退货商品"
                wrong={wrong}
                below={<SettledMoney work={work} accounts={lookups.lists.cashAccounts} captions={captions} />}
              />
            ),
            footer: (
              <BottomBar
                above={
                  <PageSums
                    title="合计："
                    quantity={header.totalNumber}
                    amount={toFixed(header.totalAmount)}
                  />
                }
              >
                <IconButton icon={Plus} label="添加商品" color="accent" onPress={() => adding.pick()} />
                <Button title="保存" kind="quiet" busy={save.busy} onPress={save.submit} />
                <Button title="审核" busy={audit.busy} onPress={audit.submit} />
              </BottomBar>
            ),
          },
        ]}
        leaving={leaving}
      />
      <AddGoodsSheets list={goods} adding={adding} />
    </>
  );
}
