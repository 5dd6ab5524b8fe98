import { lxkd_remindTimeStorageName } from '@/core/constants';
import { navigate, resetTo } from '@/core/nav';
import { addStorage, readJson, removeStorage } from '@/core/storage';
import { getOfflineInfo, type OfflineInfo } from '../getOfflineInfo';

/** Online screen -> the screen that does the same without a network. */
export const offlineSkipObj = {
  新增销售单: '离线新增销售单',
  修改销售退货单: '离线新增销售退货单',
  新增采购单: '离线新增采购单',
  修改采购退货单: '离线新增采购退货单',
  inventoringtask: '离线盘点',
  清点: '离线清点',
  进店拜访: '离线客户拜访',
} as const;

interface Prompt {
  /** 0 nothing to ask, 1 nobody is signed in, 2 offline mode is ready, 3 no data were synchronised. */
  code: 0 | 1 | 2 | 3;
  msg?: string;
  actions?: { text: string; style?: 'cancel'; onPress?: () => void }[];
}

/** Milliseconds that "以后再说" holds. */
const reminderPause = 600_000;

export async function promptFor({ isLogin, status, hasData }: OfflineInfo): Promise<Prompt> {
  if (!isLogin) {
    return {
      code: 1,
      msg: '应用无法连接网络并且账号未登录，是否切换到登录页面！',
      actions: [
        { text: '取消', style: 'cancel' },
        { text: '确定', onPress: () => navigate('登录', { type: 1 }) },
      ],
    };
  }
  if (!status) return { code: 0 };
  const putOff = hasData ? ((await readJson<number>(lxkd_remindTimeStorageName)) ?? 0) : 0;
  if (Date.now() - putOff < reminderPause) return { code: 0 };
  removeStorage(lxkd_remindTimeStorageName);
  if (!hasData) {
    return {
      code: 3,
      msg: '应用无法连接网络，您没有同步离线数据不能切换到离线模式，请先联网同步离线数据！',
      actions: [{ text: '确定' }],
    };
  }
  return {
    code: 2,
    msg: '应用无法连接网络，是否切换到离线模式！',
    actions: [
      {
        text: '以后再说',
        style: 'cancel',
        onPress: () => addStorage(lxkd_remindTimeStorageName, Date.now()),
      },
      { text: '确定', onPress: () => resetTo('离线应用') },
    ],
  };
}

/** What to ask a user who has just lost the network. */
export const getOfflineInfoNoNet = async (): Promise<Prompt> => promptFor(await getOfflineInfo());
