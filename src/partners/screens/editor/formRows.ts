import type { ComponentType } from 'react';
import type { Fields, TextName } from '@/core/forms';
import type { Address } from '@/core/pickers';
import type { CellFieldProps } from '@/core/ui';
import type { Named, PartnerValues, PhotoName, Photos } from '../../rules/partner';

/** What the rows of the form work on. */
export interface PartnerForm {
  isNew: boolean;
  fields: Fields<PartnerValues>;
  address: Address;
  photos: Photos;
  setPhoto: (name: PhotoName, photo: Photos[PhotoName]) => void;
  /** Whether a photo can be taken away, not only replaced. */
  removablePhotos: boolean;
  lists: Lists;
  /** What a new partner has until the user chooses otherwise is still on its way. */
  lacksDefaults: () => boolean;
}

export type ListName = 'workers' | 'types' | 'levels' | 'industries' | 'visitLines';
export type Lists = Readonly<Partial<Record<ListName, readonly Named[]>>>;

interface Conditional {
  /** For some partners only. */
  when?: (values: PartnerValues) => boolean;
}

interface Row extends Conditional {
  label: string;
  required?: boolean;
}

type More = Pick<CellFieldProps, 'keyboard' | 'placeholder' | 'unit'>;

export interface TextRow extends Row, More {
  text: TextName<PartnerValues>;
  tidy?: (text: string) => string;
  /** A text that does not pass leaves the field as it was. */
  takes?: { test: (text: string) => boolean; refusal: string };
}

/** A value chosen from one column. */
export interface ChoiceRow extends Row {
  /** Where a failed check finds the row. */
  choice: keyof PartnerValues;
  list: ListName | readonly Named[];
  chosen: (values: PartnerValues) => Partial<Named> | undefined;
  choose: (chosen: Named) => Partial<PartnerValues>;
}

export interface SwitchRow extends Row {
  on: 'publish' | 'createUser';
  /** 1 once it can't be switched off any more. */
  done: 'publishStatus' | 'createUserStatus';
}

export interface PhotoRow extends Row {
  photo: PhotoName;
}

/** Rows that only one kind of partner has. */
interface OwnRow extends Conditional {
  Own: ComponentType<{ form: PartnerForm }>;
}

export type FormRow = TextRow | ChoiceRow | SwitchRow | PhotoRow | OwnRow;
