export { TabBar, tabIcon } from './TabBar';
