import Plus from 'lucide-react-native/icons/plus';
import { useRef, useState } from 'react';
import { apiRequest } from '@/core/api';
import { notSent, type Post, useLock, useRecord, useSubmit } from '@/core/forms';
import { refresh, useLogin } from '@/core/login';
import { replaceRoute, useHeader, useRouteParams, useShown } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import { BottomBar, confirm, Group, IconButton, toast } from '@/core/ui';
import {
  AccountRows,
  CategoryGoodsPicker,
  type GoodsList,
  ListEntry,
  lineContext,
  linesIn,
  MoneyField,
  NoteField,
  PageSums,
  SaveButton,
  type StockLine,
  shownLine,
  stockGoods,
  type UnboughtGoods,
  unboughtGround,
  useWork,
} from '@/documents';
import {
  emptyReturn,
  returnBody,
  returnedLines,
  returnProblem,
  returnTotals,
  withReturnDefaults,
  wrongInReturn,
} from '../rules/purchaseReturn';
import { fromStoredReturn } from '../rules/storedPurchase';
import { ReturnHeader } from './entry/ReturnHeader';
import { useHeaderLists, useOwnHands } from './entry/useHeaderLists';
import { useOpened } from './entry/useOpened';

async function load(id: number) {
  const { item, ...reply } = await apiRequest('/purchase/return/goods/detail', id);
  if (reply.code !== 0 || !item) return { ...reply, code: reply.code || 1 };
  return { ...reply, item: withReturnDefaults(fromStoredReturn(item)) };
}

const question = {
  title: '是否确定退货',
  text: '以下产品未找到采购记录，未找到采购记录的产品已经用背景色标注，是否继续保存',
  ok: '确定',
};

/** Opened again for another return, the route keeps its screen. */
export default function PurchaseReturnEntryScreen() {
  const { id = 0 } = useRouteParams<'修改采购退货单'>();
  return <PurchaseReturnEntry key={id} id={id} />;
}

function PurchaseReturnEntry({ id }: { id: number }) {
  const isNew = !(id > 0);
  useHeader({ title: isNew ? '新增采购退货单' : '修改采购退货单' });
  const { workerId, realname } = useLogin(({ login }) => login);
  const record = useRecord(() => load(id), id, !isNew);
  const work = useWork(emptyReturn, returnTotals);
  useOpened(record, work);
  const { document, current, note, noteHeader } = work;
  const { header, accounts } = document;
  const { lists } = useHeaderLists(work, isNew);
  useOwnHands(work, isNew);
  const [unbought, setUnbought] = useState<UnboughtGoods>({});
  const [refused, setRefused] = useState(false);
  const shown = useShown();

  const newest = useRef(0);
  /** The former supplier stays until the service has told who the new one is. */
  const takeSupplier = async ({ id: merchantId, name }: { id: number; name?: string }) => {
    const ticket = ++newest.current;
    const { code, msg, item } = await apiRequest('/common/supplier/get/one', { id: merchantId });
    if (ticket !== newest.current) return;
    if (code !== 0) {
      if (msg) toast.fail(msg);
      return;
    }
    const { contactor = '', phone = '', address = '', workerId: buyer } = item?.supplier ?? {};
    noteHeader({
      merchantId,
      merchantName: name,
      merchantWorker: contactor,
      merchantPhone: phone,
      merchantAddress: address,
      companyWorkerId: current().header.companyWorkerId || workerId || buyer,
    });
  };

  /** Whether the goods were bought from this supplier, or the user returns them all the same. */
  const preCheck = async () => {
    const { merchantId } = current().header;
    const businessItemList = returnedLines(current().returns);
    const path = '/purchase/return/goods/save/pre/check';
    const { code, msg, item } = await apiRequest(path, { merchantId, businessItemList });
    if (code !== 0 && code !== 4) return { code, msg };
    setUnbought(code === 4 ? (item ?? {}) : {});
    return code === 0 || (await confirm(question)) ? undefined : { code: notSent };
  };

  const lock = useLock();
  const save = (status: 3 | 4) => ({
    lock,
    record: isNew ? undefined : record,
    send: async (post: Post) => {
      const stopped = await preCheck();
      if (stopped) return { ...stopped, item: null };
      const problem = returnProblem(current(), lineContext());
      if (problem) {
        setRefused(true);
        return { code: 1, msg: problem, item: null };
      }
      const path = status === 4 ? '/purchase/return/goods/check' : '/purchase/return/goods/save';
      return post(path, returnBody(current(), { id: isNew ? null : id, status }, lists));
    },
    on: {
      0: () => {
        refresh('采购退货单列表');
        if (shown()) replaceRoute('采购退货单列表');
      },
    },
  });
  const saved = useSubmit(save(3));
  const audited = useSubmit(save(4));

  const goods: GoodsList<StockLine> = {
    ...stockGoods,
    ...linesIn(work, 'returns'),
    mark: shownLine,
    picker: (slot) => <CategoryGoodsPicker type={15} {...slot} />,
    scan: { type: 5, params: {} },
    colorOf: ({ goodsId }) => unboughtGround(unbought, goodsId),
  };
  const money = (label: string, field: 'fund' | 'fees' | 'subCost') => (
    <MoneyField
      label={label}
      placeholder="0.00"
      value={header[field]}
      onChange={(typed) => noteHeader({ [field]: typed })}
    />
  );
  const below = () => (
    <>
      <Group divided>
        {money('资金上账：', 'fund')}
        {money('费用上账：', 'fees')}
        {money('折价：', 'subCost')}
        <AccountRows
          rows={accounts}
          accounts={lists.cashAccounts}
          account="选择账户"
          money="收款额"
          placeholder="0.00"
          fullText="最多只能有5个账户"
          onChange={(rows) => note((old) => ({ ...old, accounts: rows }))}
        />
      </Group>
      <NoteField
        value={header.note}
        placeholder="备注信息..."
        onChange={(text) => noteHeader({ note: text })}
      />
    </>
  );
  const footer = (addGoods: () => void) => (
    <BottomBar
      above={<PageSums title="合计:" quantity={header.totalNumber} amount={toFixed(header.totalAmount)} />}
    >
      <IconButton icon={Plus} label="添加商品" color="accent" onPress={addGoods} />
      <SaveButton title="保存" kind="quiet" busy={saved.busy} onPress={saved.submit} />
      <SaveButton title="审核" busy={audited.busy} onPress={audited.submit} />
    </BottomBar>
  );
  return (
    <ListEntry
      saving={lock.busy}
      record={isNew ? undefined : record}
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
      wrong={refused ? wrongInReturn(document, lineContext()) : undefined}
      below={below}
      footer={footer}
    />
  );
}
