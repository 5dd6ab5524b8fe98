import type { SampleCompany } from '../../sample';
import type { KindName } from '../kinds';
import type { BookDocument } from '../types';

export type Enter = (
  kind: KindName,
  header: Partial<BookDocument>,
  lines?: BookDocument['lines'],
) => BookDocument;

/** Enters the first documents of an area. */
export type SampleDocuments = (company: SampleCompany, enter: Enter) => void;
