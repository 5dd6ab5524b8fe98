import { day, now } from '../../clock';
import { installationOf } from '../../installation';
import { addVisit } from '../field_work/visitRecords';
import { unvisited } from './debts';

test('a store is missing a visit until somebody goes there', () => {
  const { company } = installationOf('unvisited');
  const [first, ...others] = unvisited(company);
  if (!first) throw new Error('Every store was visited.');
  const visit = { customerId: first.id, workerId: 2, visitDate: day(0), inTime: now(), status: 0 } as const;
  addVisit(company, visit);
  expect(unvisited(company)).toEqual(others);
});
