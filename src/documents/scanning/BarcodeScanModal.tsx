import { useRef, useState } from 'react';
import { useLock } from '@/core/forms';
import { alertBox, Button, toast, useStay } from '@/core/ui';
import { useNewest } from '@/core/useNewest';
import type { GoodsLine } from '../rules/lines/goodsLine';
import type { ScanMode } from '../rules/scanning/mergeScanned';
import type { ScanPanelHandle } from '../scanPanels/scanPanelProps';
import { type Match, MatchSheet } from './MatchSheet';
import { type Held, MergeDialog } from './MergeDialog';
import { ScanPage } from './ScanPage';
import { type ScanFilter, type ScanKind, type ScanResults, type ScanType, scanKinds } from './scanKinds';

/**
 * `list` holds what the calling page already has of each scanned line, in basic units or as text with its unit; nothing
 * when it took them as they are. Refused, they stay in the panel: the caller has said why.
 */
export type ScanAnswer = (held?: { list: Held[] } | 'refused') => void;

interface ScanGoodsProps<Type extends ScanType> {
  noSearch?: false;
  type: Type;
  params?: ScanFilter;
  showPrice?: boolean;
  /** Nothing asks the caller to hide the scanner. Goods wait for the answer. */
  close: (result?: ScanResults[Type], mode?: ScanMode, answer?: ScanAnswer) => void;
}

interface ReadBarcodeProps {
  /** Only reads a barcode; nothing is looked up. */
  noSearch: true;
  close: (barcode?: string) => void;
}

/** Adds goods by their barcodes, one after the other; the whole content of a pop-up that its caller shows and hides. */
export function BarcodeScanModal<Type extends ScanType>(props: ScanGoodsProps<Type> | ReadBarcodeProps) {
  if (props.noSearch) {
    const { close } = props;
    return <ScanPage title="扫码" active onBarcode={close} onBack={() => close()} />;
  }
  const { type, params = {}, showPrice, close } = props;
  return <GoodsScan kind={scanKinds[type]} params={params} showPrice={showPrice} close={close} />;
}

type Step<Row> =
  | { at: 'scanning' | 'looking' }
  | { at: 'choosing'; barcode: string; matches: Row[] }
  | { at: 'panel'; rows: Row[] };

interface Props<Row, Result> {
  kind: ScanKind<Row, Result>;
  params: ScanFilter;
  showPrice?: boolean;
  close: (result?: Result, mode?: ScanMode, answer?: ScanAnswer) => void;
}

const doneMs = 500;

function GoodsScan<Row extends Match, Result extends object>(props: Props<Row, Result>) {
  const { kind, params, showPrice, close } = props;
  const [step, setStep] = useState<Step<Row>>({ at: 'scanning' });
  const [known, setKnown] = useState<{ result: Result; held: Held[] }>();
  const panel = useRef<ScanPanelHandle<Result>>(null);
  const handing = useLock();
  useStay(handing.busy);
  const begin = useNewest();
  const scanOn = () => setStep({ at: 'scanning' });
  const say = (text: string) => alertBox({ text, buttons: [{ text: '确定', onPress: scanOn }] });
  const take = (rows: Row[]) => setStep({ at: 'panel', rows: kind.prepare ? rows.map(kind.prepare) : rows });

  const lookUp = async (barcode: string) => {
    const isNewest = begin();
    setStep({ at: 'looking' });
    const loaded = toast.loading('加载中');
    const { code, msg, item: rows = [] } = await kind.find(barcode, params);
    loaded();
    if (!isNewest()) return;
    if (code !== 0) say(msg || `当前条码：${barcode} 查询商品信息出错！`);
    else if (kind.together || rows.length === 1) take(rows);
    else if (rows.length > 1) setStep({ at: 'choosing', barcode, matches: rows });
    else say(`条码：${barcode} 未查询到商品！`);
  };
  const done = (text: string) => {
    scanOn();
    toast.info(text, doneMs);
  };
  const handOver = async (result: Result, mode: ScanMode, taken: string) => {
    const held = await new Promise<Parameters<ScanAnswer>[0]>((answer) => close(result, mode, answer));
    if (held === 'refused') return;
    if (held?.list) setKnown({ result, held: held.list });
    else done(taken);
  };
  const add = () =>
    handing.run(async () => {
      const result = await panel.current?.getData();
      if (result) await handOver(result, 0, '添加成功！');
    });
  const merge = (mode?: 1 | 2) => {
    setKnown(undefined);
    if (!mode || !known) {
      scanOn();
      return;
    }
    void handing.run(() => handOver(known.result, mode, mode === 1 ? '累加成功！' : '替换成功！'));
  };

  const { Panel } = kind;
  return (
    <>
      <ScanPage
        title={`${kind.title}扫码`}
        active={step.at === 'scanning'}
        onBarcode={lookUp}
        onBack={handing.busy ? undefined : () => close()}
        buttons={
          <>
            <Button small flex={1} kind="quiet" title="取消" disabled={handing.busy} onPress={scanOn} />
            <Button small flex={1.7} title="添加" busy={handing.busy} onPress={add} />
          </>
        }
        panel={
          step.at === 'panel' ? (
            <Panel
              data={step.rows}
              childRef={panel}
              showPrice={showPrice}
              supplierId={params.supplierId ?? undefined}
            />
          ) : undefined
        }
      />
      {step.at === 'choosing' ? (
        <MatchSheet
          barcode={step.barcode}
          matches={step.matches}
          onPick={(row) => take([row])}
          onClose={scanOn}
        />
      ) : null}
      {known ? (
        <MergeDialog
          scanned={(Array.isArray(known.result) ? known.result : [known.result]) as Partial<GoodsLine>[]}
          held={known.held}
          onAnswer={merge}
        />
      ) : null}
    </>
  );
}
