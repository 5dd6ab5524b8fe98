import '@expo/metro-runtime';
import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { registerBackgroundTask } from './src/core/ports/backgroundTask';
import { AppRootView, MonitorLocationTask } from './src/shell';

registerBackgroundTask('MonitorLocation', MonitorLocationTask);
AppRegistry.registerComponent('bsv_rn', () => AppRootView);
registerRootComponent(AppRootView);
