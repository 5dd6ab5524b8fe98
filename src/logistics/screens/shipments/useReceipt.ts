import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { useOrStored, useSubmit } from '@/core/forms';
import { type Receipt, receiptProblem, type Shipment, shipmentStatus } from '../../rules/shipment';

type Answer = typeof shipmentStatus.signed | typeof shipmentStatus.refused;

interface Options {
  shipment: Shipment;
  /** What must be told of the goods that arrived. */
  needed: Parameters<typeof receiptProblem>[1];
  /** Told along with the answer. */
  more?: (answer: Answer) => { note?: string; status?: number };
  answered: (answer: Answer) => void;
}

async function statusOf(id: number): Promise<number | undefined> {
  const { item } = await apiRequest('/receive/goods/detail', id);
  return item?.logisticsSaveVo?.logistics?.status;
}

/** What somebody found when a shipment arrived, and his answer to it. */
export function useReceipt({ shipment, needed, more, answered }: Options) {
  const { id, packNumber, fees } = shipment;
  const [expected] = useState<Receipt>({ actualNumber: packNumber, actualFreight: fees });
  const [receipt, setReceipt] = useState(expected);
  const orStored = useOrStored();
  const { submit, busy, sending } = useSubmit({
    checks: [(answer: Answer) => answer === shipmentStatus.signed && receiptProblem(receipt, needed)],
    send: (_, answer) =>
      orStored(
        apiRequest('/receive/goods/sign', { id, ...receipt, ...more?.(answer) }),
        async () => (await statusOf(id)) === answer,
      ),
    on: { 0: (_, answer) => answered(answer) },
  });
  return { receipt, setReceipt, changed: receipt !== expected, submit, busy, sending };
}
