import { signatureOf } from '../src/core/api/signature';
import { identityFault, newEcho } from './identity';

const token = 'a1B2'.repeat(8);
const headers = {
  'brisvane-type': 'brisvane-mobile',
  'brisvane-token': token,
  'brisvane-sign': signatureOf(token),
  bsv_client_version: '1.1.5',
};

test.each([
  ['a client that has just started', {}, undefined],
  ['one that sends back what it was given', { antirepeat: newEcho(token) }, undefined],
  ['a value that was given to another installation', { antirepeat: newEcho('other') }, '请求已失效，请重试'],
  ['an empty value', { antirepeat: '' }, '请求已失效，请重试'],
  ['a signature of another token', { 'brisvane-sign': signatureOf('other') }, '设备签名不正确'],
  ['no device token yet', { 'brisvane-token': '', 'brisvane-sign': '' }, '缺少设备标识'],
  ['no version', { bsv_client_version: undefined }, '缺少客户端版本'],
])('%s', (_, changed, fault) => {
  expect(identityFault({ ...headers, ...changed })).toBe(fault);
});
