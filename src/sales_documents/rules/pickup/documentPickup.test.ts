/*
 * Checks how a pick-up is validated and then turned into the entries of the register. One document
 * and one taker serve both steps.
 */
import { pickupBody, pickupProblems } from './documentPickup';

const taker = { id: 7, name: '孙磊' };
const document = { id: 31, code: 'XSCK1', workerId: 2, workerName: '李晓峰', note: '急' };

test('a pick-up names its documents, or has a note where there are none', () => {
  expect(pickupProblems({ documents: [document], note: '' })[0]?.text).toBe('请选择取单人');
  expect(pickupProblems({ taker, documents: [], note: '' })[0]?.text).toBe('没有单据时，请填写备注');
  // One space is enough of a note, since only an empty one is refused.
  expect(pickupProblems({ taker, documents: [], note: ' ' })).toEqual([]);

  // The document without an id yields no entry, and the typed note is dropped because documents
  // were chosen.
  expect(pickupBody({ taker, documents: [document, { code: 'XSCK2' }], note: '旧单' })).toEqual([
    {
      businessCode: 'XSCK1',
      businessId: 31,
      workerId: 2,
      workerName: '李晓峰',
      takerId: 7,
      takerName: '孙磊',
      note: '急',
    },
  ]);
  expect(pickupBody({ taker, documents: [], note: '旧单' })).toEqual([
    {
      businessCode: null,
      businessId: null,
      workerId: null,
      workerName: null,
      takerId: 7,
      takerName: '孙磊',
      note: '旧单',
    },
  ]);
});
