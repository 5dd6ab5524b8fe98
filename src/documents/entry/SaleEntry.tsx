import type { FlashListRef } from '@shopify/flash-list';
import { useRef, useState } from 'react';
import { getGoodsKey } from '@/core/keys';
import { useLeave } from '@/core/nav';
import { LoadingView, Page, Refused, Sheet, toast } from '@/core/ui';
import { PromotionSheet } from '../parts/PromotionSheet';
import { CustomerPicker } from '../recordPickers/CustomerPicker';
import type { CustomerRecord } from '../recordPickers/records';
import {
  type CustomerPromotion,
  customerBalance,
  type GoodsLine,
  type HeaderChoice,
  linesFor,
  type PickedList,
  type SaleDocument,
  type SaleLookups,
  settlementMode,
} from '../rules';
import { CustomerBar } from './CustomerBar';
import { EntryButtons, type SaveButton } from './EntryButtons';
import { GoodsSheet } from './GoodsSheet';
import { HeaderSheet } from './HeaderSheet';
import { LineList } from './LineList';
import { SaleScan } from './SaleScan';
import { SettlementPage } from './SettlementPage';
import { SwipePages } from './SwipePages';
import type { SaleEntrySettings, SalePage } from './saleEntrySettings';
import { useGiftsFollowSales, useLineActions } from './useLineActions';
import type { SaleWork } from './useSaleWork';

interface Props {
  work: SaleWork;
  lookups: SaleLookups;
  settings: SaleEntrySettings;
  withDepartment: boolean;
  /** Name of the user who writes the document. */
  maker?: string;
  loading?: boolean;
  /** The stored document did not come. */
  refused?: { msg: string; retry: () => void };
  save: SaveButton;
  /** Whether leaving loses something. */
  unsaved: () => boolean;
  /** The user changed lines. */
  onEdited: () => void;
  /** Why no goods can be picked for a page, or nothing. */
  pickProblem: (list: PickedList) => string | undefined;
  /** Whether a save refuses this line: after one the lines open there. */
  lineFails: (line: GoodsLine) => boolean;
  /** Why the customer can't be changed, or nothing. */
  customerProblem: () => string | undefined;
  onCustomer: (customer: CustomerRecord) => void;
  onChoose: (field: HeaderChoice, value: number) => void;
}

const pageNames: Record<PickedList, string> = { sales: '销售', returns: '退货', gifts: '赠品' };

const leaving = {
  text: '当前数据未保存，是否强制退出！',
  go: '退出',
  stay: '继续开单',
  to: '应用',
} as const;

function linesOf(document: SaleDocument, page: PickedList): readonly GoodsLine[] {
  return page === 'gifts' ? [...document.promotionGifts, ...document.gifts] : document[page];
}

