import type { NumberLike } from '@/core/numbers';

/** What the salesman made of the shelves: 1 after tidying, any other value before. */
interface TidyPicture {
  url?: string;
  type?: number;
}

/** One visit to a store, as the service keeps it. */
export interface VisitRecord {
  id: number;
  customerId: number;
  customerName?: string;
  /** Nothing for a customer who belongs to no line. */
  visitlineId?: number;
  visitlineName: string;
  /** Where the visit began: a position text and its address. */
  location?: string;
  address?: string;
  gateImgUrl?: string;
  inTime: string;
  /** Nothing while the visit is in progress. */
  outTime: string;
  note?: string;
  /** What a reader of the visit had to say. */
  commentText?: string;
  totalAmount?: NumberLike;
  /** The sales documents made during the visit. */
  businesses?: { id: number; code: string }[];
  displayImgList?: TidyPicture[];
  displayCapturings?: { img?: string; imgType?: NumberLike }[];
}

/** Photos of one kind: rows without a picture count, but show nothing. */
export interface PhotoRow {
  title: string;
  count: number;
  files: { url?: string }[];
}

export function photoRows({ displayImgList = [], displayCapturings = [] }: VisitRecord): PhotoRow[] {
  const rowOf = (title: string, files: { url?: string }[]) => ({ title, count: files.length, files });
  const tidied = displayImgList.filter(({ type }) => type === 1);
  const untidied = displayImgList.filter(({ type }) => type !== 1);
  const displays = displayCapturings.filter(({ imgType }) => Number(imgType) !== 1);
  return [
    rowOf('理货前拍照:', untidied),
    rowOf('理货后拍照:', tidied),
    rowOf(
      '陈列拍照:',
      displays.map(({ img }) => ({ url: img })),
    ),
  ];
}
