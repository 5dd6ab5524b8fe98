import { findDocument } from '../books';
import { handlers, matches, refuse, reply } from '../handlers';

/** What can be done with a document of any kind. */
export const documentHandlers = handlers({
  // The pair of type and sub-type differs by screen for one kind; the id is enough.
  '/inventory/outbound/sale/ex/date': ({ busiExTimes }, { company }) => {
    const found = busiExTimes.map(({ businessId }) => findDocument(company, businessId));
    if (found.includes(undefined)) return refuse('单据不存在或已删除');
    busiExTimes.forEach(({ exTime }, index) => {
      Object.assign(found[index] ?? {}, { reservedStr6: exTime });
    });
    return reply(null);
  },
  '/customer/target/customer/list': ({ keyword }, { company }) =>
    reply(
      company.customers
        .filter(({ name }) => matches(keyword, name))
        .map(({ id, name }) => ({ customerId: id, name })),
    ),
  '/common/company/goods/list15': ({ condition }, { company }) =>
    reply(
      company.goods
        .filter(({ name, barcode }) => matches(condition, name, barcode))
        .slice(0, 200)
        .map(({ id, name }) => ({ id, name })),
    ),
  '/print/business/count': () => reply(null),
});
