import { formatDateyyyyMMdd } from '@/core/dates';
import type { NumberLike } from '@/core/numbers';
import { problemsOf } from '@/core/problem';
import type { Article } from './posts';

/** What a company tells its customers or everybody. */
export interface CircleAnnouncement extends Article {
  /** 1 the company's customers, 2 everybody. */
  showRange?: NumberLike;
  /** 1 while it is published. */
  status?: number;
}

export const ranges = [
  { value: '1', label: '客户' },
  { value: '2', label: '公开' },
];

interface AnnouncementForm {
  title: string;
  /** Nothing until it is typed: an emptied one is sent, so that the service forgets it too. */
  content?: string;
  showRange: string;
  /** Chosen once and for all: those of a stored one go back as they came. It may have no end. */
  startDate?: string;
  endDate?: string;
  published: boolean;
}

export function openedAnnouncement(stored?: CircleAnnouncement): AnnouncementForm {
  const today = formatDateyyyyMMdd();
  const { startDate, endDate } = stored ?? { startDate: today, endDate: today };
  return {
    title: stored?.title ?? '',
    content: stored?.content,
    showRange: String(stored?.showRange ?? ''),
    startDate,
    endDate,
    published: !stored || stored.status === 1,
  };
}

export const announcementProblems = ({ title, showRange }: AnnouncementForm) =>
  problemsOf([!title, 'title', '请输入标题！'], [!showRange, 'showRange', '请选择发布范围！']);

export const announcementBody = ({ published, ...form }: AnnouncementForm, id: number) => ({
  ...form,
  id: id || null,
  status: published ? 1 : 0,
});
