import ScanBarcode from 'lucide-react-native/icons/scan-barcode';
import { type ReactNode, useMemo, useState } from 'react';
import { useOnDevice } from '@/core/api';
import { useCompanySettings, useNewSettings } from '@/core/company';
import type { RecordState } from '@/core/forms';
import { type LeaveQuestion, useHeader, useLeave } from '@/core/nav';
import { IconButton, LoadingView, Page, Refused } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import { SettingsAwaited } from './SettingsAwaited';
import { SwipePages } from './SwipePages';

/** One page of an entry screen. */
export interface EntryPage {
  name: string;
  /** Scrolls itself. */
  body: ReactNode;
  /** Stays at the lower end: sums and buttons. */
  footer: ReactNode;
  /** Scans goods onto this page; without it the title bar has no such button. */
  onScan?: () => void;
}

interface Props {
  /** Stays above all pages: whom the document is for. */
  banner?: ReactNode;
  pages: readonly [EntryPage, ...EntryPage[]];
  /** The name of the page shown; the first one where it is not there. */
  page?: string;
  onTurn?: (name: string) => void;
  /** The stored document that is changed here; until it has come, nothing can be chosen that it would replace. */
  record?: Pick<RecordState<unknown>, 'state' | 'msg' | 'retry'>;
  /** True while the document is being saved: it can't be changed then. */
  saving: boolean;
  /** What to ask before the screen is left; nothing where no work is lost. */
  leaving?: () => LeaveQuestion | null;
  /** Where a step back leads; to the screen before unless given. */
  back?: Parameters<typeof useLeave>[0]['to'];
}

function useScanButton(onScan: (() => void) | undefined): void {
  const latest = useLatest(onScan);
  const shown = onScan !== undefined;
  const right = useMemo(
    () =>
      shown ? <IconButton icon={ScanBarcode} label="扫码" text onPress={() => latest.current?.()} /> : null,
    [shown],
  );
  useHeader({ right });
}

/** The screen on which a document is written. It knows its pages and the way out, and nothing of what stands on them. */
export function DocumentEntry({ banner, pages, page, onTurn, record, saving, leaving, back }: Props) {
  const onDevice = useOnDevice();
  const place = Math.max(
    0,
    pages.findIndex(({ name }) => name === page),
  );
  const { body, footer, onScan } = pages[place] ?? pages[0];
  const settled = useCompanySettings() || onDevice;
  const [drawn, draw] = useState(0);
  // The cards of the lines are only drawn again where their line has changed.
  useNewSettings(() => draw((times) => times + 1));
  useScanButton(saving || !settled ? undefined : onScan);
  useLeave({ to: back, hold: leaving });
  const swipe = (step: -1 | 1) => {
    const next = pages.at((place + step) % pages.length);
    if (next) onTurn?.(next.name);
  };
  if (!settled) return <SettingsAwaited />;
  const shown =
    record?.state === 'refused' ? (
      <Refused text={record.msg} onRetry={record.retry} />
    ) : record?.state === 'loading' ? null : (
      body
    );
  return (
    <Page
      key={drawn}
      scroll={false}
      frozen={saving}
      banner={!record || record.state === 'ready' ? banner : undefined}
      footer={footer}
    >
      {onTurn ? <SwipePages onSwipe={swipe}>{shown}</SwipePages> : shown}
      <LoadingView loading={record?.state === 'loading'} />
    </Page>
  );
}
