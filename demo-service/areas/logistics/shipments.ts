import type { BodyOf, ReplyOf } from '../../../src/core/api/contract';
import { documentsOf, searchDocuments } from '../../books';
import { day, now } from '../../clock';
import { handlers, matches, page, refuse, removeRow, reply } from '../../handlers';
import type { Company } from '../../installation';
import { carriers } from './carriers';

type Detail = ReplyOf<'/send/goods/detail'>;
type Shipment = NonNullable<NonNullable<Detail['logisticsSaveVo']>['logistics']>;
type Waybills = NonNullable<Detail['logisticsDetailSaveVoList']>;

interface Stored extends Shipment {
  waybills: Waybills;
}

const office = { startAddr: '河南省郑州市管城回族区航海路88号', phone: '13800000008' };

function sample(company: Company, index: number, incoming: boolean): Stored {
  const document = documentsOf(company, incoming ? 'purchaseReceipt' : 'salesOutbound')[index];
  const carrier = carriers(company)[index % 2]?.logisticsCompany;
  const logisticsCode = `${incoming ? 'SH' : 'FH'}${8801230 + index}`;
  const status = incoming ? [2, 1, 3, 4][index] : [1, 2, 3][index];
  const partner = document?.merchantName ?? '';
  return {
    id: index + (incoming ? 101 : 1),
    businessCode: document?.code,
    logisticsCompanyName: carrier?.name,
    logisticsCode,
    consignor: incoming ? partner : '马俊杰',
    consignorPhone: office.phone,
    startAddr: incoming ? '河南省漯河市经济开发区' : office.startAddr,
    receiver: incoming ? '孙磊' : partner,
    receivePhone: '13800000007',
    endAddr: incoming ? office.startAddr : '河南省郑州市惠济区河堤路12号',
    sendDate: day(-index - 1),
    estimateTime: day(1 - index),
    packNumber: 12 + index * 5,
    fees: index === 1 ? 0 : 86.5 + index * 20,
    feeStyle: index % 2 === 0 ? 1 : 0,
    collect: index % 2,
    status,
    receiveDate: status === 3 ? `${day(-1)} 10:20:00` : undefined,
    waybills: [
      {
        logisticsDetail: {
          logisticsCompany: carrier?.name,
          logisticsCode,
          contacor: carrier?.contactor,
          phone: carrier?.phone,
        },
      },
    ],
  };
}

const sent = (company: Company) =>
  company.table<Stored>('sentShipments', () => [0, 1, 2].map((index) => sample(company, index, false)));
const incoming = (company: Company) =>
  company.table<Stored>('incomingShipments', () => [0, 1, 2, 3].map((index) => sample(company, index, true)));

const shown = ({ waybills: _, ...shipment }: Stored): Shipment => shipment;

function listed(
  rows: readonly Stored[],
  { condition, status, ...paging }: BodyOf<'/send/goods/list'>,
): ReturnType<typeof page<Shipment>> {
  const found = rows.filter(
    (shipment) =>
      (status === undefined || shipment.status === Number(status)) &&
      matches(condition, shipment.logisticsCode, shipment.logisticsCompanyName),
  );
  return page(found.map(shown), paging);
}

function detailOf(rows: readonly Stored[], id: number) {
  const found = rows.find((shipment) => shipment.id === id);
  if (!found) return refuse<Detail>('发货单不存在或已删除');
  return reply<Detail>({
    logisticsSaveVo: { logistics: shown(found) },
    logisticsDetailSaveVoList: found.waybills,
  });
}

export const shipmentHandlers = handlers({
  '/send/goods/get/contacts/by/business': ({ businessCode }, { company }) => {
    const [document] = searchDocuments(company, ['salesOrder', 'salesOutbound'], {}).filter(
      ({ code }) => code === businessCode,
    );
    if (!document) return refuse('没有找到该业务单据');
    const customer = company.customers.find(({ id }) => id === document.merchantId);
    return reply({
      receiver: customer?.contactor ?? document.merchantName,
      receiverPhone: customer?.phone,
      receiverAddress: customer?.address,
      consignor: '马俊杰',
      consignorPhone: office.phone,
      startAddr: office.startAddr,
    });
  },
  '/send/goods/list': (asked, { company }) => listed(sent(company), asked),
  '/send/goods/detail': (id, { company }) => detailOf(sent(company), id),
  '/send/goods/save': ({ logistics, logisticsCertificateFile }, { company }) => {
    const all = sent(company);
    const { logisticsCompanyName, logisticsCode, contactor, contactPhone } = logistics;
    const waybill = { logisticsCompany: logisticsCompanyName, logisticsCode };
    all.unshift({
      ...(logistics as unknown as Shipment),
      id: Math.max(0, ...all.map(({ id }) => id)) + 1,
      status: 1,
      waybills: [
        {
          logisticsDetail: {
            ...waybill,
            contacor: contactor ?? undefined,
            phone: contactPhone ?? undefined,
          },
          logisticsCertificateFile: logisticsCertificateFile ?? undefined,
        },
      ],
    });
    return reply(null);
  },
  '/send/goods/detail/save': ({ logisticsDetail, logisticsCertificateFile }, { company }) => {
    const shipment = sent(company).find(({ id }) => id === logisticsDetail.logisticsInfoId);
    if (!shipment) return refuse('发货单不存在或已删除');
    shipment.waybills.push({
      logisticsDetail,
      logisticsCertificateFile: logisticsCertificateFile ?? undefined,
    });
    return reply(null);
  },
  '/send/goods/del': ([id], { company }) =>
    removeRow(sent(company), id) ? reply(null) : refuse('发货单不存在或已删除'),
  '/receive/goods/list': (asked, { company }) => listed(incoming(company), asked),
  '/receive/goods/detail': (id, { company }) => detailOf(incoming(company), id),
  '/receive/goods/sign': ({ id, status = 3, note }, { company }) => {
    const shipment = incoming(company).find((one) => one.id === id);
    if (!shipment) return refuse('收货单不存在或已删除');
    if (shipment.status === 3) return refuse('此订单已签收');
    Object.assign(shipment, { status, receiveDate: now(), note: note ?? shipment.note });
    return reply(null);
  },
  '/receive/goods/item/list': (id, { company }) => {
    const code = incoming(company).find((one) => one.id === id)?.businessCode;
    const document = documentsOf(company, 'purchaseReceipt').find((one) => one.code === code);
    return reply(
      (document?.lines ?? []).map((line, index) => ({
        id: index + 1,
        goodsName: line.goodsName,
        barcode: line.barcode ?? undefined,
        packNorms: line.packNorms ?? undefined,
        unit: line.unit ?? undefined,
        batch: line.batch ?? undefined,
        basicNumber: Number(line.basicNumber ?? 0),
        numberStr: `${line.basicNumber ?? 0}${line.unit ?? ''}`,
      })),
    );
  },
  '/receive/goods/inspection': ({ id }, { company }) =>
    incoming(company).some((one) => one.id === id) ? reply(null) : refuse('收货单不存在或已删除'),
});
