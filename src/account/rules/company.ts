/*
 * Carries a company's profile through its edit form: stored record to texts, check of what was
 * typed, and body to send. The two key lists drive the form's type, its reading and the conversion
 * of figures, so form and body stay in step. The files and the values in Kept travel beside the
 * form, since it holds texts only. The check must come before the body, which turns figures into
 * numbers without looking at them.
 */
import { problemsOf } from '@/core/problem';
import type { SentAddress } from '@/core/regions';
import { type StoredFile, sentFile } from '@/core/storedFile';
import { type FormAddress, regionLevels } from './address';
import { isFigure } from './isFigure';
import { type Merchant, merchantBody } from './merchant';

export interface CompanyProfile extends Merchant {
  name?: string;
  /** 1 verified. */
  validated?: number;
  contactor?: string;
  phone?: string;
  /** The legal representative. */
  legal?: string;
  legalCard?: string;
  businessArea?: number;
  businessScope?: string;
  workerSize?: number;
  vehicles?: number;
  turnover?: number;
  demandGoods?: string;
  showSalesmanInfo?: number;
  website?: string;
  description?: string;
  investmentPolicy?: string;
  logoFile?: StoredFile | null;
  ruleFile?: StoredFile | null;
  companyImgList?: StoredFile[] | null;
}

/**
 * A key added here or to the figures must also exist in CompanyProfile; it then joins the form and
 * the body by itself.
 */
const texts = [
  'name',
  'contactor',
  'phone',
  'legal',
  'legalCard',
  'businessScope',
  'demandGoods',
  'website',
  'description',
  'investmentPolicy',
] as const;
const figures = ['businessArea', 'workerSize', 'vehicles', 'turnover'] as const;

type TextField = (typeof texts)[number];
type FigureField = (typeof figures)[number];
export type CompanyForm = Record<TextField | FigureField, string>;

interface CompanyFiles {
  logo?: StoredFile;
  rule?: StoredFile;
  photos: StoredFile[];
}

/**
 * The cast holds because every key in the list gets a value.
 */
const mapped = <Key extends string, Value>(keys: readonly Key[], read: (key: Key) => Value) =>
  Object.fromEntries(keys.map((key) => [key, read(key)])) as Record<Key, Value>;

/**
 * A figure of 0 shows as an empty field, like a missing one; 12 becomes '12' and -1 becomes '-1'.
 */
export const companyForm = (profile: CompanyProfile): CompanyForm => ({
  ...mapped(texts, (key) => profile[key] ?? ''),
  ...mapped(figures, (key) => (profile[key] ? String(profile[key]) : '')),
});

/**
 * A logo or rule without a url counts as none, while the photos are taken as they are, in their
 * order.
 */
export const companyFiles = ({ logoFile, ruleFile, companyImgList }: CompanyProfile): CompanyFiles => ({
  logo: logoFile?.url ? logoFile : undefined,
  rule: ruleFile?.url ? ruleFile : undefined,
  photos: companyImgList ?? [],
});

export function companyProblems(form: CompanyForm, { ids, text, location }: Omit<FormAddress, 'picked'>) {
  // The order of the rows decides which message comes first. An empty figure passes, since
  // Number('') is 0; '-1' and a text such as '很多', which gives NaN, do not.
  return problemsOf<keyof CompanyForm | 'address'>(
    [!form.name, 'name', '请输入姓名！'],
    [!form.contactor, 'contactor', '请输入企业联系人！'],
    [!form.phone, 'phone', '请输入企业联系电话！'],
    [!location, 'address', '请点击地址输入框后的图标进行定位！'],
    [ids.length < regionLevels, 'address', '请选择省市区'],
    [!text, 'address', '请选择地址'],
    [!isFigure(form.businessArea), 'businessArea', '请输入经营面积！'],
    [!isFigure(form.workerSize), 'workerSize', '请输入员规模！'],
    [!isFigure(form.vehicles), 'vehicles', '请输入车辆数量！'],
    [!isFigure(form.turnover), 'turnover', '请输入营业额！'],
    [!form.description, 'description', '请输入描述！'],
  );
}

interface Kept {
  merchant: Merchant;
  showSalesmanInfo: boolean;
  validated: number | undefined;
}

/**
 * Later spreads win: the numbers must follow the form to replace its texts, so '' goes out as 0
 * and '12.5' as 12.5. A text that isn't a number would become NaN, which JSON writes as null.
 */
export function companyBody(form: CompanyForm, address: SentAddress, files: CompanyFiles, kept: Kept) {
  return {
    gatePhoto: 0,
    logo: null,
    rule: null,
    pid: 0,
    ...form,
    ...mapped(figures, (key) => Number(form[key])),
    ...address,
    location: address.location ?? '',
    showSalesmanInfo: kept.showSalesmanInfo ? 1 : 0,
    validated: kept.validated,
    logoFile: files.logo?.url ? sentFile(files.logo) : null,
    ruleFile: files.rule?.url ? sentFile(files.rule) : null,
    companyImgList: files.photos.map(sentFile),
    ...merchantBody(kept.merchant),
  };
}
