import { type NumberLike, numberOf } from '../../src/core/numbers';
import type { GoodsLine } from '../../src/documents/rules';
import type { SampleCompany } from '../sample';
import { sum } from './bills';
import { type Entering, enterDocument, findDocument } from './documents';
import { type KindName, kindOf } from './kinds';
import { unpost } from './post';
import type { BookDocument } from './types';

const returned = 2;

/** Sold goods have a price for the unit that they are sold in; rounded, that of the smallest unit would lose cents. */
const amountOf = ({ gift, number, reservedNumber5, basicNumber, price }: GoodsLine) => {
  if (gift === 1) return 0;
  if (reservedNumber5) return numberOf(number) * numberOf(reservedNumber5);
  return numberOf(basicNumber) * numberOf(price);
};
const totalOf = (lines: readonly GoodsLine[]) => sum(lines.map(amountOf));

/** What an order was paid with goes with the goods that it delivers. */
const unpaid = {
  fullCutAmount: 0,
  orientMoney: 0,
  subCost: 0,
  fund: 0,
  fees: 0,
  paidMoney: 0,
  businessAccountList: [],
};

interface Follower {
  kind: string;
  /** The field of the order that holds its id. */
  link: 'outboundId' | 'inboundId' | 'returnId';
  lines: GoodsLine[];
  /** Where its header is not the order's. */
  differing: Partial<BookDocument>;
}

/** Enters a document that follows an order, or brings it up to date while it is not audited. */
function followWith(
  entering: Entering,
  order: BookDocument,
  { link, kind, lines, differing }: Follower,
): void {
  const stored = findDocument(entering.company, order[link] as number);
  if (stored?.status === 4 || (!stored && lines.length === 0)) return;
  const { code: _, type, subType, auditor, auditTime, outboundId, inboundId, returnId, ...header } = order;
  const sent = { ...header, ...differing, id: stored?.id, orderId: order.id };
  const copied = lines.map((line) => ({ ...line, id: undefined }));
  order[link] = enterDocument(entering, kind as KindName, sent, copied).id;
}

/** An order's goods go out or come in with a document of their own, and what it takes back with a return. */
function follow(entering: Entering, order: BookDocument): void {
  const { becomes } = kindOf(order);
  if (!becomes?.states.includes(order.status)) return;
  const kept = order.lines.filter(({ gift }) => gift !== returned);
  const back = order.lines.filter(({ gift }) => gift === returned).map((line) => ({ ...line, gift: 0 }));
  followWith(entering, order, {
    ...becomes,
    lines: kept,
    differing: {
      status: order.status === 4 ? 2 : order.status,
      totalAmount: back.length > 0 ? totalOf(kept) : order.totalAmount,
    },
  });
  followWith(entering, order, {
    kind: becomes.returns,
    link: 'returnId',
    lines: back,
    differing: {
      ...unpaid,
      status: 3,
      saleStyle: 1,
      reservedStr1: '其他退货',
      totalAmount: totalOf(back),
    },
  });
}

/**
 * Enters a document, or changes the stored one that `sent.id` names, and posts what its state calls for. Fields that are
 * not sent stay as they were.
 */
export function saveDocument(...entered: Parameters<typeof enterDocument>): BookDocument {
  const [entering] = entered;
  const document = enterDocument(...entered);
  follow(entering, document);
  const order = document.orderId ? findDocument(entering.company, document.orderId as number) : undefined;
  // An order is done when its goods are.
  if (order && document.status === 4 && kindOf(order).becomes?.kind === document.kind) {
    const { status, auditor, auditTime } = document;
    Object.assign(order, { status, auditor, auditTime });
  }
  return document;
}

/** Takes a document, what follows it and what they moved out of the books; false when it is not there. */
export function removeDocument(company: SampleCompany, id: NumberLike): boolean {
  const place = company.documents.findIndex((one) => one.id === Number(id));
  const [document] = place < 0 ? [] : company.documents.splice(place, 1);
  if (!document) return false;
  const { kind, code } = document;
  company.deletedDocuments.push({ id: document.id, kind, code });
  unpost(company, document.id);
  for (const other of [...company.documents]) {
    if (other.orderId === document.id) removeDocument(company, other.id);
    const { becomes } = kindOf(other);
    // An order without its goods document is a draft again: saved anew, it gets another one.
    if (becomes && other[becomes.link] === document.id)
      Object.assign(other, { status: 0, financialStatus: 1, auditor: undefined, auditTime: undefined });
    for (const link of ['outboundId', 'inboundId', 'returnId'])
      if (other[link] === document.id) other[link] = 0;
  }
  return true;
}
