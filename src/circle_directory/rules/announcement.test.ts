import { announcementBody, announcementProblems, openedAnnouncement, shownContent } from './announcement';

test('a stored announcement goes back as it came, a new one is published from today on', () => {
  const stored = {
    id: 7,
    title: '放假',
    startDate: '2026-01-02',
    endDate: '2026-01-01',
    showRange: 2,
    status: 1,
  };
  expect(announcementBody(openedAnnouncement(stored), 7)).toEqual({
    ...stored,
    showRange: '2',
    content: undefined,
  });
  const fresh = openedAnnouncement();
  expect(announcementBody(fresh, 0)).toMatchObject({ id: null, status: 1, startDate: fresh.endDate });
  expect(announcementBody(openedAnnouncement({ ...stored, status: 3 }), 7).status).toBe(0);
  const emptied = { ...openedAnnouncement({ ...stored, content: '三天' }), content: '' };
  expect(announcementBody(emptied, 7).content).toBe('');
});

test('the title is asked for before the range, and blanks are a title', () => {
  const words = (form: object) =>
    announcementProblems({ ...openedAnnouncement(), ...form }).map(({ text }) => text);
  expect(words({})).toEqual(['请输入标题！', '请选择发布范围！']);
  expect(words({ title: ' ', showRange: '1' })).toEqual([]);
});

test.each([
  ['一行\n二行\r\n三行', '一行<br>二行<br>三行'],
  ['<p>一段\n同一段</p>', '<p>一段\n同一段</p>'],
  ['单价<5元\n数量>3', '单价&lt;5元<br>数量>3'],
  ['库存<b类\n请联系<zhang@x.cn>', '库存&lt;b类<br>请联系&lt;zhang@x.cn>'],
])('the lines of %j are shown as %j', (content, shown) => expect(shownContent(content)).toBe(shown));
