import { companyHas, settingsKnown } from '@/core/company';
import { openRoute, type RouteName } from '@/core/nav';
import { notLoaded } from '@/core/problem';
import { actionSheet, alertBox, toast } from '@/core/ui';
import { openVisits } from '@/field_work';
import type { MenuAction } from '../../rules/menuCatalogue';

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
  if (chosen.priced && !settingsKnown()) toast.fail(notLoaded);
  else if (chosen.priced && !companyHas('stockViewPrice')) toast.info('请先启用配置项：出入库显示价格!!');
  else openRoute(chosen.opens);
}

/** `shown` tells whether the user is still where he pressed. */
export async function runMenuAction(action: MenuAction, shown: () => boolean): Promise<void> {
  if (action !== 'bfPress') {
    // A favourite stored by another release may name an action that is no more.
    if (choices[action]) await choose(choices[action]);
    return;
  }
  try {
    await openVisits(shown);
  } catch (failure) {
    alertBox({ title: '警告', text: String(failure) });
  }
}
