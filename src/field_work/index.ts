export { useVisit } from './screens/visit/useVisit';
export { VisitedCustomer } from './screens/visit/VisitedCustomer';
