import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { FormPage, useFields, useSubmit } from '@/core/forms';
import { replaceRoute } from '@/core/nav';
import type { Problem } from '@/core/problem';
import { CellField, Group, toast } from '@/core/ui';
import { type NewPasswordForm as Form, newPasswordBody } from '../../rules/newPassword';
import { phoneField } from '../smsCode/phoneField';
import { SmsCodeRow } from '../smsCode/SmsCodeRow';
import { useSmsCode } from '../smsCode/useSmsCode';

/** How the two ways to a new password differ. */
export interface NewPasswordKind {
  titles?: readonly [number: string, password: string];
  labels: Record<keyof Form, string>;
  placeholders: { password: string; passwordAgain: string };
  /** One eye shows both passwords. */
  reveal: boolean;
  problemsOf: (form: Form) => readonly Problem[];
  /** Milliseconds that the words of a failed check and of the success stay. */
  ms: number;
  done: string;
  refused: string;
  button: string;
}

const path = '/portal/reset/password';

export function NewPasswordForm({ kind }: { kind: NewPasswordKind }) {
  const { titles, labels, placeholders, ms } = kind;
  const [secret, setSecret] = useState(true);
  const form = useFields<Form>({ phone: '', captcha: '', password: '', passwordAgain: '' });
  const code = useSmsCode({ path: `${path}/captcha`, form, checkMs: ms });
  const { submit, busy } = useSubmit({
    checks: [() => form.point(kind.problemsOf(form.values))],
    checkMs: ms,
    send: async () => {
      await code.answered();
      return apiRequest(path, newPasswordBody(form.values));
    },
    on: { 0: () => toast.success(kind.done, ms) },
    next: () => replaceRoute('登录'),
    fallback: kind.refused,
  });
  return (
    <FormPage button={kind.button} busy={busy} onPress={submit}>
      <Group title={titles?.[0]}>
        <CellField
          label={labels.phone}
          placeholder="请输入手机号"
          {...phoneField(form, form.field('phone', 'captcha'))}
        />
        <SmsCodeRow label={labels.captcha} code={code} {...form.field('captcha', 'password')} />
      </Group>
      <Group title={titles?.[1]}>
        <CellField
          label={labels.password}
          placeholder={placeholders.password}
          keyboard="newPassword"
          secret={secret}
          onSecret={kind.reveal ? setSecret : undefined}
          {...form.field('password', 'passwordAgain')}
        />
        <CellField
          label={labels.passwordAgain}
          placeholder={placeholders.passwordAgain}
          keyboard="newPassword"
          secret={secret}
          {...form.field('passwordAgain')}
          onSubmit={submit}
        />
      </Group>
    </FormPage>
  );
}
