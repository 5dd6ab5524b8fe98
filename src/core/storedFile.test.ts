import { fileLabel, isPicture } from './storedFile';

test.each([
  ['certs/2026/licence.JPG', true, '查看 licence.JPG'],
  ['a/b/c.pdf', false, '查看 c.pdf'],
  ['blob:http://localhost:8320/5f2c-11', true, '查看 5f2c-11'],
])('%s can be drawn: %s', (url, drawn, label) => {
  expect(isPicture({ url })).toBe(drawn);
  expect(fileLabel({ url })).toBe(label);
  expect(fileLabel({ url, fileName: '检验明细.pdf' })).toBe('检验明细.pdf');
});
