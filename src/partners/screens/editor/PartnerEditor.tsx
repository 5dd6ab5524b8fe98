import { useState } from 'react';
import type { ApiResult, Ask } from '@/core/api';
import {
  type Check,
  FormPage,
  type Post,
  StoredOrNew,
  useFields,
  useLookups,
  useSubmit,
  useUnsavedForm,
} from '@/core/forms';
import { type LoginRecord, useLogin } from '@/core/login';
import { replaceRoute, useHeader, useRouteParams } from '@/core/nav';
import { AddressRows, useAddress } from '@/core/pickers';
import type { Problem } from '@/core/problem';
import { notLoaded } from '@/core/problem';
import { Group, NoteField } from '@/core/ui';
import { type Named, type PartnerValues, photosOf } from '../../rules/partner';
import { FormRowView } from './FormRowView';
import type { FormRow, ListName, Lists, PartnerForm } from './formRows';

/** What tells the form of a customer from that of a supplier. */
export interface PartnerFormKind {
  noun: '客户' | '供货商';
  button: string;
  /** The rows above and below those of the address, group by group. */
  above: readonly (readonly FormRow[])[];
  below: readonly (readonly FormRow[])[];
  removablePhotos: boolean;
  lookups: Readonly<Partial<Record<ListName, (ask: Ask) => Promise<ApiResult<Named[]>>>>>;
  blank: PartnerValues;
  /** What a new partner has until the user chooses otherwise. */
  defaults: (lists: Lists, user: Partial<LoginRecord>) => PartnerValues;
  load: (id: number) => Promise<ApiResult<PartnerValues>>;
  problems: (values: PartnerValues) => readonly Problem[];
  /** Which problem is said; all of them are marked. */
  speak: 'first' | 'last';
  save: (
    post: Post,
    form: PartnerForm,
    opened: { id: number; stored: PartnerValues },
  ) => Promise<ApiResult<unknown>>;
  onSaved?: () => void;
}

export function PartnerEditor({ kind }: { kind: PartnerFormKind }) {
  const { id = 0 } = useRouteParams<'新增客户'>();
  const choices = useLookups(kind.lookups);
  useHeader({ title: `${id > 0 ? '修改' : '新增'}${kind.noun}` });
  return (
    <StoredOrNew id={id} load={kind.load}>
      {(stored = kind.blank) => <EditedPartner kind={kind} id={id} stored={stored} choices={choices} />}
    </StoredOrNew>
  );
}

interface Props {
  kind: PartnerFormKind;
  /** 0 for a new partner. */
  id: number;
  stored: PartnerValues;
  choices: { lists: Lists; awaits: (name: ListName) => boolean; refilling: (check: Check) => Check };
}

function usePartnerForm({ kind, id, stored, choices: { lists, awaits } }: Props): PartnerForm {
  const isNew = id <= 0;
  const user = useLogin(({ login }) => login);
  const signedIn = useLogin(({ logined }) => logined === 1);
  const fields = useFields(stored);
  useUnsavedForm(fields.values !== stored);
  // The address and the photos keep their own values: this only tells the form that the user has changed them.
  const touch = () => fields.change({});
  const address = useAddress({ start: isNew ? 'position' : stored, onChange: touch });
  const [photos, setPhotos] = useState(() => photosOf(stored));
  const values = isNew ? { ...kind.defaults(lists, user), ...fields.values } : fields.values;
  return {
    isNew,
    fields: { ...fields, values },
    address,
    photos,
    setPhoto: (name, photo) => {
      setPhotos((before) => ({ ...before, [name]: photo }));
      touch();
    },
    removablePhotos: kind.removablePhotos,
    lists,
    lacksDefaults: () => isNew && (!signedIn || awaits('types')),
  };
}

function EditedPartner(props: Props) {
  const { kind, id, stored, choices } = props;
  const form = usePartnerForm(props);
  const { submit, busy } = useSubmit({
    checks: [
      choices.refilling(() => {
        const problems = kind.problems(form.fields.values);
        form.fields.point(problems);
        return problems.at(kind.speak === 'first' ? 0 : -1)?.text;
      }),
      () => form.lacksDefaults() && notLoaded,
    ],
    send: (post) => kind.save(post, form, { id, stored }),
    on: { 0: kind.onSaved },
    next: () => replaceRoute(`${kind.noun}列表`),
  });
  const groups = (rows: PartnerFormKind['above']) =>
    rows.map((group, index) => (
      <Group key={index} divided>
        {group.map(
          (row, place) =>
            (!row.when || row.when(form.fields.values)) && (
              <FormRowView key={place} form={form} row={row} below={group[place + 1]} />
            ),
        )}
      </Group>
    ));
  return (
    <FormPage button={kind.button} busy={busy} onPress={submit}>
      {groups(kind.above)}
      <Group>
        <AddressRows address={form.address} />
      </Group>
      {groups(kind.below)}
      <NoteField
        value={form.fields.values.note}
        placeholder="输入备注"
        lines={5}
        onChange={(note) => form.fields.change({ note })}
      />
    </FormPage>
  );
}
