import { type Problem, problemsOf } from '@/core/problem';
import type { PhotoFile } from '../agreements/agreement';

/** The photo of one display, as it is filed. */
export interface PhotoRecord {
  storeName: string;
  visitId: string;
  /** 1 checked, 2 void; 0 waits. */
  valid: number;
  /** yyyy-MM */
  captureMonth: string;
  workerId?: number;
  workerName?: string;
  /** Counts the displays of a store. */
  code: string;
  style: string;
  brandId?: number;
  brandName: string;
  supplierId?: number;
  supplierName: string;
  position: string;
}

export interface FiledPhoto {
  id: number;
  storeName: string;
  valid?: number;
  captureMonth?: string;
  workerName: string;
  code: string;
  style?: string;
  brandName: string;
  supplierName: string;
  position?: string;
  img?: string;
  address?: string;
  createdTime: string;
}

/** What 清空 leaves: everything but who takes the photos. */
export const emptyRecord = (month: string) => ({
  ...{ storeName: '', visitId: '', valid: 0, captureMonth: month, code: '01', style: '' },
  ...{ brandId: undefined, brandName: '', supplierId: undefined, supplierName: '' },
  position: '',
});

/** The service reads the size of the file under `valid`. */
export const withPhoto = ({ url, name, suffix, size }: PhotoFile) => ({
  img: url,
  uploadImg: { valid: size, suffix, url, fileName: name },
});

/** Two digits, then as many as it needs; letters can't be counted on. */
export function nextCode(code: string): string {
  const next = Number(code) + 1;
  return Number.isNaN(next) ? '' : String(next).padStart(2, '0');
}

/** The next display of the same store. */
export const nextDisplay = ({ code }: PhotoRecord) => ({ code: nextCode(code), position: '' });

export const photoProblems = (record: PhotoRecord, photographed: boolean): Problem[] =>
  problemsOf(
    [!record.storeName.trim(), 'storeName', '门店名字为必填项，请填写！'],
    [!record.style, 'style', '陈列类型为必填项，请选择！'],
    [!record.brandId, 'brandId', '品牌为必填项，请选择！'],
    [!record.workerId, 'workerId', '业务员为必填项，请登录账号！'],
    [!photographed, 'img', '陈列照片为必填项，请上传！'],
  );
