/*
 * Gives the logistics calls their types by adding paths to `ServiceContract`: each path states
 * what is sent and what comes back. It holds types only, so nothing here runs or checks an answer.
 * Several bodies are the `ReturnType` of the rule that builds them, so a change to such a builder
 * changes the contract with it.
 */
import type { Call, PageResult, Paging, Posting } from '@/core/api';
import type { FilterValue } from '@/core/pickers';
import type { Delivery, DeliveryDocument, DeliveryItem, Deliveryman } from './rules/delivery';
import type { companyBody, ListedCompany, LogisticsCompany } from './rules/logisticsCompany';
import type { addressFormBody, ReceivingAddress } from './rules/receivingAddress';
import type {
  Carrier,
  inspectionBody,
  Receipt,
  ReceivedGoodsLine,
  Shipment,
  ShipmentContacts,
  ShipmentDetail,
  shipmentBody,
  waybillBody,
} from './rules/shipment';

/**
 * Only page 1 fits this type, as text or as a number. More rows therefore have to come from a
 * larger `pageSize`, not from a next page.
 */
type ShipmentsQuery = { condition: string; currentPage: '1' | 1; pageSize: number; status?: FilterValue };
/**
 * The request is a tuple of exactly one id, not an object with an `id`; a list of several ids does
 * not fit.
 */
type Deleted = Call<readonly [id: number], null>;

/**
 * The three id lists are required, so a query without such a filter still passes an empty array;
 * `status` and the dates may be left out.
 */
interface DeliveriesQuery extends Paging {
  kw: string;
  customerIds: FilterValue[];
  workerIds: FilterValue[];
  warehouseIds: FilterValue[];
  status?: FilterValue;
  startDate?: FilterValue;
  endDate?: FilterValue;
}

/**
 * The imports above make this a module, so the block merges with the existing interface instead of
 * replacing it. A path declared elsewhere too must have the same type there.
 */
declare module '@/core/api' {
  interface ServiceContract {
    '/logistics/company/list': Call<Paging & { condition: string }, PageResult<ListedCompany>>;
    '/logistics/company/detail': Call<{ id: number }, LogisticsCompany>;
    '/logistics/company/save': Posting<ReturnType<typeof companyBody>, null>;
    '/logistics/company/del': Deleted;
    '/common/logistics/company/list': Call<Record<string, never>, Carrier[]>;
    /** Who sends and who receives the goods of a business document. */
    '/send/goods/get/contacts/by/business': Call<{ businessCode: string }, ShipmentContacts>;
    '/send/goods/list': Call<ShipmentsQuery, PageResult<Shipment>>;
    '/send/goods/detail': Call<number, ShipmentDetail>;
    '/send/goods/save': Posting<ReturnType<typeof shipmentBody>, null>;
    '/send/goods/detail/save': Posting<ReturnType<typeof waybillBody>, null>;
    '/send/goods/del': Deleted;
    '/receive/goods/list': Call<ShipmentsQuery, PageResult<Shipment>>;
    '/receive/goods/detail': Call<number, ShipmentDetail>;
    /** `status` 3 signs for the goods, 4 refuses them. */
    '/receive/goods/sign': Call<Receipt & { id: number; status?: number; note?: string }, null>;
    '/receive/goods/item/list': Call<number, ReceivedGoodsLine[]>;
    '/receive/goods/inspection': Call<ReturnType<typeof inspectionBody>, null>;
    '/logistics/delivery/list': Call<DeliveriesQuery, PageResult<DeliveryItem>>;
    '/logistics/delivery/deliveryman/list': Call<{ limit: null; kw?: string }, Deliveryman[]>;
    '/logistics/delivery/order/list': Call<
      Paging & { kw: string; warehouseIds: FilterValue[] },
      PageResult<DeliveryDocument>
    >;
    '/logistics/delivery/save': Posting<Delivery, null>;
    /** `status` 3: the customer took the goods, 4: he refused them. */
    '/logistics/delivery/sign': Call<{ id: number; status: number; note?: string }, null>;
    '/logistics/delivery/del': Deleted;
    '/receive/address/list': Call<Record<string, never>, ReceivingAddress[]>;
    '/receive/address/save': Posting<ReturnType<typeof addressFormBody>, null>;
    '/receive/address/del': Deleted;
  }
}
