export { LegalText } from './LegalText';
export { legalPage } from './legalPage';
