/*
 * Sets up the shared partner screen for suppliers and adds a sheet in which the user asks a
 * supplier for certificates. The fixed part of the kind stands outside the component, while the
 * ask function is made inside it because it needs the ref with the last choice. That ref belongs
 * to the screen and so outlives each sheet. A sent request closes the sheet and loads the list
 * again.
 */
import { type RefObject, useRef, useState } from 'react';
import { useSubmit } from '@/core/forms';
import { BottomBar, Button, FreezingView, Group, openSheet, Sheet, Switch, toast } from '@/core/ui';
import {
  askableTypes,
  type PartnerCertificateSet,
  partnerSetBody,
  partnerTypes,
} from '../rules/certificates';
import { askedWords, companyRequestProblem } from '../rules/requests';
import { PartnerCertificates, type PartnerKind } from './PartnerCertificates';
import { nothingToSave, saveSet } from './saveSet';

interface AskProps {
  set: PartnerCertificateSet;
  /** What was asked for last: the choice stays for the next supplier. */
  last: RefObject<readonly number[]>;
  onSent: () => void;
  close: () => void;
}

function AskForm({ set: { onlineId }, last, onSent, close }: AskProps) {
  const [types, setTypes] = useState(last.current);
  // Both are needed: the state redraws the switches, the ref carries the choice into the next
  // sheet, even if this one is closed without sending.
  const change = (next: readonly number[]) => {
    last.current = next;
    setTypes(next);
  };
  const { submit, busy } = useSubmit({
    checks: [() => companyRequestProblem(types, onlineId)],
    // The copy keeps sort from reordering the array that the state and the ref share. The
    // comparison makes the order numeric, as sort alone compares text and would put 10 before 2.
    send: (post) =>
      post('/certificates/ask/cert/deal/company/commit', [
        { onlineId, typeList: [...types].sort((a, b) => a - b) },
      ]),
    on: { 0: onSent },
  });
  return (
    <FreezingView frozen={busy}>
      <Group divided>
        {askableTypes.map(({ id, name }) => (
          <Switch
            key={id}
            row
            label={name}
            value={types.includes(id)}
            onChange={(on) => change(on ? [...types, id] : types.filter((type) => type !== id))}
          />
        ))}
      </Group>
      <BottomBar>
        <Button kind="quiet" title="返回" onPress={close} />
        <Button title="保存" busy={busy} onPress={submit} />
      </BottomBar>
    </FreezingView>
  );
}

/**
 * With no picker there is no button for a new set; stored sets can only be changed.
 */
const kind = {
  route: '供货商证件',
  type: partnerTypes.supplier,
  placeholder: '供货商名称',
  behaviour: {
    start: 30,
    growWhile: 'total>=size',
    pull: 'restart',
    refused: { rows: 'clear', show: 'none' },
  },
  actions: ['edit', 'ask'],
  // Builds the body as a trial: if none comes out, there is nothing to send and the user is told
  // so.
  problem: (form, stored) => (partnerSetBody(form, 0, stored) ? undefined : nothingToSave),
  save: saveSet(partnerTypes.supplier),
  saved: () => '保存成功！',
} satisfies PartnerKind;

/** The certificates of suppliers, who can be asked for copies of theirs. */
export default function SupplierCertificateScreen() {
  const last = useRef<readonly number[]>([]);
  const ask: PartnerKind['ask'] = (set, reload) =>
    openSheet((close) => (
      <Sheet visible title={set.partnerName} onClose={close}>
        <AskForm
          set={set}
          last={last}
          close={close}
          onSent={() => {
            // Who isn't told asks once more.
            toast.success(askedWords, 1000);
            close();
            reload();
          }}
        />
      </Sheet>
    ));
  return <PartnerCertificates kind={{ ...kind, ask }} />;
}
