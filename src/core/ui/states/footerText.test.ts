import { footerText } from './footerText';

test.each([
  [120, 50, undefined, '请上滑加载内容'],
  [120, 120, undefined, '全部加载了'],
  [120, 150, '', '全部加载了'],
  [120, 50, '滑动到底了，没有请搜索', '滑动到底了，没有请搜索'],
  [0, 50, undefined, ''],
  [0, 0, '滑动到底了，没有请搜索', ''],
  [-1, 50, undefined, ''],
])('a list of %i rows grown to %i with the title %p ends in "%s"', (total, pageSize, title, words) => {
  expect(footerText(total, pageSize, title)).toBe(words);
});
