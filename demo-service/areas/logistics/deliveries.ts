import type { BodyOf, ReplyOf, RowOf } from '../../../src/core/api/contract';
import { documentsOf, pageOfDocuments, searchDocuments } from '../../books';
import { day, now } from '../../clock';
import { handlers, matches, named, page, refuse, removeRow, reply } from '../../handlers';
import type { Company } from '../../installation';
import { regionNames } from '../../regionNames';

type Item = RowOf<ReplyOf<'/logistics/delivery/list'>>;
type Delivery = BodyOf<'/logistics/delivery/save'>;
type Address = NonNullable<ReplyOf<'/receive/address/list'>>[number];

/** `customerId` and `workerId` only serve the filter. */
interface Stored extends Item {
  customerId?: number;
  workerId?: number;
  warehouseId?: number;
}

/** The two drivers of the sample company. */
const isDriver = ({ jobTitleId }: { jobTitleId: number }) => jobTitleId === 5;

function itemsOf(company: Company, delivery: Delivery, firstId: number, logisticsCode: string): Stored[] {
  return (delivery.orderList ?? []).map((sent, index) => {
    const document = documentsOf(company, 'salesOutbound').find(({ code }) => code === sent.code);
    const customer = company.customers.find(({ id }) => id === document?.merchantId);
    return {
      id: firstId + index,
      logisticsCode,
      code: sent.code,
      merchantName: sent.merchantName,
      merchantPhone: customer?.phone,
      merchantAddress: customer?.address,
      deliverymanName: delivery.workerName,
      phone: delivery.phone,
      warehouseName: document?.warehouseName as string | undefined,
      deliveryStatus: 1,
      outboundTime: now(),
      totalAmount: sent.totalAmount,
      totalNumber: sent.totalNumber,
      numberStr: sent.numberStr || String(sent.totalNumber ?? ''),
      lineName: '北线',
      deliveryNote: sent.deliveryNote,
      weight: sent.weight,
      volume: sent.volume,
      customerId: customer?.id,
      workerId: delivery.workerId,
      warehouseId: document?.warehouseId ? Number(document.warehouseId) : undefined,
    };
  });
}

const items = (company: Company) =>
  company.table<Stored>('deliveryItems', () => {
    const [driver] = company.workers.filter(isDriver);
    const orderList = documentsOf(company, 'salesOutbound')
      .slice(0, 3)
      .map(({ code, merchantName, totalAmount, totalNumber }) => ({
        code,
        merchantName,
        totalAmount: Number(totalAmount),
        totalNumber: Number(totalNumber),
      }));
    const delivery = { workerId: driver?.id, workerName: driver?.name, phone: driver?.phone, orderList };
    return itemsOf(company, delivery, 1, 'PS0001').map((item, index) => ({
      ...item,
      outboundTime: `${day(-1)} 08:40:00`,
      ...(index === 0 && { deliveryStatus: 3, signerName: '马俊杰', receiveDate: `${day(-1)} 16:05:00` }),
    }));
  });

const goodsNamesOf = (company: Company, item: Stored) =>
  documentsOf(company, 'salesOutbound')
    .find(({ code }) => code === item.code)
    ?.lines.map(({ goodsName }) => goodsName) ?? [];

const addresses = (company: Company) =>
  company.table<Address>('receivingAddresses', () => [
    {
      id: 1,
      contact: '孙磊',
      phone: '13800000007',
      province: '河南省',
      provinceId: '410000',
      city: '郑州市',
      cityId: '410100',
      county: '管城回族区',
      countyId: '410104',
      address: '航海路88号西门',
      defaultAddr: 1,
    },
  ]);

/** Forms send the codes only. */
const regionOf = ({ provinceId = '', cityId = '', countyId = '' }: Partial<Address>) => ({
  province: regionNames[provinceId],
  city: regionNames[cityId],
  county: regionNames[countyId],
});

const isChosen = (wanted: readonly unknown[], id: number | undefined) =>
  wanted.length === 0 || wanted.some((one) => Number(one) === id);

export const deliveryHandlers = handlers({
  '/logistics/delivery/deliveryman/list': ({ kw }, { company }) =>
    reply(named(company.workers.filter(isDriver), kw).map(({ id, name, phone }) => ({ id, name, phone }))),
  '/logistics/delivery/order/list': ({ kw, warehouseIds, ...paging }, { company }) => {
    const taken = items(company).map(({ code }) => code);
    const found = searchDocuments(company, 'salesOutbound', { condition: kw }).filter(
      ({ code, warehouseId }) =>
        !taken.includes(code) && isChosen(warehouseIds, warehouseId ? Number(warehouseId) : undefined),
    );
    return pageOfDocuments(found, paging, (document) => ({
      code: document.code,
      merchantName: document.merchantName,
      workerName: document.companyWorker,
      totalAmount: document.totalAmount,
      totalNumber: document.totalNumber,
      financialStatus: document.financialStatus,
      type: 7,
      status: document.status,
      createdTime: document.createdTime,
    }));
  },
  '/logistics/delivery/save': (delivery, { company }) => {
    const all = items(company);
    const last = Math.max(0, ...all.map(({ id }) => id));
    all.unshift(...itemsOf(company, delivery, last + 1, `PS${String(last + 1).padStart(4, '0')}`));
    return reply(null);
  },
  '/logistics/delivery/list': (asked, { company }) => {
    const { kw, customerIds, workerIds, warehouseIds, status, startDate, endDate, ...paging } = asked;
    const found = items(company).filter(
      (item) =>
        matches(kw, item.code, item.merchantName, item.lineName, ...goodsNamesOf(company, item)) &&
        isChosen(customerIds, item.customerId) &&
        isChosen(workerIds, item.workerId) &&
        isChosen(warehouseIds, item.warehouseId) &&
        (status === undefined || Number(status) === item.deliveryStatus) &&
        (!startDate || (item.outboundTime ?? '') >= String(startDate)) &&
        (!endDate || (item.outboundTime ?? '').slice(0, 10) <= String(endDate)),
    );
    return page(found, paging);
  },
  '/logistics/delivery/sign': ({ id, status, note }, { company, user }) => {
    const item = items(company).find((one) => one.id === id);
    if (!item) return refuse('配送单不存在或已删除');
    if (item.deliveryStatus !== 1) return refuse('配送状态已变化，请刷新后再操作');
    Object.assign(item, {
      deliveryStatus: status,
      signNote: note,
      signerName: user.realname,
      receiveDate: now(),
    });
    return reply(null);
  },
  '/logistics/delivery/del': ([id], { company }) =>
    removeRow(items(company), id) ? reply(null) : refuse('配送单不存在或已删除'),
  '/receive/address/list': (_, { company }) => reply(addresses(company)),
  '/receive/address/save': ({ id, ...sent }, { company }) => {
    const all = addresses(company);
    if (sent.defaultAddr === 1) for (const address of all) address.defaultAddr = 0;
    const old = all.find((address) => address.id === id);
    if (id && !old) return refuse('收货地址不存在或已删除');
    if (old) Object.assign(old, sent, regionOf(sent));
    else all.push({ ...sent, ...regionOf(sent), id: Math.max(0, ...all.map((address) => address.id)) + 1 });
    return reply(null);
  },
  '/receive/address/del': ([id], { company }) =>
    removeRow(addresses(company), id) ? reply(null) : refuse('收货地址不存在或已删除'),
});
