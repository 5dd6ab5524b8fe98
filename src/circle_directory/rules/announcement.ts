import { formatNow } from '@/core/dates';
import type { NumberLike } from '@/core/numbers';
import { problemsOf } from '@/core/problem';
import type { Article } from './posts';

/** What a company tells its customers or everybody. */
export interface Announcement extends Article {
  /** 1 the company's customers, 2 everybody. */
  showRange?: NumberLike;
  /** 1 while it is published. */
  status?: number;
}

export const ranges = [
  { value: '1', label: '客户' },
  { value: '2', label: '公开' },
];

export interface AnnouncementForm {
  title: string;
  content: string;
  showRange: string;
  startDate: string;
  endDate: string;
  published: boolean;
}

export function openedAnnouncement(stored?: Announcement): AnnouncementForm {
  const today = formatNow('yyyy-MM-dd');
  return {
    title: stored?.title ?? '',
    content: stored?.content ?? '',
    showRange: String(stored?.showRange ?? ''),
    startDate: stored?.startDate ?? today,
    endDate: stored?.endDate ?? today,
    published: !stored || stored.status === 1,
  };
}

export const announcementProblems = ({ title, startDate, endDate, showRange }: AnnouncementForm) =>
  problemsOf(
    [!title, 'title', '请输入标题！'],
    [!startDate, 'startDate', '请选择开始时间'],
    [!endDate, 'endDate', '请选择结束时间'],
    [!showRange, 'showRange', '请选择发布范围！'],
  );

export function announcementBody({ published, content, ...form }: AnnouncementForm, id: number) {
  return { ...form, content: content || undefined, id: id || null, status: published ? 1 : 0 };
}

/** Announcements are typed as plain text here and as HTML elsewhere: the lines of the former stay lines. */
export const shownContent = (content: string) =>
  /<[a-z][^>]*>/i.test(content) ? content : content.replace(/\r?\n/g, '<br>');
