export { DisplayStorePicker } from './screens/DisplayStorePicker';
