import { apiRequest } from '@/core/api';
import { StoredRecord, useRecord } from '@/core/forms';
import { useHeader, useRouteParams } from '@/core/nav';
import { IdentityCheck } from './IdentityCheck';
import { ProfileForm } from './ProfileForm';

function Editing() {
  useHeader({ title: '个人信息编辑' });
  const record = useRecord(() => apiRequest('/user/center/detail', {}));
  return <StoredRecord record={record}>{(profile) => <ProfileForm profile={profile} />}</StoredRecord>;
}

function Verifying() {
  useHeader({ title: '个人信息认证' });
  const record = useRecord(async () => {
    const reply = await apiRequest('/user/center/authentication/info', {});
    // Who has never submitted anything has no record.
    return { ...reply, item: reply.item ?? {} };
  });
  return <StoredRecord record={record}>{(stored) => <IdentityCheck record={stored} />}</StoredRecord>;
}

/** The person's profile, or with `type` 1 the check of his identity. */
export default function ProfileEditScreen() {
  const { type = 0 } = useRouteParams<'个人信息编辑'>();
  return type === 1 ? <Verifying /> : <Editing />;
}
