/*
 * Takes a company's verification from its last submission to the next one: form and photos are
 * read from the record, checked, and put together as a body. Photos live apart from the form, one
 * for each key, and become lists again when sent. The check is stricter than the profile's: the
 * area must be filled and the place newly picked.
 */
import { problemsOf } from '@/core/problem';
import type { SentAddress } from '@/core/regions';
import { type StoredFile, sentFile } from '@/core/storedFile';
import { type FormAddress, regionLevels } from './address';
import { type CardFile, cardSide } from './cardFile';
import { isFigure } from './isFigure';
import { type Merchant, merchantBody } from './merchant';

/** A company's last submission for verification. */
export interface VerificationRecord extends Merchant {
  name?: string;
  contactor?: string;
  phone?: string;
  /** Unified social credit code. */
  code?: string;
  /** The legal representative. */
  legal?: string;
  legalCard?: string;
  businessArea?: number;
  /** 0 under review, 1 approved; with anything else the company may submit. */
  applyStatus?: number;
  /**
   * The two sides are told apart by indx, not by their position in the list.
   */
  legalCardFileList?: CardFile[] | null;
  businessLicenseFileList?: StoredFile[] | null;
  warehousePhotoFileList?: StoredFile[] | null;
  billPhotoFileList?: StoredFile[] | null;
}

export interface VerificationForm {
  name: string;
  contactor: string;
  phone: string;
  code: string;
  legal: string;
  legalCard: string;
  businessArea: string;
}

/**
 * The keys also make up the type of the photos. The required mark is only data here; the check
 * names the license itself.
 */
export const verificationPhotos = [
  { key: 'front', label: '法人身份证(正面)' },
  { key: 'back', label: '法人身份证(反面)' },
  { key: 'license', label: '营业执照', required: true },
  { key: 'warehouse', label: '企业仓库照片' },
  { key: 'bill', label: '单据照片' },
] as const;

type VerificationPhotos = Partial<Record<(typeof verificationPhotos)[number]['key'], StoredFile>>;

/**
 * A stored area of 0 comes back as an empty field and has to be typed again.
 */
export const verificationForm = (record: VerificationRecord): VerificationForm => ({
  name: record.name ?? '',
  contactor: record.contactor ?? '',
  phone: record.phone ?? '',
  code: record.code ?? '',
  legal: record.legal ?? '',
  legalCard: record.legalCard ?? '',
  businessArea: record.businessArea ? String(record.businessArea) : '',
});

/**
 * Only the first file of each list is kept, so any further ones are not sent back with the next
 * submission.
 */
export const storedPhotos = (record: VerificationRecord): VerificationPhotos => ({
  front: cardSide(record.legalCardFileList, 1),
  back: cardSide(record.legalCardFileList, 2),
  license: record.businessLicenseFileList?.[0],
  warehouse: record.warehousePhotoFileList?.[0],
  bill: record.billPhotoFileList?.[0],
});

/** A stored point is not enough: whoever submits takes the place from the map. */
export function verificationProblems(
  form: VerificationForm,
  { ids, text, location, picked }: FormAddress,
  photos: VerificationPhotos,
) {
  // The social credit code has no row and may stay empty. For the area, '' is refused although
  // isFigure accepts it, while a typed '0' passes.
  return problemsOf<keyof VerificationForm | 'address' | 'license'>(
    [!form.name, 'name', '请输入企业名称！'],
    [!form.contactor, 'contactor', '请输入企业联系人！'],
    [!form.phone, 'phone', '请输入企业联系电话！'],
    [!form.legal, 'legal', '请输入法人姓名！'],
    [!form.legalCard, 'legalCard', '请输入法人身份证！'],
    [!picked || !location, 'address', '请点击地址输入框后的图标进行定位！'],
    [ids.length < regionLevels, 'address', '请选择省市区'],
    [!text, 'address', '请选择地址'],
    [!form.businessArea || !isFigure(form.businessArea), 'businessArea', '请输入经营面积！'],
    [!photos.license?.url, 'license', '请上传营业执照！'],
  );
}

/**
 * A list of one or none: a photo without a url leaves no entry, so the services' lists hold no
 * empty files.
 */
const present = (file: StoredFile | undefined) => (file?.url ? [sentFile(file)] : []);

interface Verification {
  companyId?: number;
  form: VerificationForm;
  address: SentAddress;
  merchant: Merchant;
  photos: VerificationPhotos;
}

/**
 * Expects a form that has passed the check. The area goes out as the text that was typed, '12.5'
 * and not 12.5. The type is added by hand because merchantBody returns only the field that belongs
 * to it.
 */
export function verificationBody({ companyId, form, address, merchant, photos }: Verification) {
  const { front, back, license, warehouse, bill } = photos;
  return {
    id: companyId,
    ...form,
    ...address,
    type: merchant.type,
    ...merchantBody(merchant),
    legalCardFileList: [
      ...present(front).map((file) => ({ indx: 1 as const, ...file })),
      ...present(back).map((file) => ({ indx: 2 as const, ...file })),
    ],
    businessLicenseFileList: present(license),
    warehousePhotoFileList: present(warehouse),
    billPhotoFileList: present(bill),
  };
}

/** The words of the button under a submission that is under review or approved: it only leads back. */
export const reviewedCompany: Partial<Record<number, string>> = {
  0: '认证审批中,返回',
  1: '认证通过，返回',
};
