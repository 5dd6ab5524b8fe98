import Plus from 'lucide-react-native/icons/plus';
import { type ReactNode, useCallback, useState } from 'react';
import { formatNow } from '@/core/dates';
import { useHeader } from '@/core/nav';
import { PhotoField } from '@/core/pickers';
import { Cell, colors, Group, PickerCell, Pointed, Sheet, toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import {
  type CustomerAccount,
  CustomerPicker,
  DocumentEntry,
  LineCards,
  NoteField,
  optionsOf,
  SupplierPicker,
  type Work,
  type Worker,
} from '@/documents';
import { deductionInput, type EntryKind } from '../../rules/deductionInput';
import { type MoneyDocument, type MoneyProblem, withPartner, withPicked } from '../../rules/moneyDocument';
import { isSameDocument, type SettlementLine } from '../../rules/settlementLine';
import { BusinessDocumentPicker } from '../picker/BusinessDocumentPicker';
import type { PickedDocuments, PickerType } from '../picker/pickerKinds';
import { entryWords } from './entryWords';
import { SettlementCard, type TypedField } from './SettlementCard';
import { takesAmount } from './takesAmount';

interface Props<Line extends SettlementLine, Type extends PickerType> {
  kind: EntryKind;
  work: Work<MoneyDocument<Line>>;
  /** The document that is changed; a new one gets its number later. */
  stored?: { code?: string; createdTime?: string };
  workers: readonly Worker[];
  /** The chosen one may not be among them. */
  workerName?: string;
  /** The partner's account, which limits what is typed. */
  account: CustomerAccount;
  /** The partner stays as he is. */
  partnerFixed?: boolean;
  /** Further rows of the header. */
  above?: ReactNode;
  /** Which documents of the partner are offered, and the line that a picked one becomes. */
  picker: {
    type: Type;
    params: (partnerId?: number) => Readonly<Record<string, unknown>>;
    toLine: (document: PickedDocuments[Type]) => Line;
  };
  /** A line after its user typed into it. */
  typed: (line: Line, field: TypedField, text: string) => Line;
  /** Counts the lines. */
  counted?: boolean;
  /** Opens a line's document. */
  onOpen?: (line: SettlementLine) => void;
  /** Why a save was refused. */
  problems: readonly MoneyProblem[];
  /** The line settles more than its document owes. */
  tooMuch: (line: Line) => boolean;
  /** Sums, accounts and the discount: between the lines and the vouchers. */
  children: ReactNode;
  saving: boolean;
  footer: ReactNode;
}

/** The screen on which a receipt, payment or statement is written: whom it is with, its documents, its money. */
export function MoneyEntry<Line extends SettlementLine, Type extends PickerType>(props: Props<Line, Type>) {
  const { kind, work, stored, workers, partnerFixed, above, picker, counted, onOpen } = props;
  const { problems, tooMuch } = props;
  const { document, change, note, noteHeader } = work;
  const { header, lines, vouchers } = document;
  const words = entryWords[kind];
  useHeader({ title: `${stored ? '修改' : '新增'}${words.document}` });
  const [picking, setPicking] = useState<'partner' | 'documents'>();
  const [opened] = useState(() => formatNow(words.timePattern));

  const latest = useLatest(props);
  const takes = useCallback((line: SettlementLine, field: TypedField, text: string) => {
    const { kind: into, account } = latest.current;
    // On payments a text that is no number counts as 0.
    if (into !== 'payment' && !takesAmount(text, into)) return false;
    const refused = deductionInput(into, line, field, text, account);
    if (refused && into === 'payment') toast.fail(refused);
    else if (refused) toast.info(refused, 1000);
    return !refused;
  }, []);
  const onType = useCallback(
    (typed: SettlementLine, field: TypedField, text: string) =>
      change((old) => ({
        ...old,
        lines: old.lines.map((line) =>
          isSameDocument(line, typed) ? latest.current.typed(line, field, text) : line,
        ),
      })),
    [change],
  );
  const onDelete = useCallback(
    (deleted: SettlementLine) =>
      change((old) => ({ ...old, lines: old.lines.filter((line) => !isSameDocument(line, deleted)) })),
    [change],
  );

  const PartnerPicker = words.side === 'sales' ? CustomerPicker : SupplierPicker;
  const problemOf = (place: MoneyProblem['field']) => problems.find(({ field }) => field === place);
  const plus = <Plus size={22} color={colors.accent} />;
  const head = (
    <Group divided>
      <Cell label={words.number} value={stored?.code ?? '新增后生成'} />
      <Cell label={words.time} value={stored?.createdTime ?? opened} />
      <Pointed problem={header.partnerId ? undefined : problemOf('partner')}>
        <Cell
          label={words.partner}
          required={words.starred[0]}
          value={header.partnerName}
          arrow={false}
          right={!partnerFixed && plus}
          onPress={partnerFixed ? undefined : () => setPicking('partner')}
        />
      </Pointed>
      <Pointed problem={header.workerId ? undefined : problemOf('worker')}>
        <PickerCell
          label={words.worker}
          required={words.starred[1]}
          options={optionsOf(workers)}
          value={header.workerId}
          name={header.workerId ? props.workerName : undefined}
          onPick={(workerId) => noteHeader({ workerId })}
        />
      </Pointed>
      {above}
      <Cell
        label="选择单据"
        arrow={false}
        right={plus}
        onPress={() => (header.partnerId ? setPicking('documents') : toast.fail(words.noPartner, 1000))}
      />
    </Group>
  );
  const foot = (
    <>
      {props.children}
      <Group>
        <PhotoField
          label={words.vouchers}
          type={4}
          max={words.mostVouchers}
          onLimit={words.voucherLimit ? () => toast.info(words.voucherLimit ?? '') : undefined}
          files={vouchers}
          toFile={({ name, url, suffix }) => ({ fileName: name, url, suffix })}
          onChange={(files) => note((old) => ({ ...old, vouchers: files }))}
        />
      </Group>
      <NoteField
        value={header.note}
        placeholder="备注信息..."
        onChange={(text) => noteHeader({ note: text })}
      />
    </>
  );
  const body = (
    <LineCards
      lines={lines}
      keyOf={({ businessId, busiCode }) => `${businessId} ${busiCode}`}
      above={head}
      below={foot}
      card={(line, index) => (
        <SettlementCard
          line={line}
          words={words}
          number={counted ? index + 1 : undefined}
          takes={takes}
          onType={onType}
          onOpen={onOpen}
          onDelete={onDelete}
          error={problems.length > 0 && tooMuch(line) ? '超过了应结金额' : undefined}
        />
      )}
    />
  );
  return (
    <>
      <DocumentEntry saving={props.saving} pages={[{ name: kind, body, footer: props.footer }]} />
      <Sheet visible={picking !== undefined} height={1} onClose={() => setPicking(undefined)}>
        {picking === 'partner' ? (
          <PartnerPicker
            close={([partner]: { id?: number; name?: string }[] = []) => {
              setPicking(undefined);
              if (partner) change((old) => withPartner(old, partner));
            }}
          />
        ) : (
          <BusinessDocumentPicker
            type={picker.type}
            params={picker.params(header.partnerId)}
            close={(chosen) => {
              setPicking(undefined);
              change((old) => ({ ...old, lines: withPicked(old.lines, chosen.map(picker.toLine)) }));
            }}
            leave={() => setPicking(undefined)}
          />
        )}
      </Sheet>
    </>
  );
}
