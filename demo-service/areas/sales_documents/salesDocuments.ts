import type { BodyOf } from '../../../src/core/api/contract';
import { numberOf } from '../../../src/core/numbers';
import {
  type BookDocument,
  deleteDocument,
  headerOf,
  linesOf,
  listDocuments,
  pageOfDocuments,
  searchDocuments,
  showDocument,
  stockOf,
  storeDocument,
  sum,
  unauditDocument,
} from '../../books';
import { type Context, handlers, refuse, reply } from '../../handlers';
import type { Company } from '../../installation';
import { isPaperOut } from './pickups';

const storeReturn = (
  { saleBusinessItemVoList, ...header }: BodyOf<'/business/sale/back/save'>,
  entering: Context,
) => storeDocument(entering, 'salesReturn', header, { lines: saleBusinessItemVoList });

const storeAdjustment = ({ itemList, ...header }: BodyOf<'/business/sale/adjust/save'>, entering: Context) =>
  storeDocument(entering, 'salesAdjustment', header, { lines: itemList });

/** Who sells, for the tickets. */
const seller = ({ company: [own] }: Company) => ({ companyName: own?.name, companyPhone: own?.phone });

/** What the goods of an adjustment cost at one of its two prices. */
const worth = ({ lines }: BookDocument, price: 'reservedNumber3' | 'reservedNumber5') =>
  sum(lines.map((line) => numberOf(line.number) * numberOf(line[price])));

export const salesDocumentHandlers = handlers({
  '/inventory/outbound/sale/list': ({ type, ...asked }, { company }) => {
    const kinds = { 4: ['salesReturn'], 5: ['salesOutbound'] } as const;
    const found = searchDocuments(company, kinds[type as 4 | 5] ?? ['salesOutbound', 'salesReturn'], asked);
    return pageOfDocuments(found, asked, (document) => {
      const returned = document.kind === 'salesReturn';
      return {
        ...headerOf(document),
        type: returned ? 4 : 5,
        outboundId: returned ? 0 : document.id,
        takeStatus: isPaperOut(company, document.id) ? 5 : 0,
      };
    });
  },
  '/inventory/outbound/sale/detail': ({ id }, { company }) =>
    showDocument(company, 'salesOutbound', id, (document) => ({
      ...headerOf(document),
      merchantId: Number(document.merchantId),
      merchantName: String(document.merchantName),
      ...seller(company),
      businessAccountList: document.businessAccountList ?? undefined,
      items: linesOf(company, document, 'sale'),
    })),
  '/inventory/outbound/sale/save': ({ saleBusinessItemVoList, ...header }, entering) =>
    storeDocument(entering, 'salesOutbound', header, { lines: saleBusinessItemVoList }),
  '/inventory/outbound/sale/approve': ({ saleBusinessItemVoList, ...header }, entering) =>
    storeDocument(entering, 'salesOutbound', header, { lines: saleBusinessItemVoList }),
  '/inventory/outbound/sale/del': (id, { company }) => deleteDocument(company, 'salesOutbound', id),
  '/business/sale/back/list': (asked, { company }) => listDocuments(company, 'salesReturn', asked),
  '/business/sale/back/detail': ({ businessId }, { company }) =>
    showDocument(company, 'salesReturn', businessId, (document) => ({
      ...headerOf(document),
      ...seller(company),
      saleBusinessItemVoList: linesOf(company, document, 'sale'),
    })),
  '/business/sale/back/save/pre/check': (lines, { company }) => {
    const bought = new Set(stockOf(company).map(({ goodsId }) => goodsId));
    const gs = lines.map(({ goodsId }) => goodsId).filter((id) => !bought.has(id));
    return gs.length > 0 ? refuse('', 4, { gs }) : reply({});
  },
  '/business/sale/back/save': storeReturn,
  '/business/sale/back/one/check': storeReturn,
  '/business/sale/back/del': ({ businessId }, { company }) =>
    deleteDocument(company, 'salesReturn', businessId),
  '/business/sale/adjust/list': (asked, { company }) =>
    pageOfDocuments(searchDocuments(company, 'salesAdjustment', asked), asked, (document) => ({
      ...headerOf(document),
      originalAmount: worth(document, 'reservedNumber3'),
      presentAmount: worth(document, 'reservedNumber5'),
    })),
  '/business/sale/adjust/detail': ({ businessId }, { company }) =>
    showDocument(company, 'salesAdjustment', businessId, (document) => ({
      ...headerOf(document),
      ...seller(company),
      itemList: linesOf(company, document, 'sale'),
    })),
  '/business/sale/adjust/del': ({ businessId }, { company }) =>
    deleteDocument(company, 'salesAdjustment', businessId),
  '/business/sale/adjust/save': storeAdjustment,
  '/business/sale/adjust/approve': storeAdjustment,
  '/business/sale/adjust/approve/cancel': (id, entering) => unauditDocument(entering, 'salesAdjustment', id),
});
