/** Whether a function is offered: 0 without a company, 1 with one, 2 always; without a type the service grants it. */
export type MenuType = 0 | 1 | 2;

interface Guarded {
  key: string;
  /** The route that it opens. */
  name?: string;
  menuType?: MenuType;
}

interface GrantRules {
  /** A grant of the route's name counts like one of the key. */
  byRoute?: boolean;
  /** Nothing is allowed while the service has granted nothing. */
  needGrants?: boolean;
}

/** `granted` holds the `url` of every item of the service's menu list. */
export function mayOpen(
  { key, name, menuType }: Guarded,
  record: { companyId?: number },
  granted: ReadonlySet<string>,
  { byRoute = false, needGrants = false }: GrantRules = {},
): boolean {
  if (needGrants && granted.size === 0) return false;
  if (menuType === 2) return true;
  if (menuType === (record.companyId ? 1 : 0)) return true;
  return granted.has(key) || (byRoute && name !== undefined && granted.has(name));
}
