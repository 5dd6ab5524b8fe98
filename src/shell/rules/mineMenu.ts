import type { MenuType } from './mayOpen';

interface User {
  loginPhone?: string;
  companyId?: number;
}

/**
 * Rows of the mine tab: unlike those of the other menus they need a signed-in user, and only then look at his company.
 * `online` rows need the network as well, which is unknown until its first report.
 */
export function mineShows(
  { menuType, online }: { menuType?: MenuType; online?: boolean },
  user: User,
  offlineStatus: 0 | 1 | '',
): boolean {
  if (online && offlineStatus !== 1) return false;
  if (menuType === undefined) return true;
  if (!user.loginPhone) return false;
  return menuType === 2 || menuType === ((user.companyId ?? 0) > 0 ? 1 : 0);
}
