import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { orStored, useLock, useSubmit } from '@/core/forms';
import { openRoute } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import {
  BottomBar,
  Button,
  CellField,
  Facts,
  Field,
  Group,
  openSheet,
  Page,
  Sheet,
  Status,
  space,
  toast,
  useSheetGuard,
} from '@/core/ui';
import {
  freightPayer,
  type Receipt,
  receiptProblem,
  type Shipment,
  shipmentStatus,
  stateName,
} from '../../rules/shipment';

interface Props {
  shipment: Shipment;
  /** In the business circle a shipment can also be refused, with a note; elsewhere its goods are inspected. */
  circle: boolean;
  /** Somebody has answered for the shipment. */
  onDone: () => void;
}

async function statusOf(id: number): Promise<number | undefined> {
  const { item } = await apiRequest('/receive/goods/detail', id);
  return item?.logisticsSaveVo?.logistics?.status;
}

/** Checks what has arrived before somebody signs for it. */
export function openReceiveSheet(props: Props): void {
  openSheet((close) => (
    <Sheet
      visible
      title={props.circle ? '请核对物流信息' : '请核对物流信息：'}
      height={props.circle ? 2 / 3 : 1}
      onClose={close}
    >
      <ReceiveForm {...props} close={close} />
    </Sheet>
  ));
}

function ReceiveForm({ shipment, circle, onDone, close }: Props & { close: () => void }) {
  const { id, logisticsCompanyName, packNumber, fees, feeStyle } = shipment;
  const [receipt, setReceipt] = useState<Receipt & { note?: string }>({
    actualNumber: packNumber,
    actualFreight: fees,
    ...(circle && { note: shipment.note }),
  });
  const [signed, setSigned] = useState(false);
  const change = (changes: Partial<typeof receipt>) => setReceipt((old) => ({ ...old, ...changes }));
  const lock = useLock();
  useSheetGuard(() => !lock.busy);

  const paysFreight = feeStyle === 1;
  const needed = circle ? (paysFreight ? 'both' : 'pieces') : 'one';
  const answer = (status: 3 | 4) => ({
    lock,
    checks: [() => status === shipmentStatus.signed && receiptProblem(receipt, needed)],
    send: () =>
      orStored(
        apiRequest('/receive/goods/sign', { id, ...receipt, ...(circle && { status }) }),
        async () => (await statusOf(id)) === status,
      ),
    on: {
      0: () => {
        onDone();
        if (!circle) {
          setSigned(true);
          return;
        }
        toast.success(status === shipmentStatus.signed ? '签收成功' : '拒收成功！', 1000);
        close();
      },
    },
  });
  const sign = useSubmit(answer(shipmentStatus.signed));
  const refuse = useSubmit(answer(shipmentStatus.refused));
  const inspect = () => {
    close();
    openRoute('验货', { id });
  };

  const colon = circle ? '：' : ':';
  const shownFees = circle ? toFixed(fees) : (fees ?? '');
  const figure = (value: Receipt['actualNumber']) => String(value || '');
  return (
    <Page
      footer={
        <BottomBar>
          {circle ? (
            <Button title="拒绝收货" kind="danger" busy={refuse.busy} onPress={refuse.submit} />
          ) : (
            <Button title="返回" kind="quiet" onPress={close} />
          )}
          {signed ? (
            <Button title="验货" onPress={inspect} />
          ) : (
            <Button title={circle ? '确认收货' : '签收'} busy={sign.busy} onPress={sign.submit} />
          )}
        </BottomBar>
      }
    >
      <Group inset>
        <Facts
          size={15}
          lines={[
            [[`承运物流${colon}`, logisticsCompanyName]],
            [[`结算方式${colon}`, freightPayer(shipment)]],
            [
              [`总件数${colon}`, packNumber],
              [`运费${colon}`, `${shownFees}元`],
            ],
            circle && !paysFreight ? [['实付运费：', `${shownFees}元`]] : [],
          ]}
        />
        {signed && (
          <View style={styles.state}>
            <Status kind="done" text={stateName({ status: shipmentStatus.signed })} />
          </View>
        )}
      </Group>
      <Group divided>
        <CellField
          label="实运件数："
          placeholder={circle ? '请输入' : '实运件数'}
          keyboard="number"
          readOnly={signed}
          value={figure(receipt.actualNumber)}
          onChangeText={(actualNumber) => change({ actualNumber })}
        />
        {paysFreight && (
          <CellField
            label="实付运费："
            placeholder={circle ? '请输入' : '实付运费'}
            keyboard="decimal"
            readOnly={signed}
            unit="元"
            value={figure(receipt.actualFreight)}
            onChangeText={(actualFreight) => change({ actualFreight })}
          />
        )}
      </Group>
      {circle && (
        <Group inset>
          <Field
            label="留言"
            placeholder="留言"
            multiline
            lines={3}
            maxLength={100}
            value={receipt.note}
            onChangeText={(note) => change({ note })}
          />
        </Group>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({ state: { flexDirection: 'row', paddingTop: space.m } });
