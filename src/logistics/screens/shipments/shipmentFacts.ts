/*
 * Turns a shipment into the labelled facts of a list card, once for the sender's list and once for
 * the receiver's. The sender sees the receiver's name, address and phone; the receiver sees the
 * sender's name and the place of departure. Both share the helpers for state and signing time, so
 * these look the same in either list. The receiver's card also ends in a note, which a fixed text
 * about the collected payment replaces while the status is `arrived`.
 */
import type { CardFact, RecordFacts } from '@/core/records';
import type { StatusKind } from '@/core/ui';
import { yesOrNo } from '@/core/yesNo';
import { freightPayer, type Shipment, shipmentStatus, signedAt, stateName } from '../../rules/shipment';

/**
 * Indexed by the status number: 0 gives 'draft' and 3 gives 'done'. The order is therefore part of
 * the meaning, and a new kind can't be put in between without shifting the rest.
 */
const kinds: readonly StatusKind[] = ['draft', 'waiting', 'audit', 'done'];

/**
 * A missing status becomes -1, which no array position matches, so it ends as 'warning'. So does
 * any number past the list, such as 4.
 */
const state = (shipment: Shipment): CardFact => ({
  label: '物流状态： ',
  value: stateName(shipment),
  as: kinds[shipment.status ?? -1] ?? 'warning',
});

/**
 * Gives false when there is no signing time, so that the card's line holds the state alone and no
 * empty label.
 */
const signature = (shipment: Shipment): CardFact | false => {
  const time = signedAt(shipment);
  // The double negation turns an empty or missing time into a real false, as the return type
  // demands; a bare `time &&` would hand back the empty value itself.
  return !!time && { label: '签收时间： ', value: time };
};

/** A shipment as its sender sees it. */
export const sentFacts = (shipment: Shipment): RecordFacts => ({
  name: { label: '收货人：', value: shipment.receiver },
  lines: [
    [
      { label: '物流单号：', value: shipment.logisticsCode, as: 'word' },
      { label: '承运物流：', value: shipment.logisticsCompanyName, as: 'word' },
    ],
    [
      { label: '目的地：', value: shipment.endAddr, as: 'word' },
      { label: '电话：', value: shipment.receivePhone, as: 'word' },
    ],
    [
      { label: '总件数：', value: shipment.packNumber, as: 'number' },
      { label: '运费：', value: shipment.fees, as: 'number' },
    ],
    [
      { label: '运费结算： ', value: freightPayer(shipment), as: 'word' },
      { label: '是否代收：', value: yesOrNo(shipment.collect), as: 'word' },
    ],
    [state(shipment), signature(shipment)],
    [
      { label: '业务单号：', value: shipment.businessCode },
      { label: '发货时间：', value: shipment.sendDate },
    ],
  ],
});

/** A shipment as its receiver sees it; `fees` as his list writes them. */
export const incomingFacts = (shipment: Shipment, fees: Shipment['fees'] = shipment.fees): RecordFacts => ({
  name: { label: '发货人：', value: shipment.consignor },
  lines: [
    [
      { label: '物流单号：', value: shipment.logisticsCode, as: 'word' },
      { label: '承运物流：', value: shipment.logisticsCompanyName, as: 'word' },
    ],
    [{ label: '发货地：', value: shipment.startAddr, as: 'word' }],
    [
      { label: '总件数：', value: shipment.packNumber, as: 'number' },
      { label: '运费：', value: fees, as: 'number' },
    ],
    [
      { label: '运费结算： ', value: freightPayer(shipment), as: 'word' },
      { label: '是否代收：', value: yesOrNo(shipment.collect), as: 'word' },
    ],
    [state(shipment), signature(shipment)],
    [{ label: '发货时间：', value: shipment.sendDate }],
  ],
  note: {
    label: '备注：',
    value: shipment.status === shipmentStatus.arrived ? '代收款到账' : shipment.note,
    whole: true,
  },
});
