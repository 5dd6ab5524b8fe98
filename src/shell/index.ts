export { MonitorLocationTask } from './monitorLocationTask';
export { AppRootView } from './screens/start/AppRootView';
