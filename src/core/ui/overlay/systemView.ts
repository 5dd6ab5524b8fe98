import { Platform } from 'react-native';
import { createStore } from '../store';

/**
 * Holds the view of the system that an iPhone shows. It opens beneath all that lies over the screens, which makes room
 * meanwhile.
 */
export const systemView = createStore<symbol | undefined>(undefined);

/** For whatever opens a view of the system within the client, such as the album. */
export async function showSystemView<Answer>(open: () => Promise<Answer>): Promise<Answer> {
  if (Platform.OS !== 'ios') return open();
  const view = Symbol();
  systemView.set(view);
  try {
    return await open();
  } finally {
    // The answer of an album may come while the next one is open.
    if (systemView.get() === view) systemView.set(undefined);
  }
}
