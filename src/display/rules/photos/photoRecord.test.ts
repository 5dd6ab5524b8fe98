/*
 * Pins how display codes count up, empty and lettered codes included.
 */
import { nextCode } from './photoRecord';

test.each([
  ['01', '02'],
  ['09', '10'],
  ['10', '11'],
  ['', '01'],
  ['A1', ''],
])('after display %p comes %p', (code, next) => expect(nextCode(code)).toBe(next));
