import { BackHandler, Platform } from 'react-native';
import { toast } from '../ui/overlay/toast';

export function exitApp(): void {
  if (Platform.OS === 'android') BackHandler.exitApp();
  else toast.info('请从屏幕底部上滑退出应用');
}
