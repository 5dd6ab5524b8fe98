import { useEffect } from 'react';
import { cgStorageName } from '@/core/constants';
import { useDraft, useSubmit } from '@/core/forms';
import { refresh } from '@/core/login';
import { replaceRoute, useShown } from '@/core/nav';
import { Cell, confirm } from '@/core/ui';
import {
  type AccountRow,
  emptyPurchase,
  type GoodsPage,
  PagedEntry,
  purchaseTotals,
  SaveButton,
  type StockLine,
  settlementMode,
} from '@/documents';
import { fromDraft, orderDraft, type PurchaseDraft } from '../rules/drafts';
import { newOrderBody, newOrderRules } from '../rules/newOrder';
import { BalanceRow, BuyerRow, HandlerRow, SettlementRow, WarehouseRow } from './entry/HeaderRows';
import { PurchaseSettlement, type SettlementLook } from './entry/PurchaseSettlement';
import { boughtGoods, givenGoods, newWords, offered, returnedGoods } from './entry/purchaseGoods';
import { balanceOf, SupplierBar } from './entry/SupplierBar';
import { useOwnHands } from './entry/useHeaderLists';
import { usePurchase } from './entry/usePurchase';

const look: SettlementLook = {
  debt: 'first',
  hidesFunds: true,
  fundHint: '0.00',
  account: '付款账户',
  accountHint: '输入金额',
  paysBack: true,
  voucher: '凭证:',
};

const offer = { text: '当期有一个正在进行的订单，是否继续？', ok: '继续订单', cancel: '新增订单' };

export default function PurchaseOrderEntryScreen() {
  const { work, lists, user, check, wrong } = usePurchase({
    rules: newOrderRules,
    start: emptyPurchase,
    total: purchaseTotals,
    opened: true,
    terms: 'always',
    returnsNeedCredit: true,
  });
  const { document, current, change, note } = work;
  const { header, purchases, gifts } = document;
  const shown = useShown();

  useOwnHands(work, true);
  const [firstAccount] = lists.cashAccounts;
  useEffect(() => {
    const fill = (row: AccountRow) => (row.accountId ? row : { ...row, accountId: firstAccount?.id });
    note((old) => ({ ...old, accounts: [...old.accounts.slice(0, 1).map(fill), ...old.accounts.slice(1)] }));
  }, [firstAccount, note]);

  const draft = useDraft<PurchaseDraft>({
    key: cgStorageName,
    offered: ({ P1 = [], P2 = [], P3 = [] }) => (P1.length + P2.length + P3.length > 0 ? offer : undefined),
    read: (kept) => change((old) => fromDraft(kept, old)),
    write: () => orderDraft(current()),
  });

  const { submit, busy } = useSubmit({
    checks: [check],
    draft,
    send: (post) => post('/app/purchase/save', newOrderBody(current(), lists)),
    on: {
      0: () => {
        refresh('采购订单列表');
        if (shown()) replaceRoute('采购订单列表');
      },
    },
  });

  const bought = boughtGoods(work, newWords, offered(work, 1));
  const pages: [GoodsPage<StockLine>, ...GoodsPage<StockLine>[]] = [
    {
      ...bought,
      remove: async (line) => {
        const text = '销售产品即将清空，添加的赠品也将清空！是否继续操作!';
        const last = purchases.length <= 1 && gifts.length > 0;
        if (last && !(await confirm({ text, danger: true }))) return;
        if (last) change((old) => ({ ...old, gifts: [] }));
        bought.remove(line);
      },
    },
    ...(header.settlement === settlementMode.prepaid ? [] : [returnedGoods(work, newWords)]),
    givenGoods(work, newWords),
  ];

  return (
    <PagedEntry
      saving={busy}
      banner={
        <SupplierBar
          caption="供货商："
          label="供货商："
          name={header.merchantName}
          hint={header.merchantId ? '' : '添加供货商'}
          balance={balanceOf(document)}
          onSupplier={work.chooseSupplier}
        >
          <BuyerRow work={work} lists={lists} label="采购员：" />
          <SettlementRow work={work} />
          <HandlerRow work={work} lists={lists} label="入库人：" />
          <WarehouseRow work={work} lists={lists} label="入库仓库：" />
          <Cell label="制单人：" value={user.realname} />
          <BalanceRow document={document} />
        </SupplierBar>
      }
      lists={pages}
      closed={(page) =>
        page === 'gifts' && purchases.length === 0 ? '没有采购商品不能添加赠品！' : undefined
      }
      missing={(by) => (header.merchantId ? undefined : by === 'picker' ? '请选择供货商' : '请先选择供货商')}
      settlement={<PurchaseSettlement work={work} accounts={lists.cashAccounts} look={look} />}
      save={<SaveButton title="保存" busy={busy} onPress={submit} />}
      wrong={wrong}
    />
  );
}
