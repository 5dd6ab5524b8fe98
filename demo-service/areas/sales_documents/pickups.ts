import type { BodyOf, ReplyOf, RowOf } from '../../../src/core/api/contract';
import { numberOf } from '../../../src/core/numbers';
import { type BookDocument, documentsOf, findDocument, pageOfDocuments, searchDocuments } from '../../books';
import { day, now } from '../../clock';
import { handlers, matches, page, reply } from '../../handlers';
import type { Company } from '../../installation';
import { cents } from '../../sample/random';

type Pickup = RowOf<ReplyOf<'/worker/business/list'>>;
type Taken = BodyOf<'/worker/business/batch/save'>[number];
type Takeable = RowOf<ReplyOf<'/worker/business/busi/list'>>;

/** An entry of the register as it is stored: names of customers come from the documents. */
interface Stored extends Taken, Pick<Pickup, 'id' | 'createdTime' | 'takerTime' | 'backTime' | 'status'> {}

const out = 2;
const back = 3;

const pickups = (company: Company) =>
  company.table<Stored>('documentPickups', () =>
    documentsOf(company, 'salesOutbound')
      .slice(0, 3)
      .map((document, index) => {
        const time = `${day(index - 6)} 08:20:00`;
        const returned = index === 0;
        return {
          id: index + 1,
          businessId: document.id,
          businessCode: document.code,
          workerId: document.companyWorkerId,
          workerName: document.companyWorker,
          takerId: 7,
          takerName: '孙磊',
          note: document.note ?? '',
          createdTime: time,
          takerTime: time,
          ...(returned ? { status: back, backTime: `${day(-5)} 17:45:00` } : { status: out }),
        };
      }),
  );

/** Whether somebody has the paper of a document and owes it back. */
export const isPaperOut = (company: Company, documentId: number) =>
  pickups(company).some(({ businessId, status }) => businessId === documentId && status === out);

const shownPickup = (company: Company, pickup: Stored): Pickup => ({
  id: pickup.id,
  status: pickup.status,
  note: pickup.note,
  takerName: pickup.takerName,
  createdTime: pickup.createdTime,
  takerTime: pickup.takerTime,
  backTime: pickup.backTime,
  businessCode: pickup.businessCode ?? undefined,
  workerName: pickup.workerName ?? undefined,
  customerName: pickup.businessId ? findDocument(company, pickup.businessId)?.merchantName : undefined,
});

const takeable = (document: BookDocument): Takeable => ({
  id: document.id,
  code: document.code,
  customerName: document.merchantName,
  workerId: document.companyWorkerId,
  workerName: document.companyWorker,
  totalNumber: document.totalNumber,
  totalAmount: document.totalAmount,
  arrears: cents(
    numberOf(document.totalAmount) - numberOf(document.subCost) - numberOf(document.fullCutAmount),
  ),
  settlement: Number(document.settlement),
  saleStyle: Number(document.saleStyle),
  status: document.status,
  financialStatus: document.financialStatus,
  createdDate: document.createdTime.slice(0, 10),
  note: document.note ?? undefined,
});

export const pickupHandlers = handlers({
  '/worker/business/list': ({ condition, ...paging }, { company }) =>
    page(
      pickups(company)
        .map((pickup) => shownPickup(company, pickup))
        .filter(({ businessCode, workerName, takerName, customerName }) =>
          matches(condition, businessCode, workerName, takerName, customerName),
        )
        .sort((a, b) => b.id - a.id),
      paging,
    ),
  '/worker/business/busi/list': (asked, { company }) =>
    pageOfDocuments(searchDocuments(company, 'salesOutbound', asked), asked, takeable),
  '/worker/business/batch/save': (sent, { company }) => {
    const all = pickups(company);
    const last = Math.max(0, ...all.map(({ id }) => id));
    const time = now();
    all.push(
      ...sent.map((pickup, index) => ({
        ...pickup,
        id: last + index + 1,
        status: out,
        createdTime: time,
        takerTime: time,
      })),
    );
    return reply(null);
  },
});
