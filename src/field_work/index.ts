export { visitPhotos } from './photos';
export { useVisitedCustomer } from './screens/visits/customers/useVisitedCustomer';
export { openVisits } from './screens/visits/openVisits';
export { useVisit } from './screens/visits/store/useVisit';
export { useVisitNote } from './screens/visits/store/useVisitNote';
export { VisitedCustomer } from './screens/visits/store/VisitedCustomer';
export { VisitNotes } from './screens/visits/store/VisitNotes';
