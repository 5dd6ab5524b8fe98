import { apiRequest, postOnce } from '@/core/api';
import { formatNow } from '@/core/dates';
import type { PhotoKind } from '@/core/pickers';
import type { TidyType } from './contract';

/** Of the shelves, before and after the salesman tidied them. */
export const tidyPhotos: PhotoKind<{ visitingId: number; type: TidyType }> = {
  key: 'tidiedShelves',
  name: '理货照片',
  enter: ({ url, suffix, name }, { visitingId, type }) =>
    postOnce('/visiting/picturing', { visitingId, type, picture: { url, suffix, fileName: name } }),
  async isEntered({ url }, { visitingId }) {
    const { item = [], ...answer } = await apiRequest('/visiting/picturing/detail', { visitingId });
    return { ...answer, item: item.some(({ picture }) => picture?.url === url) };
  },
  event: '理货照片',
};

const today = () => formatNow('yyyy-MM-dd');

/** Of the door of a store whose visit is about to begin. */
export const doorPhotos: PhotoKind<{ customerId: number; day: string }> = {
  key: 'storeDoor',
  name: '门头照片',
  keyOf: ({ customerId }) => String(customerId),
  // One that was left over on another day shows nothing of today.
  isOver: ({ day }) => day !== today(),
};

export const visitPhotos = [tidyPhotos, doorPhotos];
