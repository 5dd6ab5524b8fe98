import type { Company } from './installation';
import { cashAccounts } from './sample';
import { warehouses } from './sample/goods';
import { founderOf } from './sample/people';

/** What every company begins with, as the sample company has it. */
const usual = 'configuration roles jobTitles customerTypes categories brands priceTypes'.split(' ');

/** Tables of areas that are the same for all companies. */
const common =
  'notices news announcements merchants merchantRatings profiles identities companyProfiles verifications'.split(
    ' ',
  );

/**
 * The tables of a company that a user founded: they begin empty, but for one warehouse, one cash account and its founder
 * as the first worker. Who belongs to no company, `id` 0, finds nothing there either. `kept` holds the rows of a table
 * from the first time that it is asked for.
 */
export function foundedCompany(
  id: number,
  sample: Company,
  kept: (name: string, start: () => unknown[]) => unknown[],
): Company {
  const first: Record<string, () => readonly unknown[]> = {
    warehouses: () => warehouses.slice(0, 1),
    cashAccounts: () => cashAccounts.slice(0, 1).map((account) => ({ ...account, money: 0 })),
    workers: () => sample.users.filter(({ companyId }) => companyId === id).map(founderOf),
  };
  const own = (name: string) =>
    kept(`${id}/${name}`, () => {
      if (usual.includes(name)) return structuredClone(sample[name as keyof Company] as unknown[]);
      return id > 0 ? structuredClone([...(first[name]?.() ?? [])]) : [];
    });
  const shared = {
    users: sample.users,
    stock: [],
    // A company knows itself by its row; who has none may add his.
    get company() {
      return id > 0 ? sample.company.filter((one) => one.id === id) : sample.company;
    },
    table: (name: string, start: () => unknown[]) =>
      common.includes(name) ? sample.table(name, start) : own(name),
  };
  return new Proxy(shared, {
    get: (_, name: string) => (name in shared ? shared[name as keyof typeof shared] : own(name)),
  }) as unknown as Company;
}
