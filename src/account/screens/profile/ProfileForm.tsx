import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { FormPage, useFields, useSubmit } from '@/core/forms';
import { dispatch, getLoginState, login } from '@/core/login';
import { replaceRoute } from '@/core/nav';
import { AddressRows, PhotoField, toFile, useAddress } from '@/core/pickers';
import { CellField, Group, Pointed } from '@/core/ui';
import type { PersonalProfile } from '../../contract';
import { identityForm, personalPhoto, profileBody, profileProblems, storedPhoto } from '../../rules/profile';
import { useOnSaved } from '../useOnSaved';
import { IdentityRows } from './IdentityRows';

export function ProfileForm({ profile }: { profile: PersonalProfile }) {
  const form = useFields(identityForm(profile));
  const [photo, setPhoto] = useState(storedPhoto(profile));
  const address = useAddress({ start: profile, onChange: () => form.mended('address') });
  const saved = useOnSaved('我的账户', () => replaceRoute('我的账户'));
  const { submit, busy } = useSubmit({
    checks: [() => form.point(profileProblems(form.values, address))],
    send: () => apiRequest('/user/center/save', profileBody(form.values, address.body(), photo)),
    on: {
      ...saved,
      0: () => {
        saved[0]();
        const { logined, login: record } = getLoginState();
        // He may have signed out while the answer was on its way.
        const { realname } = form.values;
        if (logined) dispatch(login({ ...record, realname, photo: photo?.url }));
      },
    },
  });
  return (
    <FormPage button="保存" busy={busy} onPress={submit}>
      <Group>
        <PhotoField
          label="头像"
          type={personalPhoto}
          files={photo ? [photo] : []}
          onChange={([taken]) => setPhoto(taken)}
          toFile={toFile}
        />
        <CellField label="账号" readOnly value={profile.username ?? ''} />
        <IdentityRows form={form} />
      </Group>
      <Group>
        <Pointed problem={form.problemOf('address')}>
          <AddressRows address={address} required regionRequired={false} />
        </Pointed>
      </Group>
    </FormPage>
  );
}
