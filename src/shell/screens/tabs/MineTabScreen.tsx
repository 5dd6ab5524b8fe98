export { default } from '../UnbuiltScreen';
