import { apiRequest, type UploadedFile } from '@/core/api';
import { formatDateyyyyMM } from '@/core/dates';
import { randomString } from '@/core/numbers';
import type { PhotoKind } from '@/core/pickers';
import { alertBox, scrollableAlert } from '@/core/ui';
import type { DistributorReport, RetailReport } from './contract';

/** Which display a photo shows, and where it was taken. */
export interface TakenFor {
  displayId: number;
  address: string;
  location: string;
  /** Corrections have none, and go one by one. */
  imgType?: 0;
}

/** Of the monthly checks. */
export const checkPhotos: PhotoKind<TakenFor> = {
  key: 'displayCheck',
  name: '陈列检查照片',
  type: 7,
  enter({ id, url, name, suffix }, { imgType, ...taken }) {
    const photo = { id, url, fileName: name, suffix };
    const uploadImg = imgType === undefined ? photo : [{ ...photo, imgType }];
    return apiRequest('/display/terminal/picture/upload', { ...taken, uploadImg });
  },
  async isEntered({ url }, { displayId }, sentAt) {
    const ids = [String(displayId)];
    // It stands in the month in which it was sent, which may be over by now.
    for (const displayDate of new Set([sentAt, Date.now()].map(formatDateyyyyMM))) {
      const { item, ...answer } = await apiRequest('/display/terminal/check/store/detail', {
        displayDate,
        ids,
      });
      const photos = item?.displayItemList?.flatMap(({ pictures = [] }) => pictures) ?? [];
      const isThere = photos.some((photo) => photo.url === url);
      if (answer.code !== 0 || isThere) return { ...answer, item: isThere };
    }
    return { code: 0, item: false };
  },
  event: '终端陈列检查',
  done: '拍照上传成功！',
};

/** A report before its photo is uploaded. */
export type Unfiled<Report> = Omit<Report, 'picture1Id' | 'pictureUrl'>;

const sayFailed = (why = '') => alertBox({ title: '警告', text: `图片上传失败\n${why}`.trim() });

/** What the photos of both inspections have in common. One sent again takes the place of the first. */
const inspection = {
  cut: { width: 300, height: 400 },
  missed: () => sayFailed(),
  refused: (words: string, what: 'file' | 'entry') =>
    what === 'file' ? sayFailed(words) : scrollableAlert('标记检核结果失败', words),
};

const filed = <Report extends object>(report: Report, { id, url }: UploadedFile) => ({
  ...report,
  picture1Id: id,
  pictureUrl: url,
});

export const distributorPhotos = {
  ...inspection,
  key: 'distributorDisplay',
  name: '经销商陈列照片',
  enter: (file, report) => apiRequest('/display/apply/distributor/inspect', filed(report, file)),
  event: '经销商陈列',
  keyOf: ({ displayApplyId, displaySalesmanId, checkIndex, displayStyleId, code }) =>
    [displayApplyId, displaySalesmanId, checkIndex, displayStyleId, code].join(),
} satisfies PhotoKind<Unfiled<DistributorReport>>;

export const retailPhotos = {
  ...inspection,
  key: 'storeDisplay',
  name: '门店陈列照片',
  enter: (file, report) => apiRequest('/display/apply/retail/inspect', filed(report, file)),
  event: '门店陈列',
  keyOf: ({ retailApplyId, checkMonth, retailDisplayStyleId, code }) =>
    [retailApplyId, checkMonth, retailDisplayStyleId, code].join(),
} satisfies PhotoKind<Unfiled<RetailReport>>;

/** Not a time: clocks of phones are set back. */
export const thisStart = randomString(12);

/** Of a form that is saved later, together with them. No form outlives the client. */
export const formPhotos: PhotoKind<{ form: string; place: string; start: string }> = {
  key: 'displayForm',
  name: '陈列照片',
  type: 7,
  keyOf: ({ place }) => place,
  isOver: ({ start }) => start !== thisStart,
};

export const displayPhotos = [checkPhotos, distributorPhotos, retailPhotos, formPhotos];
