import { emptied } from '../e2e/emptied';
import { everyRoute } from '../e2e/everyRoute';
import { open, startPhone } from './client';

startPhone(emptied);

test.each(everyRoute)('$name bears a service that leaves everything empty', async (route) => {
  expect((await open(route)).faults).toEqual([]);
});
