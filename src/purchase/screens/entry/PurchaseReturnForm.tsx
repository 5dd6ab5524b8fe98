import type { ComponentProps } from 'react';
import { useOnDevice } from '@/core/api';
import {
  AuditBar,
  CategoryGoodsPicker,
  type GoodsList,
  ListEntry,
  linesIn,
  SettledMoney,
  type StockLine,
  shownLine,
  stockGoods,
} from '@/documents';
import { ReturnHeader } from './ReturnHeader';
import type { usePurchaseReturn } from './usePurchaseReturn';

const captions = { discount: '折价：', account: '选择账户', money: '收款额', note: '备注信息...' };

interface Props
  extends ReturnType<typeof usePurchaseReturn>,
    Pick<ComponentProps<typeof AuditBar>, 'saving'>,
    Pick<ComponentProps<typeof ListEntry<StockLine>>, 'wrong'> {
  colorOf?: (line: StockLine) => string | undefined;
}

/** The page on which goods go back to a supplier, with or without a network. */
export function PurchaseReturnForm(props: Props) {
  const { work, lists, record, maker, takeSupplier, saving, colorOf, wrong } = props;
  const onDevice = useOnDevice();
  const goods: GoodsList<StockLine> = {
    ...stockGoods,
    ...linesIn(work, 'returns'),
    mark: shownLine,
    picker: (slot) => <CategoryGoodsPicker type={15} {...slot} />,
    // The scanner finds its goods at the service.
    scan: onDevice ? undefined : { type: 5, params: {} },
    colorOf,
  };
  return (
    <ListEntry
      saving={saving.busy}
      record={record}
      banner={<ReturnHeader work={work} lists={lists} maker={maker} onSupplier={takeSupplier} />}
      list={goods}
      empty="请添加退货商品"
      wrong={wrong}
      below={() => <SettledMoney work={work} accounts={lists.cashAccounts} captions={captions} />}
      footer={(addGoods) => (
        <AuditBar title="合计:" header={work.document.header} onAdd={addGoods} saving={saving} />
      )}
    />
  );
}
