import { type NumberLike, numberOf } from '@/core/numbers';
import { problemsOf } from '@/core/problem';
import type { StoredFile } from '@/core/storedFile';

export const shipmentStates = ['草稿', '运输中', '已到货', '客户已签收', '客户拒签收'] as const;
export const shipmentStatus = { arrived: 2, signed: 3, refused: 4 } as const;

/** The goods of one business document on their way with a carrier. */
export interface Shipment {
  id: number;
  businessCode?: string;
  logisticsCompanyName?: string;
  /** Of the waybill. */
  logisticsCode?: string;
  consignor?: string;
  consignorPhone?: string;
  startAddr?: string;
  receiver?: string;
  receivePhone?: string;
  endAddr?: string;
  sendDate?: string;
  estimateTime?: string;
  packNumber?: NumberLike;
  fees?: number;
  /** 1: the receiver pays the freight. */
  feeStyle?: number;
  /** 1: the carrier collects the payment for the goods. */
  collect?: number;
  status?: number;
  receiveDate?: string;
  note?: string;
}

/** One carrier's leg of a shipment. */
interface Waybill {
  logisticsCompany?: string;
  logisticsCode?: string;
  /** The service's spelling; carriers have a `contactor`. */
  contacor?: string;
  phone?: string;
}

export interface ShipmentDetail {
  logisticsSaveVo?: { logistics?: Shipment };
  logisticsDetailSaveVoList?: { logisticsDetail?: Waybill; logisticsCertificateFile?: StoredFile }[];
}

export interface Carrier {
  id: number;
  name: string;
  phone?: string;
  contactor?: string;
}

/** Whether the receiver pays for the way. */
export const paysFreight = ({ feeStyle }: Pick<Shipment, 'feeStyle'>) => feeStyle === 1;

export const freightPayer = (shipment: Pick<Shipment, 'feeStyle'>) =>
  paysFreight(shipment) ? '到付' : '发付';
/** Whatever the service adds to its states counts as refused. */
export const stateName = ({ status }: Pick<Shipment, 'status'>) =>
  shipmentStates[status ?? -1] ?? shipmentStates[shipmentStatus.refused];
export const signedAt = ({ status, receiveDate }: Shipment) =>
  status === shipmentStatus.signed ? receiveDate : undefined;

export interface ShipmentForm {
  businessCode: string;
  receiver: string;
  receivePhone: string;
  endAddr: string;
  consignor: string;
  consignorPhone: string;
  startAddr: string;
  carrier?: Carrier;
  collect: number;
  feeStyle: number;
  packNumber: string;
  sendDate: string;
  estimateTime: string;
  fees: string;
  logisticsCode: string;
  photo: StoredFile[];
}

export const newShipment: ShipmentForm = {
  businessCode: '',
  receiver: '',
  receivePhone: '',
  endAddr: '',
  consignor: '',
  consignorPhone: '',
  startAddr: '',
  collect: 1,
  feeStyle: 1,
  packNumber: '',
  sendDate: '',
  estimateTime: '',
  fees: '',
  logisticsCode: '',
  photo: [],
};

/** What the service knows of the people of a business document. */
export interface ShipmentContacts {
  receiver?: string;
  receiverPhone?: string;
  receiverAddress?: string;
  consignor?: string;
  consignorPhone?: string;
  startAddr?: string;
}

/** A look-up replaces what was typed, also by nothing. */
export const contactsOf = (found: ShipmentContacts = {}): Partial<ShipmentForm> => ({
  receiver: found.receiver ?? '',
  receivePhone: found.receiverPhone ?? '',
  endAddr: found.receiverAddress ?? '',
  consignor: found.consignor ?? '',
  consignorPhone: found.consignorPhone ?? '',
  startAddr: found.startAddr ?? '',
});

/** A look-up takes its time: what was typed meanwhile stands. */
export const withoutTyped = (
  found: Partial<ShipmentForm>,
  asked: ShipmentForm,
  now: ShipmentForm,
): Partial<ShipmentForm> =>
  Object.fromEntries(
    Object.entries(found).filter(
      ([name]) => asked[name as keyof ShipmentForm] === now[name as keyof ShipmentForm],
    ),
  );

/** Another document has other people: those found for the one before go, unless the user has typed over them. */
export const withoutFound = (form: ShipmentForm, found: Partial<ShipmentForm>): Partial<ShipmentForm> =>
  Object.fromEntries(
    Object.entries(found).flatMap(([name, text]) =>
      form[name as keyof ShipmentForm] === text ? [[name, '']] : [],
    ),
  );

