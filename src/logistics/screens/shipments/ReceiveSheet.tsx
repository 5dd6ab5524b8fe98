/*
 * Opens a full-height sheet in which the user checks a shipment and signs for it. Unlike a plain
 * form it stays open afterwards: the fields lock, a status appears, and the sign button gives way
 * to one that leads to the inspection. The caller hears of the signature at once, whether or not
 * the user goes on to inspect.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useUnsavedForm } from '@/core/forms';
import { openRoute } from '@/core/nav';
import {
  BottomBar,
  Button,
  Facts,
  Group,
  LeaveButton,
  openSheet,
  Page,
  Sheet,
  Status,
  space,
} from '@/core/ui';
import { freightPayer, type Shipment, shipmentStatus, stateName } from '../../rules/shipment';
import { ReceiptFields } from './ReceiptFields';
import { useReceipt } from './useReceipt';

interface Props {
  shipment: Shipment;
  onSigned: () => void;
}

/** Signs for what has arrived; then its goods can be inspected. */
export function openReceiveSheet(props: Props): void {
  openSheet((close) => (
    <Sheet visible title="请核对物流信息：" height={1} onClose={close}>
      <ReceiveForm {...props} close={close} />
    </Sheet>
  ));
}

function ReceiveForm({ shipment, onSigned, close }: Props & { close: () => void }) {
  // The fees are shown as they come, without rounding: 12.5 reads '12.5元', and missing fees leave
  // the unit alone.
  const { id, logisticsCompanyName, packNumber, fees = '' } = shipment;
  // Kept apart from `shipment.status`, because `shipment` is the record the sheet was opened with.
  // This flag swaps the button, shows the status and makes the fields read-only.
  const [signed, setSigned] = useState(false);
  const { receipt, setReceipt, changed, submit, busy } = useReceipt({
    shipment,
    needed: 'one',
    answered: () => {
      // Told before the inspection is offered, so the list is right even if the user leaves now.
      onSigned();
      setSigned(true);
    },
  });
  // Once signed, the figures have been sent and no longer count as unsaved.
  useUnsavedForm(changed && !signed);
  const inspect = () => {
    // The sheet goes first, so that it does not stay open over the inspection screen.
    close();
    openRoute('验货', { id });
  };
  return (
    <Page
      frozen={busy}
      footer={
        <BottomBar>
          <LeaveButton />
          {signed ? (
            <Button title="验货" onPress={inspect} />
          ) : (
            <Button title="签收" busy={busy} onPress={() => submit(shipmentStatus.signed)} />
          )}
        </BottomBar>
      }
    >
      <Group inset>
        <Facts
          size={15}
          lines={[
            [['承运物流:', logisticsCompanyName]],
            [['结算方式:', freightPayer(shipment)]],
            [
              ['总件数:', packNumber],
              ['运费:', `${fees}元`],
            ],
          ]}
        />
        {signed && (
          <View style={styles.state}>
            <Status kind="done" text={stateName({ status: shipmentStatus.signed })} />
          </View>
        )}
      </Group>
      <ReceiptFields shipment={shipment} receipt={receipt} onChange={setReceipt} readOnly={signed} />
    </Page>
  );
}

const styles = StyleSheet.create({ state: { flexDirection: 'row', paddingTop: space.m } });
