export { useVisit, type VisitKeeper } from './screens/visit/useVisit';
export { VisitedCustomer } from './screens/visit/VisitedCustomer';
