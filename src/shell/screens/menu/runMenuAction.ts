import { apiRequest } from '@/core/api';
import { visitStorageName } from '@/core/constants';
import { formatNow } from '@/core/dates';
import { busiConfigs } from '@/core/login';
import { openRoute, type RouteName } from '@/core/nav';
import { storage } from '@/core/storage';
import { actionSheet, alertBox, toast } from '@/core/ui';
import type { MenuAction } from '../../rules/menuCatalogue';

/** The visit line that a salesman chose, kept for one day. */
interface VisitLineSession {
  visitingDate?: string;
  visitingLineId?: number;
  visitingLine?: string;
}

interface Choice {
  text: string;
  opens: RouteName;
  /** Documents with prices need the company's switch for them. */
  priced?: true;
}

const choices: Record<Exclude<MenuAction, 'bfPress'>, readonly Choice[]> = {
  xzckPress: [
    { text: '一般出库', opens: '新增出库' },
    { text: '销售出库', opens: '修改销售出库单', priced: true },
  ],
  xzrkPress: [
    { text: '一般入库', opens: '新增入库' },
    { text: '采购入库', opens: '修改采购入库单', priced: true },
  ],
  xzdzdPress: [
    { text: '销售对账单', opens: '新增销售对账单' },
    { text: '采购对账单', opens: '新增采购对账单' },
  ],
};

async function choose(offered: readonly Choice[]): Promise<void> {
  const chosen = offered[await actionSheet({ actions: offered.map(({ text }) => ({ text })) })];
  if (!chosen) return;
  if (chosen.priced && busiConfigs()?.stockViewPrice !== 1) toast.info('请先启用配置项：出入库显示价格!!');
  else openRoute(chosen.opens);
}

function readSession(text: string | null): VisitLineSession | null {
  try {
    return text ? JSON.parse(text) : null;
  } catch {
    return null;
  }
}

/** Goes on with the visit in progress, or with today's line, or starts at the choice of a line. */
async function visit(shown: () => boolean): Promise<void> {
  const answered = toast.loading();
  const { code, item } = await apiRequest('/visiting/daily/doing', {});
  answered();
  if (!shown()) return;
  if (code === 0 && item) {
    const { customerId, customerName, visitlineId, visitlineName } = item;
    openRoute('进店拜访', { customerId, customerName, visitlineId, visitlineName });
    return;
  }
  const session = readSession(await storage.get(visitStorageName));
  if (session?.visitingDate === formatNow('yyyy-MM-dd')) {
    const { visitingLineId: visitlineId, visitingLine: visitlineName } = session;
    openRoute('拜访线路客户', { visitlineId, visitlineName });
    return;
  }
  await storage.remove(visitStorageName);
  openRoute('拜访线路');
}

/** `shown` tells whether the user is still where he pressed. */
export async function runMenuAction(action: MenuAction, shown: () => boolean): Promise<void> {
  if (action !== 'bfPress') {
    // A favourite stored by another release may name an action that is no more.
    if (choices[action]) await choose(choices[action]);
    return;
  }
  try {
    await visit(shown);
  } catch (failure) {
    alertBox({ title: '警告', text: String(failure) });
  }
}
