export { printData, printLargeData } from './service/printerService';
export { printTicket, type Tickets } from './service/printTicket';
