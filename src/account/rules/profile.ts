import { problemsOf } from '@/core/problem';
import type { SentAddress } from '@/core/regions';
import { type StoredFile, sentFile } from '@/core/storedFile';
import { type FormAddress, regionLevels } from './address';
import { type CardFile, cardSide } from './cardFile';

export const genders = [
  { value: 1, label: '男' },
  { value: 2, label: '女' },
  { value: 0, label: '未知' },
];

export const genderName = (gender: number | undefined): string =>
  genders.find(({ value }) => value === gender)?.label ?? '未知';

/** Who somebody is: what the profile and the identity check have in common. */
interface Identity {
  realname?: string;
  gender?: number;
  cardId?: string;
}

export interface Profile extends Identity {
  username?: string;
  /** 1 verified, 0 not. */
  validated?: number;
  iconFile?: StoredFile | null;
  companyName?: string;
}

export interface PersonalVerificationInfo extends Identity {
  /** 0 under review, 1 approved; with anything else the user may submit. */
  applyStatus?: number;
  certiFileVoList?: CardFile[] | null;
}

export interface IdentityForm {
  realname: string;
  cardId: string;
  gender: number;
}

export const identityForm = ({ realname, cardId, gender }: Identity): IdentityForm => ({
  realname: realname ?? '',
  cardId: cardId ?? '',
  gender: gender ?? 0,
});

export function identityProblems({ realname, cardId }: IdentityForm) {
  return problemsOf<keyof IdentityForm>(
    [!realname, 'realname', '请输入姓名！'],
    [!cardId, 'cardId', '请输入身份证号！'],
  );
}

export function profileProblems(
  form: IdentityForm,
  { ids, location }: Pick<FormAddress, 'ids' | 'location'>,
) {
  return [
    ...identityProblems(form),
    ...problemsOf<'address'>(
      [ids.length !== regionLevels, 'address', '请选择地址！'],
      [!location, 'address', '请通过地址选择定位！'],
    ),
  ];
}

/** The upload's type of photos of a person. */
export const personalPhoto = 4;

/** The photo as it is kept until another one is taken; a stored one without an address counts as empty texts. */
export const storedPhoto = ({ iconFile }: Profile): StoredFile | undefined =>
  iconFile
    ? { fileName: iconFile.fileName ?? '', suffix: iconFile.suffix ?? '', url: iconFile.url ?? '' }
    : undefined;

export const profileBody = (form: IdentityForm, address: SentAddress, photo: StoredFile | undefined) => ({
  ...form,
  ...address,
  location: address.location ?? '',
  iconFile: sentFile(photo ?? {}),
});

export const identityPhotos = ({ certiFileVoList }: PersonalVerificationInfo) => ({
  front: cardSide(certiFileVoList, 1),
  back: cardSide(certiFileVoList, 2),
});

export const identityBody = (form: IdentityForm, { front, back }: ReturnType<typeof identityPhotos>) => ({
  ...form,
  certiFileVoList: [
    { indx: 1 as const, ...sentFile(front ?? {}) },
    { indx: 2 as const, ...sentFile(back ?? {}) },
  ],
});

/** The words of the button under a submission that is under review or approved: it only leads back. */
export const reviewedIdentity: Partial<Record<number, string>> = {
  0: '认证审批中，返回',
  1: '已认证通过，返回',
};
