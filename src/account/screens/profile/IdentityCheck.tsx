import { useState } from 'react';
import { FormPage, useFields, useSubmit } from '@/core/forms';
import { goBack, replaceRoute } from '@/core/nav';
import { PhotoField, toFile } from '@/core/pickers';
import { refresh } from '@/core/refresh';
import { Group, toast } from '@/core/ui';
import {
  identityBody,
  identityForm,
  identityPhotos,
  identityProblems,
  type PersonalVerificationInfo,
  personalPhoto,
  reviewedIdentity,
} from '../../rules/profile';
import { IdentityRows } from './IdentityRows';

const sides = [
  { side: 'front', label: '身份证正面' },
  { side: 'back', label: '身份证反面' },
] as const;

export function IdentityCheck({ record }: { record: PersonalVerificationInfo }) {
  const form = useFields(identityForm(record));
  const [photos, setPhotos] = useState(identityPhotos(record));
  const reviewed = reviewedIdentity[record.applyStatus ?? -1];
  const { submit, busy } = useSubmit({
    checks: [() => form.point(identityProblems(form.values))],
    send: (post) => post('/user/center/authentication', identityBody(form.values, photos)),
    on: {
      0: () => {
        toast.success('你的认证流程已开始，系统将于2工作日内通知你认证结果。', 2000);
        refresh('我的账户');
      },
    },
    next: () => replaceRoute('我的账户'),
  });
  return (
    <FormPage button={reviewed ?? '认证'} busy={busy} onPress={reviewed ? goBack : submit}>
      <Group>
        <IdentityRows form={form} />
      </Group>
      <Group divided>
        {sides.map(({ side, label }) => {
          const photo = photos[side];
          return (
            <PhotoField
              key={side}
              label={label}
              required
              type={personalPhoto}
              files={photo ? [photo] : []}
              onChange={([taken]) => setPhotos((before) => ({ ...before, [side]: taken }))}
              toFile={toFile}
              readOnly={!!reviewed}
            />
          );
        })}
      </Group>
    </FormPage>
  );
}
