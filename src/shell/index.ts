export { MonitorLocationTask } from './monitorLocationTask';
export { LegalText } from './screens/legal/LegalText';
export { legalPage } from './screens/legal/legalPage';
export { AppRootView } from './screens/start/AppRootView';
