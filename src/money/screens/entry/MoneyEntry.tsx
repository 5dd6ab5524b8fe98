import type { ReactNode } from 'react';
import { BottomBar, Button } from '@/core/ui';
import { DocumentEntry } from '@/documents';
import type { SettlementLine } from '../../rules/settlementLine';
import type { PickerType } from '../picker/pickerKinds';
import { MoneyHeader, type MoneyHeaderProps } from './MoneyHeader';
import { SettlementLines, type SettlementLinesProps } from './SettlementLines';
import { VouchersAndNote } from './VouchersAndNote';

interface Props<Line extends SettlementLine, Type extends PickerType>
  extends MoneyHeaderProps<Line, Type>,
    SettlementLinesProps<Line> {
  /** Sums, accounts and the discount: between the lines and the vouchers. */
  children: ReactNode;
  /** The button that saves; busy while the document is being saved. */
  save: { title: string; busy: boolean; onPress: () => void };
}

/** The screen on which a receipt, payment or statement is written: whom it is with, its documents, its money. */
export function MoneyEntry<Line extends SettlementLine, Type extends PickerType>({
  children,
  save,
  ...parts
}: Props<Line, Type>) {
  const { kind, work } = parts;
  const body = (
    <SettlementLines
      {...parts}
      above={<MoneyHeader {...parts} />}
      below={
        <>
          {children}
          <VouchersAndNote kind={kind} work={work} />
        </>
      }
    />
  );
  const footer = (
    <BottomBar>
      <Button {...save} />
    </BottomBar>
  );
  return <DocumentEntry saving={save.busy} pages={[{ name: kind, body, footer }]} />;
}
