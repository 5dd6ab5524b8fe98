/*
 * Runs the picking of one sale document: its goods are loaded, `openedPicking` makes the work
 * state from them, and the goods in hand are posted when a step is taken. `go` checks them and
 * asks the user before it hands the step to `picked`; an answer with code 0 then moves `work` on,
 * or leaves the screen for the steps in `ends`. A scanned picking goes through `scanned` instead,
 * without check or question. `change` and `choose` touch only the local state, so what they do
 * isn't stored until a step is sent.
 */
import { apiRequest } from '@/core/api';
import { notSent, useRecord, useSubmit } from '@/core/forms';
import { replaceRoute } from '@/core/nav';
import { refresh } from '@/core/refresh';
import { confirm, scrollableAlert, toast } from '@/core/ui';
import { useMadeFrom } from '@/core/useMadeFrom';
import { checkPicking, type PickedEntry, type Picking, pickedAgainstOrder, pickingKinds } from '@/documents';
import { type GoodsInHand, pickedBody } from '../../rules/picking/pickingGoods';
import {
  changedPicking,
  openedPicking,
  type PickingStep,
  scannedIn,
  steppedOn,
} from '../../rules/picking/pickingWork';

const checkOut = '/inventory/outbound/sale/ex/goods/check/out';
const refuse = (msg: string) => toast.info(`出错了:${msg}`, 2000);

/** The steps that end the picking, and what is said then. */
const ends = { finish: '拣货完成!', pause: '暂存成功!' };

/**
 * An answer without goods gets an empty list, so the code that reads the goods needn't handle a
 * missing one.
 */
async function load(businessId: number) {
  const { item = [], ...answer } = await apiRequest('/inventory/outbound/sale/ex/goods/list', { businessId });
  return { ...answer, item };
}

/** Picks the goods of a document one after the other. Each is stored when it is left by a button. */
export function usePicking(businessId: number) {
  const record = useRecord(() => load(businessId), businessId);
  const [work, setWork] = useMadeFrom(record.value, openedPicking);
  const { list, goods } = work;

  const picked = useSubmit({
    send: async (post, { goods: sent, step }: { goods: GoodsInHand; step: PickingStep }) => {
      const body = pickedBody(sent, 'screen');
      if (step !== 'finish') return post(checkOut, body);
      // What the office has changed meanwhile would leave, and be charged, as it was ordered before.
      const now = await load(businessId);
      // When the reload is refused, its answer becomes that of the submit and nothing is posted.
      if (now.code !== 0) return now;
      const changed = changedPicking(work, now.item);
      // The goods may be checked out again and again, but the document leaves the warehouse only once.
      if (!changed) return post(`${checkOut}/save`, body, true);
      // `work` is replaced only after the goods in hand are stored, where they have to be; if that
      // is refused, the user keeps what was picked.
      if (changed.stands) {
        const stored = await post(checkOut, body);
        if (stored.code !== 0) return stored;
        refresh('待出库列表');
      }
      setWork(changed.work);
      scrollableAlert('订单已修改，请核对后再完成！', changed.changes.join('\n'));
      return { code: notSent };
    },
    refuse,
    on: {
      0: (_, { goods: sent, step }) => {
        refresh('待出库列表');
        if (step === 'finish' || step === 'pause') return toast.info(ends[step], 1000);
        // `end` is a text to say once, so it is split off and doesn't get into the state.
        const { end, ...next } = steppedOn(work, sent, step);
        if (end) toast.info(end, 1000);
        setWork(next);
      },
    },
    next: (_, { step }) => {
      if (step in ends) replaceRoute('出库');
    },
  });
  const scanned = useSubmit({
    send: (post, found: Picking) => post(checkOut, pickedBody(found, 'scanner')),
    refuse,
    on: { 0: (_, found) => setWork(scannedIn(work, found)) },
  });

  const go = async (step: PickingStep) => {
    if (!goods) return;
    // Finishing is confirmed twice: here before the goods are checked, and below with the ordered
    // and picked counts.
    if (step === 'finish' && !(await confirm({ title: '提示', text: '确定完成出库么?' }))) return;
    const fault = checkPicking(goods, pickingKinds.document);
    if (fault) return toast.fail(fault, 1000);
    const { ordered, picked: count } = pickedAgainstOrder(goods);
    const text = `订单数量:${ordered};拣货数量:${count};请确认`;
    if (await confirm({ title: '提示', text })) await picked.submit({ goods, step });
  };

  return {
    record,
    list,
    goods,
    busy: picked.busy,
    go,
    change: (items: PickedEntry[]) => goods && setWork({ list, goods: { ...goods, items } }),
    choose: (chosen: GoodsInHand) => setWork({ list, goods: chosen }),
    sendScanned: scanned.submit,
  };
}
