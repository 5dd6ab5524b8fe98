import { type BookDocument, documentsOf, findDocument, owedOf, sum } from '../../books';
import { day, now } from '../../clock';
import { handlers, matches, page, reply } from '../../handlers';
import type { Company } from '../../installation';
import type { SampleCompany } from '../../sample';
import { visitsOf } from '../field_work/visitRecords';
import { isChosen } from './lineReports';

interface Unpaid {
  document: BookDocument;
  owed: number;
}

/** A statement has no salesman of its own: what it took over was sold by that of its documents. */
function withSalesman(company: SampleCompany, document: BookDocument): BookDocument {
  const [first] = (document.businessList ?? []) as { businessId: number }[];
  const companyWorkerId = first && findDocument(company, first.businessId)?.companyWorkerId;
  return companyWorkerId ? { ...document, companyWorkerId } : document;
}

/** Whatever customers were billed and have not settled. */
const unpaid = (company: SampleCompany): Unpaid[] =>
  documentsOf(company, 'salesOutbound', 'salesReturn', 'salesAdjustment', 'salesStatement')
    .map((document) => ({ document, owed: owedOf(company, document.id) }))
    .filter(({ owed }) => owed !== 0)
    .map(({ document, owed }) => ({ document: withSalesman(company, document), owed }));

const customerOf = ({ merchantId, customerId }: BookDocument) => Number(merchantId ?? customerId);
const workerOf = ({ companyWorkerId, workerId }: BookDocument) => Number(companyWorkerId ?? workerId ?? 0);

const owedIn = (rows: readonly Unpaid[]) => sum(rows.map(({ owed }) => owed));

function grouped(rows: readonly Unpaid[], keyOf: (document: BookDocument) => string | number): Unpaid[][] {
  const groups = new Map<string | number, Unpaid[]>();
  for (const row of rows) {
    const key = keyOf(row.document);
    groups.set(key, [...(groups.get(key) ?? []), row]);
  }
  return [...groups.values()].sort((a, b) => owedIn(b) - owedIn(a));
}

function debtOf(company: Company, rows: readonly Unpaid[]) {
  const worker = workerOf((rows[0] as Unpaid).document);
  return {
    workerId: worker,
    workerName: company.workers.find(({ id }) => id === worker)?.name,
    debt: owedIn(rows),
    earliestDebtTime: rows.map(({ document }) => document.createdTime).sort()[0],
    lastUpdateTime: now(),
  };
}

const customer = (company: Company, rows: readonly Unpaid[]) => {
  const customerId = customerOf((rows[0] as Unpaid).document);
  return company.customers.find(({ id }) => id === customerId);
};

const ofWorkers = (company: Company, workerIds?: readonly unknown[] | null) =>
  unpaid(company).filter(({ document }) => isChosen(workerIds, workerOf(document)));

function byCustomer(
  company: Company,
  { condition, workerId }: { condition: string; workerId?: readonly unknown[] | null },
) {
  const pair = (document: BookDocument) => `${customerOf(document)}-${workerOf(document)}`;
  return grouped(ofWorkers(company, workerId), pair).filter((rows) =>
    matches(condition, customer(company, rows)?.name),
  );
}

export const owedInAll = (company: SampleCompany) => owedIn(unpaid(company));

/** Those whom nobody has visited for 20 days, though they are known as long. */
export function unvisited(company: Company) {
  const start = day(-20);
  const visits = visitsOf(company).filter(({ visitDate }) => visitDate > start);
  const visited = new Set(visits.map(({ customerId }) => customerId));
  return company.customers.filter(({ id, createdTime }) => createdTime < start && !visited.has(id));
}

export const debtHandlers = handlers({
  '/data/io/customer/debt/by/worker/list': (asked, { company }) =>
    page(
      grouped(ofWorkers(company, asked.workerId), workerOf).map((rows) => ({
        ...debtOf(company, rows),
        customerNum: new Set(rows.map(({ document }) => customerOf(document))).size,
      })),
      asked,
    ),
  '/data/io/customer/debt/by/worker/summarizing': ({ workerId }, { company }) =>
    reply(owedIn(ofWorkers(company, workerId))),
  '/data/io/customer/debt/by/customer/list': (asked, { company }) =>
    page(
      byCustomer(company, asked).map((rows) => ({
        ...debtOf(company, rows),
        customerId: customerOf((rows[0] as Unpaid).document),
        customerName: customer(company, rows)?.name,
      })),
      asked,
    ),
  '/data/io/customer/debt/by/customer/summarizing': (asked, { company }) =>
    reply(owedIn(byCustomer(company, asked).flat())),
  '/data/io/customer/debt/item/list': ({ customerId, workerId, ...paging }, { company }) =>
    page(
      unpaid(company)
        .filter(({ document }) => customerOf(document) === customerId && workerOf(document) === workerId)
        .map(({ document: { code, createdTime }, owed }) => ({ code, createdTime, debt: owed })),
      paging,
    ),
  '/excitation/statistic/customer/debt/data/permission/list': (paging, { company }) => {
    const nameOf = (wanted?: number) => company.customerTypes.find(({ id }) => id === wanted)?.name;
    return page(
      grouped(unpaid(company), customerOf).map((rows) => {
        const { name, customerTypeId, customerLevelId, contactor, phone } = customer(company, rows) ?? {};
        return {
          customerName: name,
          customerTypeName: nameOf(customerTypeId),
          customerLevelName: nameOf(customerLevelId),
          contactor,
          phone,
          requiredMoney: sum(
            rows.map(
              ({ document, owed }) => Math.sign(owed) * Number(document.totalAmount ?? Math.abs(owed)),
            ),
          ),
          totalDebt: owedIn(rows),
        };
      }),
      paging,
    );
  },
  '/excitation/statistic/no/visit/data/permission/list': (paging, { company }) =>
    page(
      unvisited(company).map(({ name, address, contactor, phone }) => ({
        customerName: name,
        address,
        contactor,
        phone,
      })),
      paging,
    ),
});
