/*
 * Holds the certificate types and builds what is sent when certificates are saved, for the company
 * itself and for its partners. A stored record is opened as a form with no missing fields, the
 * form is edited, and a body function compares it with the same stored record to find which files
 * are new and which went. That record therefore has to be passed again on saving, or removed files
 * go unnamed. splitFiles does the comparison for both the company's own certificates and the
 * partners' sets.
 */
import { type StoredFile, sentFile } from '@/core/storedFile';

/**
 * The order matters: askableTypes takes the first three entries by position.
 */
export const certificateTypes = [
  { id: 1, name: '营业执照' },
  { id: 2, name: '生产许可证' },
  { id: 3, name: '经营许可证' },
  { id: 4, name: '法人身份证' },
  { id: 5, name: '其他公司证件' },
] as const;

/** Those that another company can be asked for. */
export const askableTypes = certificateTypes.slice(0, 3);

/**
 * A missing id and 0 both mean that the service does not have the file yet.
 */
const isStored = ({ id }: StoredFile) => (id ?? 0) > 0;

/** What a save tells the service of a certificate's files. */
export function splitFiles(files: readonly StoredFile[], before: readonly StoredFile[]) {
  // Removal is judged by id against this list, so a stored file that is replaced by a new one
  // shows up once in removed and once in added.
  const kept = files.filter(isStored);
  return {
    kept,
    added: files.filter((file) => !isStored(file)).map(sentFile),
    removed: before.filter(isStored).flatMap(({ id = 0 }) => (kept.some((file) => file.id === id) ? [] : id)),
  };
}

export interface CompanyCertificate {
  id: number;
  type?: number;
  name?: string;
  endDate?: string;
  note?: string;
  backFiles?: StoredFile[];
}

interface CompanyCertificateForm {
  type?: number;
  name: string;
  endDate: string;
  note: string;
  files: readonly StoredFile[];
}

/**
 * Without a stored certificate this gives an empty form. The files array is the stored one itself,
 * so an edit has to make a new array or the later comparison finds no difference.
 */
export const openedCertificate = (stored?: CompanyCertificate): CompanyCertificateForm => ({
  type: stored?.type,
  name: stored?.name ?? '',
  endDate: stored?.endDate ?? '',
  note: stored?.note ?? '',
  files: stored?.backFiles ?? [],
});

export function ownCertificateBody(form: CompanyCertificateForm, stored?: CompanyCertificate) {
  const { type, name, endDate, note, files } = form;
  // What was kept is not sent: backFiles goes out empty, and delFileIds alone names the files that
  // went.
  const { added, removed } = splitFiles(files, stored?.backFiles ?? []);
  return {
    addFiles: added,
    backFiles: [],
    delFileIds: removed,
    certiNumber: '',
    endDate,
    id: stored?.id ?? null,
    name,
    note,
    type,
  };
}

/** The certificate of one type that the company keeps for a partner. */
interface PartnerCertificate {
  id?: number;
  endDate?: string;
  certFiles?: StoredFile[];
}

/**
 * Each type equals an id in certificateTypes; 4 has no section here. The field is the key in the
 * stored set, in the form and in the body alike.
 */
export const partnerSections = [
  { field: 'yyzzcert', type: 1, name: '营业执照', label: '营业执照：' },
  { field: 'scxkzcert', type: 2, name: '生产许可证', label: '生产许可证：' },
  { field: 'jyxkzcert', type: 3, name: '经营许可证', label: '经营许可证：' },
  { field: 'otherCert', type: 5, name: '其他公司证件', label: '其他证件：' },
] as const;

type SectionName = (typeof partnerSections)[number]['field'];

/** The certificates of one partner, by type. */
export interface PartnerCertificateSet extends Partial<Record<SectionName, PartnerCertificate>> {
  id: number;
  partnerId?: number;
  partnerName?: string;
  /** Of the partner's company, where it uses the platform too. */
  onlineId?: number;
  brandStr?: string;
}

export const partnerTypes = { supplier: 1, customer: 2, other: 3 } as const;

export interface SetForm {
  partnerId?: number;
  partnerName: string;
  sections: Record<SectionName, { endDate: string; files: readonly StoredFile[] }>;
}

/**
 * Object.fromEntries forgets which keys it was given, hence the cast; it holds because the map
 * runs over every section.
 */
const perSection = <Made>(make: (section: (typeof partnerSections)[number]) => Made) =>
  Object.fromEntries(partnerSections.map((section) => [section.field, make(section)])) as Record<
    SectionName,
    Made
  >;

export const openedSet = (stored?: PartnerCertificateSet): SetForm => ({
  partnerId: stored?.partnerId,
  partnerName: stored?.partnerName ?? '',
  sections: perSection(({ field }) => ({
    endDate: stored?.[field]?.endDate ?? '',
    files: stored?.[field]?.certFiles ?? [],
  })),
});

/** Sections without any file stay out of the body; nothing at all when none is left. */
export function partnerSetBody(
  { partnerId, partnerName, sections }: SetForm,
  partnerType: number,
  stored?: PartnerCertificateSet,
) {
  const entries = partnerSections.flatMap(({ field, type, name }) => {
    const { endDate, files } = sections[field];
    const { kept, added, removed } = splitFiles(files, stored?.[field]?.certFiles ?? []);
    // Removed files count too: a section whose last stored file was deleted has to go out, or the
    // deletion would never be told.
    if (kept.length + added.length + removed.length === 0) return [];
    const certificate = {
      certiNumber: null,
      certiType: type,
      certiTypeName: name,
      endDate,
      files: kept.map((file) => ({ id: file.id, ...sentFile(file) })),
      filesAdd: added,
      filesDel: removed,
      id: stored?.[field]?.id ?? null,
    };
    // The inner array is the pair of key and value; flatMap takes off only the outer one.
    return [[field, certificate] as const];
  });
  if (entries.length === 0) return undefined;
  return { partnerId, partnerName, partnerType, ...Object.fromEntries(entries) };
}

/** Sets of companies that are no partners are only ever new, with one picture for each type. */
export const otherSetBody = ({ partnerId, partnerName, sections }: SetForm) => ({
  partnerId: partnerId ?? '',
  partnerName,
  partnerType: partnerTypes.other,
  ...perSection(({ field }) => ({
    endDate: sections[field].endDate,
    files: [],
    filesAdd: sections[field].files.slice(0, 1).map((file) => ({ ...sentFile(file), id: '' })),
    filesDel: [],
  })),
});
