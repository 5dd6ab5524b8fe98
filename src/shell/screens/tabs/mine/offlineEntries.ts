import { askToSignIn, openRoute, resetTo } from '@/core/nav';
import { alertBox } from '@/core/ui';
import { getOfflineInfo } from '@/offline_store/getOfflineInfo';

const tell = (text: string, onPress?: () => void) =>
  alertBox({ title: '提示', text, buttons: [{ text: '确定', bold: true, onPress }] });

const sayUnknown = () => tell('没有找到登录信息请先登录！', () => askToSignIn());

export async function openOfflineSettings(): Promise<void> {
  const { isLogin } = await getOfflineInfo();
  if (isLogin) openRoute('离线配置');
  else sayUnknown();
}

/** Offline mode stands alone on the stack: the tabs need the network. */
export async function enterOfflineMode(): Promise<void> {
  const { isLogin, status, hasData } = await getOfflineInfo();
  if (!isLogin) sayUnknown();
  else if (!status) tell('还未开启离线开单，请先点击:我的>离线配置 开启离线开单！');
  else if (!hasData) tell('还未同步基础数据，请先点击:我的>离线配置>数据同步,同步基础数据！');
  else resetTo('离线应用');
}