/** The screen on which a sales document is written: its lines page by page, then its money. */
export function SaleEntry(props: Props) {
  const { work, lookups, settings, withDepartment, onEdited } = props;
  const { document, change } = work;
  const [turnedTo, setPage] = useState<SalePage>('sales');
  const [picking, setPicking] = useState<PickedList>();
  const [choosingCustomer, setChoosingCustomer] = useState(false);
  const [headerOpen, setHeaderOpen] = useState(false);
  const [scanning, setScanning] = useState(false);
  const [addKey, setAddKey] = useState('');
  const [promotion, setPromotion] = useState<CustomerPromotion>();
  const [saveTried, setSaveTried] = useState(false);
  const list = useRef<FlashListRef<GoodsLine>>(null);

  // Prepaid documents take no returns.
  const prepaid = document.settlement === settlementMode.prepaid;
  const lists = settings.lists.filter((one) => one !== 'returns' || !prepaid);
  const pages: SalePage[] = [...lists, 'settlement'];
  const page = pages.includes(turnedTo) ? turnedTo : 'sales';

  const covered = picking !== undefined || choosingCustomer || headerOpen || scanning;
  useLeave({ hold: () => (covered ? 'silent' : props.unsaved() ? leaving : null) });
  useGiftsFollowSales(work, onEdited);

  const pick = (next: PickedList, after = '') => {
    const problem = props.pickProblem(next);
    if (!problem || settings.showsPageFirst(document, next)) setPage(next);
    if (problem) {
      toast.fail(problem, 1000);
      return;
    }
    setAddKey(after);
    setPicking(next);
  };
  const takePicked = (target: PickedList, picked: GoodsLine[]) => {
    const more = document[target].length > (target === 'gifts' ? 0 : 1) && !addKey;
    change((old) => ({ ...old, [target]: linesFor(target, picked) }), target !== 'gifts');
    setPicking(undefined);
    onEdited();
    if (more) requestAnimationFrame(() => list.current?.scrollToEnd({ animated: true }));
  };
  const actions = useLineActions({
    work,
    lastLineQuestion: settings.lastLineQuestion,
    onEdited,
    addAfter: (line) => page !== 'settlement' && pick(page, getGoodsKey(line)),
    openPromotion: ({ promotionId }) =>
      setPromotion(document.promotions.find(({ id }) => id === promotionId)),
  });

  const takeChosen = (chosen?: CustomerRecord[]) => {
    setChoosingCustomer(false);
    const customer = chosen?.[0];
    if (!customer) return;
    setHeaderOpen(false);
    props.onCustomer(customer);
  };
  const changeCustomer = () => {
    const problem = props.customerProblem();
    if (problem) toast.info(problem, 1000);
    else setChoosingCustomer(true);
  };
  const balance = customerBalance(document.header, document.accounts, document.account);
  const chosen = document.customerId !== 0;
  const save = () => {
    setSaveTried(true);
    props.save.onPress();
  };
  const lines = page === 'settlement' ? [] : linesOf(document, page);
  const swipe = (step: -1 | 1) => {
    setPage(pages[(pages.indexOf(page) + step + pages.length) % pages.length] ?? 'sales');
  };
  return (
    <Page
      scroll={false}
      banner={
        <CustomerBar
          caption={settings.customerCaption}
          name={document.header.merchantName}
          balance={balance}
          hint={settings.customerHints[chosen ? 1 : 0]}
          onPress={() => (chosen ? setHeaderOpen(true) : setChoosingCustomer(true))}
        />
      }
      footer={
        <EntryButtons
          page={page}
          summary={settings.summary(document, page)}
          lists={lists}
          onPick={pick}
          onTurn={setPage}
          save={{ ...props.save, onPress: save }}
        />
      }
    >
      <SwipePages onSwipe={swipe}>
        {page === 'settlement' ? (
          <SettlementPage work={work} cashAccounts={lookups.cashAccounts} words={settings.settlement} />
        ) : props.refused ? (
          <Refused text={props.refused.msg} onRetry={props.refused.retry} />
        ) : props.loading ? null : (
          <LineList
            key={page}
            listRef={list}
            lines={lines}
            startAt={() => (saveTried ? Math.max(0, lines.findLastIndex(props.lineFails)) : 0)}
            actions={actions}
            empty={
              chosen ? `暂无${pageNames[page]}${settings.emptyWord},请点击下方按钮添加数据` : '请先选择客户！'
            }
          />
        )}
      </SwipePages>
      <LoadingView loading={props.loading === true} />
      <HeaderSheet
        visible={headerOpen}
        rows={settings.headerRows}
        document={document}
        lookups={lookups}
        balance={balance}
        maker={props.maker}
        withDepartment={withDepartment}
        onChoose={props.onChoose}
        onText={work.noteHeader}
        onCustomer={changeCustomer}
        onClose={() => setHeaderOpen(false)}
      />
      <Sheet visible={choosingCustomer} height={1} onClose={() => setChoosingCustomer(false)}>
        <CustomerPicker confirm={false} close={takeChosen} />
      </Sheet>
      <GoodsSheet
        list={picking}
        document={document}
        addKey={addKey}
        withDepartment={withDepartment}
        onPicked={takePicked}
        onClose={() => setPicking(undefined)}
      />
      <SaleScan
        work={work}
        page={page}
        withDepartment={withDepartment}
        settings={settings.scan}
        open={scanning}
        onOpen={setScanning}
        onEdited={onEdited}
      />
      <PromotionSheet promotion={promotion} onClose={() => setPromotion(undefined)} />
    </Page>
  );
}
