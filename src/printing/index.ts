export { withDues } from './rules/withDues';
export { countPrint } from './service/countPrint';
export { printDocument } from './service/printDocument';
export { printData, printLargeData } from './service/printerService';
export { printTicket, type Tickets } from './service/printTicket';
export { withOwnCompany } from './service/withOwnCompany';
export { withSaleTitles } from './service/withSaleTitles';
