import { Linking } from 'react-native';
import { toast } from '../ui/overlay/toast';

export async function dial(phone: string): Promise<void> {
  await Linking.openURL(`tel:${phone}`).catch(() => toast.fail(`无法拨打电话：${phone}`));
}
