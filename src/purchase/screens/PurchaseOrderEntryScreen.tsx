import { cgjsfsTP } from '@/core/dictionaries';
import { useSubmit } from '@/core/forms';
import { refresh } from '@/core/login';
import { replaceRoute } from '@/core/nav';
import { numberOf, toFixed } from '@/core/numbers';
import { PhotoField } from '@/core/pickers';
import { Cell, Group, PickerCell } from '@/core/ui';
import {
  AccountRows,
  Amount,
  Balance,
  type CashAccount,
  changePurchaseSettlement,
  customerBalance,
  DocumentGoodsPicker,
  type GoodsPage,
  linesIn,
  MoneyField,
  moneyFigures,
  NoteField,
  optionsOf,
  PagedEntry,
  PartnerBar,
  type PurchaseDocument,
  SaveButton,
  type StockLine,
  SupplierPicker,
  settlementMode,
  stockGoods,
  type Work,
} from '@/documents';
import { useNewPurchase } from './useNewPurchase';

/** What tells the three lists apart: the words, the goods offered, and the marks that their lines get. */
const pages = {
  purchases: { word: '采购', button: '采', goods: 1, scan: 4, marks: { gift: 0 } },
  returns: { word: '退货', button: '退', goods: 15, scan: 5, marks: { gift: 2 } },
  gifts: {
    word: '赠品',
    button: '赠',
    goods: 1,
    scan: 6,
    marks: { gift: 1, giftFrom: 1, price: 0, priceValue: 0 },
  },
} as const;

function goodsPage(
  work: Work<PurchaseDocument>,
  name: keyof typeof pages,
  sums: { quantity?: number; amount?: number },
): GoodsPage<StockLine> {
  const { word, button, goods, scan, marks } = pages[name];
  const params = { supplierId: work.document.header.merchantId };
  return {
    ...stockGoods,
    ...linesIn(work, name),
    name,
    button,
    empty: `暂无${word}数据,请点击下方按钮添加数据`,
    sums: { title: `${word}小计`, ...sums },
    mark: (line) => ({ ...line, ...marks }),
    picker: (slot) => <DocumentGoodsPicker type={goods} params={params} {...slot} />,
    scan: { type: scan, params, showPrice: name !== 'gifts' },
  };
}

export default function PurchaseOrderEntryScreen() {
  const { work, lookups, maker } = useNewPurchase();
  const { lists } = lookups;
  const { document, current, change, noteHeader } = work;
  const { header, settlement, account, accounts } = document;
  const prepaid = settlement === settlementMode.prepaid;

  const { submit, busy } = useSubmit({
    checks: [() => !current().header.merchantId && '请选择供货商!'],
    send: (post) => {
      const { purchases, returns, gifts } = current();
      const itemVoList = [...purchases, ...returns, ...gifts];
      return post('/app/purchase/save', { ...current().header, status: 3, itemVoList });
    },
    on: {
      0: () => {
        refresh('采购订单列表');
        replaceRoute('采购订单列表');
      },
    },
  });

  const bought = goodsPage(work, 'purchases', {
    quantity: header.saleNumber,
    amount: toFixed(header.saleAmount),
  });
  const returned = goodsPage(work, 'returns', { quantity: header.returnNumber, amount: header.returnAmount });
  const given = goodsPage(work, 'gifts', { quantity: header.giftNumber });
  return (
    <PagedEntry
      saving={busy}
      banner={
        <PartnerBar
          caption="供货商："
          name={header.merchantName}
          hint={header.merchantId ? '' : '添加供货商'}
          balance={customerBalance(header, accounts, account)}
          title="供货商信息"
          label="供货商："
          picker={(done) => (
            <SupplierPicker
              close={(chosen) => {
                const [supplier] = chosen ?? [];
                if (supplier) noteHeader({ merchantId: supplier.id, merchantName: supplier.name });
                done(supplier && 'header');
              }}
            />
          )}
        >
          <PickerCell
            label="采购员："
            options={optionsOf(lists.workers)}
            value={header.companyWorkerId}
            onPick={(companyWorkerId) => noteHeader({ companyWorkerId })}
          />
          <PickerCell
            label="结算方式："
            options={optionsOf(cgjsfsTP)}
            value={settlement}
            onPick={(mode) => change((old) => changePurchaseSettlement(old, mode))}
          />
          <PickerCell
            label="入库仓库："
            options={optionsOf(lists.warehouses)}
            value={header.warehouseId}
            onPick={(warehouseId) => noteHeader({ warehouseId })}
          />
          <Cell label="制单人：" value={maker} />
        </PartnerBar>
      }
      lists={prepaid ? [bought, given] : [bought, returned, given]}
      closed={(page) =>
        page === 'gifts' && document.purchases.length === 0 ? '没有采购商品不能添加赠品！' : undefined
      }
      missing={(by) => (header.merchantId ? undefined : by === 'picker' ? '请选择供货商' : '请先选择供货商')}
      settlement={<Payable work={work} choices={lists.cashAccounts} />}
      save={<SaveButton title="保存" busy={busy} onPress={submit} />}
    />
  );
}

/** What is to be paid to the supplier, and how. */
function Payable({ work, choices }: { work: Work<PurchaseDocument>; choices: readonly CashAccount[] }) {
  const { header, settlement, account, accounts } = work.document;
  const { note, noteHeader } = work;
  const prepaid = settlement === settlementMode.prepaid;
  const { net, receivable, orderDebt, fundLeft } = moneyFigures(header, accounts, account);
  return (
    <>
      <Group divided>
        <Amount caption="本单欠款：" value={toFixed(orderDebt)} decides owed={orderDebt > 0} />
        <Amount caption="应付金额：" value={toFixed(receivable)} />
        {net > 0 && (prepaid || numberOf(account.leftMoney) > 0) ? (
          <Balance of="资金" usable={account.leftMoney} left={fundLeft} />
        ) : null}
        <MoneyField label="使用资金：" value={header.fund} onChange={(fund) => noteHeader({ fund })} />
        <MoneyField
          label="优惠金额："
          value={header.subCost}
          onChange={(subCost) => noteHeader({ subCost })}
        />
        <MoneyField
          label="采购花费："
          value={header.otherFees}
          onChange={(otherFees) => noteHeader({ otherFees })}
        />
        {prepaid ? null : (
          <AccountRows
            rows={accounts}
            accounts={choices}
            account="付款账户"
            money="付款额"
            placeholder="输入金额"
            fullText="最多只能有5个账户"
            onChange={(rows) => note((old) => ({ ...old, accounts: rows }))}
          />
        )}
      </Group>
      <Group>
        <PhotoField
          label="凭证:"
          files={header.reservedStr8 ? [{ url: header.reservedStr8 }] : []}
          toFile={({ url }) => ({ url })}
          onChange={([file]) => noteHeader({ reservedStr8: file?.url ?? null })}
        />
      </Group>
      <NoteField
        value={header.note}
        placeholder="备注信息..."
        onChange={(text) => noteHeader({ note: text })}
      />
    </>
  );
}
