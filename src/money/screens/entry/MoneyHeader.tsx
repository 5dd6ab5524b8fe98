import { type ReactNode, useState } from 'react';
import { optionsOf } from '@/core/choices';
import { formatNow } from '@/core/dates';
import { Cell, Group, PickerCell, PlusRow, Pointed } from '@/core/ui';
import { CustomerPicker, SupplierPicker, type Work, type Worker } from '@/documents';
import type { EntryKind } from '../../rules/deductionInput';
import { type MoneyDocument, withPartner, withPicked } from '../../rules/moneyDocument';
import type { SettlementLine } from '../../rules/settlementLine';
import { BusinessDocumentPicker } from '../picker/BusinessDocumentPicker';
import type { PickedDocuments, PickerType } from '../picker/pickerKinds';
import { entryWords } from './entryWords';
import type { RefusedMoney } from './useMoneyChecks';

export interface MoneyHeaderProps<Line extends SettlementLine, Type extends PickerType> {
  kind: EntryKind;
  work: Work<MoneyDocument<Line>>;
  /** The document that is changed; a new one gets its number later. */
  stored?: { code?: string; createdTime?: string };
  workers: readonly Worker[];
  /** The chosen one may not be among them. */
  workerName?: string;
  /** Further rows. */
  above?: ReactNode;
  /** Which documents of the partner are offered, and the line that a picked one becomes. */
  picker: {
    type: Type;
    params: (partnerId?: number) => Readonly<Record<string, unknown>>;
    toLine: (document: PickedDocuments[Type]) => Line;
  };
  refused: RefusedMoney;
}

/** Whom a money document is with, who writes it, and where its lines are picked. */
export function MoneyHeader<Line extends SettlementLine, Type extends PickerType>(
  props: MoneyHeaderProps<Line, Type>,
) {
  const { kind, work, stored, workers, workerName, above, picker, refused } = props;
  const { change, noteHeader } = work;
  const { header } = work.document;
  const words = entryWords[kind];
  const [opened] = useState(() => formatNow(words.timePattern));
  const PartnerPicker = words.side === 'sales' ? CustomerPicker : SupplierPicker;
  return (
    <Group divided>
      <Cell label={words.number} value={stored?.code ?? '新增后生成'} />
      <Cell label={words.time} value={stored?.createdTime ?? opened} />
      <Pointed problem={refused.problemOf('partner')}>
        <PlusRow
          label={words.partner}
          required={words.starred[0]}
          value={header.partnerName}
          fixed={words.keepsPartner && stored !== undefined}
          picker={(close) => (
            <PartnerPicker
              close={([partner]: { id?: number; name?: string }[] = []) => {
                close();
                if (partner) change((old) => withPartner(old, partner));
              }}
            />
          )}
        />
      </Pointed>
      <Pointed problem={refused.problemOf('worker')}>
        <PickerCell
          label={words.worker}
          required={words.starred[1]}
          options={optionsOf(workers)}
          value={header.workerId}
          name={header.workerId ? workerName : undefined}
          onPick={(workerId) => noteHeader({ workerId })}
        />
      </Pointed>
      {above}
      <PlusRow
        label="选择单据"
        missing={header.partnerId ? undefined : words.noPartner}
        picker={(close) => (
          <BusinessDocumentPicker
            type={picker.type}
            params={picker.params(header.partnerId)}
            close={(chosen) => {
              close();
              change((old) => ({ ...old, lines: withPicked(old.lines, chosen.map(picker.toLine)) }));
            }}
            leave={close}
          />
        )}
      />
    </Group>
  );
}
