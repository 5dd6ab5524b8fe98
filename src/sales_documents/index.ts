import './contract';

/** Sales returns as they are also written without a network. */
export { returnBody } from './rules/return/returnBody';
export { waitingReturnProblem, wrongInWaitingReturn } from './rules/return/returnProblem';
export { SalesReturnForm } from './screens/return/SalesReturnForm';
export { useSalesReturn } from './screens/return/useSalesReturn';
