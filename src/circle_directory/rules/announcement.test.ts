/*
 * Checks the way from a stored or new announcement through the opened form to the body that is
 * sent, and the problems a form reports.
 */
import { announcementBody, announcementProblems, openedAnnouncement } from './announcement';

test('a stored announcement goes back as it came, a new one is published from today on', () => {
  // The end lies before the start, so the test also shows that the dates pass unchanged.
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
  for (const endDate of [undefined, '']) {
    const open = openedAnnouncement({ ...stored, endDate });
    expect([announcementProblems(open), announcementBody(open, 7).endDate]).toEqual([[], endDate]);
  }
  // Both dates of a new one are today, so comparing them with each other needs no fixed date.
  const fresh = openedAnnouncement();
  expect(announcementBody(fresh, 0)).toMatchObject({ id: null, status: 1, startDate: fresh.endDate });
  // Status 3 isn't 1, so the form opens as unpublished and sends 0, not the 3 it came with.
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
