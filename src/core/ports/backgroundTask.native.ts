import { AppRegistry } from 'react-native';

/** Names a task that the system may start without showing the client. */
export function registerBackgroundTask(name: string, task: () => Promise<void>): void {
  AppRegistry.registerHeadlessTask(name, () => task);
}
