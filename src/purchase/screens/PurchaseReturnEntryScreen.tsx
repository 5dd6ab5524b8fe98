import { apiRequest } from '@/core/api';
import { useRecord } from '@/core/forms';
import { useLogin } from '@/core/login';
import { useHeader, useRouteParams } from '@/core/nav';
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
  unboughtGround,
  useWork,
} from '@/documents';
import { emptyReturn, returnTotals, withReturnDefaults } from '../rules/purchaseReturn';
import { fromStoredReturn } from '../rules/storedPurchase';
import { openedFrom } from './entry/openedFrom';
import { ReturnHeader } from './entry/ReturnHeader';
import { useHeaderLists, useOwnHands } from './entry/useHeaderLists';
import { useOpened } from './entry/useOpened';
import { useReturnSupplier } from './entry/useReturnSupplier';
import { useSaveReturn } from './entry/useSaveReturn';

const captions = { discount: '折价：', account: '选择账户', money: '收款额', note: '备注信息...' };

const load = (id: number) =>
  openedFrom(apiRequest('/purchase/return/goods/detail', id), (stored) =>
    withReturnDefaults(fromStoredReturn(stored)),
  );

/** Opened again for another return, the route keeps its screen. */
export default function PurchaseReturnEntryScreen() {
  const { id = 0 } = useRouteParams<'修改采购退货单'>();
  return <PurchaseReturnEntry key={id} id={id} />;
}

function PurchaseReturnEntry({ id }: { id: number }) {
  const isNew = !(id > 0);
  useHeader({ title: isNew ? '新增采购退货单' : '修改采购退货单' });
  const realname = useLogin(({ login }) => login.realname);
  const loaded = useRecord(() => load(id), id, !isNew);
  const record = isNew ? undefined : loaded;
  const work = useWork(emptyReturn, returnTotals);
  useOpened(loaded, work);
  const { lists } = useHeaderLists(work, isNew);
  useOwnHands(work, isNew);
  const takeSupplier = useReturnSupplier(work);
  const { save, audit, busy, unbought, wrong } = useSaveReturn({
    work,
    lists,
    record,
    id: isNew ? null : id,
  });
  const { header } = work.document;

  const goods: GoodsList<StockLine> = {
    ...stockGoods,
    ...linesIn(work, 'returns'),
    mark: shownLine,
    picker: (slot) => <CategoryGoodsPicker type={15} {...slot} />,
    scan: { type: 5, params: {} },
    colorOf: ({ goodsId }) => unboughtGround(unbought, goodsId),
  };
  return (
    <ListEntry
      saving={busy}
      record={record}
      banner={
        <ReturnHeader
          work={work}
          lists={lists}
          maker={isNew ? realname : header.createByName}
          onSupplier={takeSupplier}
        />
      }
      list={goods}
      empty="请添加退货商品"
      wrong={wrong}
      below={() => <SettledMoney work={work} accounts={lists.cashAccounts} captions={captions} />}
      footer={(addGoods) => (
        <AuditBar title="合计:" header={header} onAdd={addGoods} save={save} audit={audit} />
      )}
    />
  );
}
