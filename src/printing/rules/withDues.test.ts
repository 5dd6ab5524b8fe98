import { withDues } from './forTicket';

test('a ticket tells what is due after promotions, discount and balances, and what was paid', () => {
  const order = {
    totalAmount: 279.5,
    fullCutAmount: 15,
    orientMoney: 4.5,
    subCost: 0.3,
    fund: 50,
    fees: 9.7,
  };
  expect(withDues({ ...order, paidMoney: 20 })).toMatchObject({ totalDues: 200, totalPaid: 20 });
  expect(withDues({ totalAmount: 10, paidMoney: null })).toMatchObject({ totalDues: 10, totalPaid: 0 });
});
