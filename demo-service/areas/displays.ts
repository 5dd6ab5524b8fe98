import { handlers, matches, reply } from '../handlers';

export const displayHandlers = handlers({
  '/display/apply/distributor/salesroom/list': ({ condition }, { company }) =>
    reply(
      company.customers
        .filter(({ name, pinyin, phone }) => matches(condition, name, pinyin, phone))
        .map(({ id, name, address }) => ({ id, infoId: id, name, address })),
    ),
});
