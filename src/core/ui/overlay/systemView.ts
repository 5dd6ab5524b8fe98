import { Platform } from 'react-native';
import { createStore } from '../store';

/** True while an iPhone shows a view of the system, which opens beneath all that lies over the screens: that makes room. */
export const systemView = createStore(false);

/** For whatever opens a view of the system within the client, such as the album. */
export async function showSystemView<Answer>(open: () => Promise<Answer>): Promise<Answer> {
  if (Platform.OS !== 'ios') return open();
  systemView.set(true);
  try {
    return await open();
  } finally {
    systemView.set(false);
  }
}
