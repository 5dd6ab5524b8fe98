export { displayPhotos } from './photos';
export { DisplayStorePicker } from './screens/DisplayStorePicker';
