import { handlers, reply } from '../handlers';

export const coreHandlers = handlers({
  '/common/company/conf/one': (_, { company, user }) => {
    const own = company.configuration.find(({ companyId }) => companyId === user.companyId);
    return reply(own ?? company.configuration[0] ?? {});
  },
  '/print/business/one': (type, { company }) =>
    reply(company.printSettings.find((settings) => settings.type === type) ?? {}),
  '/common/sale/partment/list': (_, { company }) => reply(company.departments),
  '/role/stock/price/type/user/list': (_, { company, user }) => {
    const role = company.roles.find(({ id }) => id === user.roleId);
    const names = new Map(company.priceTypes.map(({ id, name }) => [id, name]));
    return reply(
      (role?.priceTypeIds ?? []).map((priceTypeId) => ({
        roleId: user.roleId,
        roleName: role?.name ?? '',
        priceTypeId,
        priceTypeName: names.get(priceTypeId) ?? '库存成本',
      })),
    );
  },
});
