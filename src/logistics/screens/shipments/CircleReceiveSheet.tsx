/*
 * Opens a sheet where the user checks a shipment, enters what arrived, and either signs for it or
 * refuses it. Both buttons run the same `submit` and differ only in the status they pass.
 * `useReceipt` holds the figures and hands that status back to `answered`, which tells the caller
 * and closes the sheet.
 */
import { useState } from 'react';
import { useUnsavedForm } from '@/core/forms';
import { toFixed } from '@/core/numbers';
import { BottomBar, Button, Facts, Group, NoteField, openSheet, Page, Sheet, toast } from '@/core/ui';
import { freightPayer, paysFreight, type Shipment, shipmentStatus } from '../../rules/shipment';
import { ReceiptFields } from './ReceiptFields';
import { useReceipt } from './useReceipt';

interface Props {
  shipment: Shipment;
  onAnswered: () => void;
}

/** Signs for what another company of the business circle has sent, or refuses it. */
export function openCircleReceiveSheet(props: Props): void {
  openSheet((close) => (
    <Sheet visible title="请核对物流信息" height={2 / 3} cross onClose={close}>
      <ReceiveForm {...props} close={close} />
    </Sheet>
  ));
}

function ReceiveForm({ shipment, onAnswered, close }: Props & { close: () => void }) {
  const { signed, refused } = shipmentStatus;
  const [note, setNote] = useState(shipment.note);
  // Decides who supplies the freight figure. If true, the freight field is shown and both figures
  // are needed; if false, only the pieces are, and the shipment's own freight is shown as the
  // amount paid.
  const paid = paysFreight(shipment);
  const freight = `${toFixed(shipment.fees)}元`;
  const { receipt, setReceipt, changed, submit, busy, sending } = useReceipt({
    shipment,
    needed: paid ? 'both' : 'pieces',
    // Adds the note and the chosen status to what is sent, since the receipt itself holds only the
    // figures.
    more: (status) => ({ note, status }),
    answered: (answer) => {
      onAnswered();
      toast.success(answer === signed ? '签收成功' : '拒收成功！', 1000);
      close();
    },
  });
  // The note lives outside the receipt, so `changed` does not cover it. Putting the stored text
  // back counts as no change.
  useUnsavedForm(changed || note !== shipment.note);
  // `busy` freezes the page for either answer, while `sending` tells which of the two buttons
  // shows the progress.
  return (
    <Page
      frozen={busy}
      footer={
        <BottomBar>
          <Button title="拒绝收货" kind="danger" busy={sending === refused} onPress={() => submit(refused)} />
          <Button title="确认收货" busy={sending === signed} onPress={() => submit(signed)} />
        </BottomBar>
      }
    >
      <Group inset>
        <Facts
          size={15}
          lines={[
            [['承运物流：', shipment.logisticsCompanyName]],
            [['结算方式：', freightPayer(shipment)]],
            [
              ['总件数：', shipment.packNumber],
              ['运费：', freight],
            ],
            paid ? [] : [['实付运费：', freight]],
          ]}
        />
      </Group>
      <ReceiptFields shipment={shipment} receipt={receipt} onChange={setReceipt} placeholder="请输入" />
      <NoteField label="留言" placeholder="留言" lines={3} maxLength={100} value={note} onChange={setNote} />
    </Page>
  );
}