interface WaybillForm {
  carrier?: Carrier;
  logisticsCode: string;
  photo: StoredFile[];
}

export const waybillProblems = ({ carrier, logisticsCode }: WaybillForm) =>
  problemsOf(
    [!carrier, 'carrier', '请选择物流公司'],
    [!logisticsCode.trim(), 'logisticsCode', '请输入物流单号'],
  );

export function shipmentProblems(form: ShipmentForm) {
  const { businessCode, sendDate, estimateTime } = form;
  const late = Boolean(sendDate && estimateTime && sendDate > estimateTime);
  return [
    ...problemsOf([!businessCode.trim(), 'businessCode', '请选择业务单据']),
    ...waybillProblems(form),
    ...problemsOf([late, 'estimateTime', '预计到达时间不能小于发货时间']),
  ];
}

const certificate = ([photo]: StoredFile[]) => (photo ? { fileName: photo.fileName, url: photo.url } : null);

export function shipmentBody(form: ShipmentForm) {
  const { carrier, photo, collect, feeStyle, fees } = form;
  return {
    logistics: {
      businessCode: form.businessCode.trim(),
      collect,
      consignor: form.consignor || null,
      consignorPhone: form.consignorPhone || null,
      contactPhone: carrier?.phone || null,
      contactor: carrier?.contactor || null,
      endAddr: form.endAddr || null,
      estimateTime: form.estimateTime || null,
      feeStyle,
      fees: fees || 0,
      logisticsCode: form.logisticsCode.trim(),
      logisticsCompanyId: carrier?.id,
      logisticsCompanyName: carrier?.name,
      packNumber: form.packNumber || null,
      receivePhone: form.receivePhone || null,
      receiver: form.receiver || null,
      sendDate: form.sendDate || null,
      startAddr: form.startAddr || null,
    },
    logisticsCertificateFile: certificate(photo),
  };
}

export function waybillBody({ carrier, logisticsCode, photo }: WaybillForm, shipmentId: number) {
  return {
    logisticsDetail: {
      contacor: carrier?.contactor,
      logisticsCode: logisticsCode.trim(),
      logisticsCompany: carrier?.name,
      logisticsCompanyId: carrier?.id,
      logisticsInfoId: shipmentId,
      phone: carrier?.phone,
      revision: 0,
      startAddr: '',
      note: '',
      status: 0,
    },
    logisticsCertificateFile: certificate(photo),
  };
}

/** What the receiver counted and paid. Figures that he left alone travel as they came. */
export interface Receipt {
  actualNumber?: NumberLike;
  actualFreight?: NumberLike;
}

/** A figure of 0 that came is as good as none; one that was typed is meant. */
const isFilled = (figure: NumberLike) => Boolean(figure);

/** A receiver who pays no freight can't fill it in: only the pieces are asked of him. */
export function receiptProblem(
  { actualNumber, actualFreight }: Receipt,
  needed: 'one' | 'both' | 'pieces',
): string | undefined {
  const pieces = isFilled(actualNumber);
  const freight = isFilled(actualFreight);
  const enough = { one: pieces || freight, both: pieces && freight, pieces }[needed];
  return enough ? undefined : '请完善验收单';
}

/** A goods line of the document that was shipped; it goes back as it came but for its quantity. */
export interface ReceivedGoodsLine {
  id: number;
  goodsName?: string;
  barcode?: string;
  packNorms?: string;
  unit?: string;
  batch?: string;
  basicNumber?: number;
  numberStr?: string;
}

/** By the line's id, as typed. */
type Accepted = Readonly<Record<number, string>>;

export const shortfall = ({ basicNumber }: ReceivedGoodsLine, accepted = '') =>
  Number((numberOf(basicNumber) - numberOf(accepted)).toFixed(4));

/** The lines that nobody has counted; what is no quantity counts for nothing. */
export const inspectionProblems = (lines: readonly ReceivedGoodsLine[], accepted: Accepted) =>
  problemsOf(
    ...lines.map(
      ({ id, goodsName = '' }) =>
        [!(Number(accepted[id]) > 0), String(id), `${goodsName}没有填写验收数量`] as const,
    ),
  );

export const inspectionBody = (id: number, lines: readonly ReceivedGoodsLine[], accepted: Accepted) => ({
  businessItemList: lines.map((line) => ({ ...line, basicNumber: accepted[line.id] ?? '' })),
  id,
});
