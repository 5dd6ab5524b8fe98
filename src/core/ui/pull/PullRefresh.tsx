import { RefreshControl } from 'react-native';

/** What a list or page does when it is pulled down; given to it as `refreshControl`. */
export const PullRefresh = RefreshControl;
