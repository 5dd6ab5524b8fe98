/*
 * Edits the voucher photos and the note of a receipt, payment or statement. Both live in the
 * shared document: the photos lie beside the header and are replaced by an update of the whole
 * document, while the note is a header field and goes through noteHeader.
 */
import { PhotoField, toFile } from '@/core/pickers';
import { Group, NoteField, toast } from '@/core/ui';
import type { Work } from '@/documents';
import type { EntryKind } from '../../rules/deductionInput';
import type { MoneyDocument } from '../../rules/moneyDocument';
import type { SettlementLine } from '../../rules/settlementLine';
import { entryWords } from './entryWords';

interface Props<Line extends SettlementLine> {
  kind: EntryKind;
  work: Work<MoneyDocument<Line>>;
}

export function VouchersAndNote<Line extends SettlementLine>({ kind, work }: Props<Line>) {
  const { document, note, noteHeader } = work;
  // A receipt allows 5 photos and has no limit text, so no onLimit is passed; the other kinds
  // allow 2 and show a toast.
  const { vouchers, mostVouchers, voucherLimit } = entryWords[kind];
  return (
    <>
      <Group>
        <PhotoField
          label={vouchers}
          type={4}
          max={mostVouchers}
          onLimit={voucherLimit ? () => toast.info(voucherLimit) : undefined}
          files={document.vouchers}
          toFile={toFile}
          onChange={(files) => note((old) => ({ ...old, vouchers: files }))}
        />
      </Group>
      <NoteField
        value={document.header.note}
        placeholder="备注信息..."
        onChange={(text) => noteHeader({ note: text })}
      />
    </>
  );
}
