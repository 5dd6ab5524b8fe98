/*
 * Checks that sums given by the service win, even a 0, and that null or missing ones are worked
 * out from the document.
 */
import { withDues } from './withDues';

/**
 * Made to come out even: 279.5 - 15 - 4.5 - 0.3 - 50 - 9.7 = 200.
 */
const order = { totalAmount: 279.5, fullCutAmount: 15, orientMoney: 4.5, subCost: 0.3, fund: 50, fees: 9.7 };

test.each([
  ['an order paid in part', { ...order, paidMoney: 20 }, 200, 20],
  [
    'a receipt with its payments',
    { ...order, businessAccounts: [{ money: 20 }, { money: '30.5' }] },
    200,
    50.5,
  ],
  ['an unpaid one', { totalAmount: 10, paidMoney: null, totalDues: null }, 10, 0],
  ['what the service has summed up', { ...order, totalDues: 0, totalPaid: 7 }, 0, 7],
])(
  'a ticket tells what is due after promotions, discount and balances, and what was paid: %s',
  (_, document, totalDues, totalPaid) => {
    expect(withDues(document)).toMatchObject({ totalDues, totalPaid });
  },
);
