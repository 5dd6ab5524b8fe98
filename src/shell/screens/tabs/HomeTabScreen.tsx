import UnbuiltScreen from '../UnbuiltScreen';
export const HomeTabScreen = UnbuiltScreen;
