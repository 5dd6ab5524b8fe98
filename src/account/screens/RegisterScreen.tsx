/*
 * Registers a company or a person with one form. The chosen kind decides which name rows are
 * shown, which problems are looked for, which path is posted to and how the body is built. Text
 * values live in the form, while the address and the SMS code have hooks of their own that report
 * back to it. Sending runs the checks first, then waits for the code, then posts, and a success
 * leads to the login screen.
 */
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { FormPage, useFields, useSubmit } from '@/core/forms';
import { openRoute, replaceRoute } from '@/core/nav';
import { AddressRows, useAddress } from '@/core/pickers';
import { CellField, Group, PickerCell, Pointed, Txt, toast, touch } from '@/core/ui';
import {
  enterpriseBody,
  isMerchant,
  personBody,
  type RegistrationForm,
  registrationKinds,
  registrationProblems,
} from '../rules/registration';
import { phoneField } from './smsCode/phoneField';
import { SmsCodeRow } from './smsCode/SmsCodeRow';
import { useSmsCode } from './smsCode/useSmsCode';
import { WelcomeHead } from './WelcomeHead';

/** Short captions keep their characters apart, without breaking between them. */
const spread = (caption: string) => [...caption].join('\u00a0');

/**
 * Holds the fields of both kinds at once, so a name typed for one kind is still there after
 * switching to the other and back.
 */
const empty: RegistrationForm = {
  kind: '',
  realname: '',
  name: '',
  contactor: '',
  phone: '',
  captcha: '',
  password: '',
  passwordAgain: '',
};

export default function RegisterScreen() {
  const form = useFields(empty);
  // Shared by both password rows, so they are hidden or revealed together; only the first row
  // carries the control that changes it.
  const [secret, setSecret] = useState(true);
  const merchant = isMerchant(form.values.kind);
  const address = useAddress({
    start: 'position',
    sent: { ids: 'zero', point: 'picked' },
    // The address is no text field of the form, so its changes have to be reported by hand for its
    // problem mark to be updated.
    onChange: () => form.mended('address'),
  });
  const code = useSmsCode({ path: '/portal/regist/captcha', form });
  const { submit, busy } = useSubmit({
    checks: [() => form.point(registrationProblems(form.values, address))],
    // Nothing is posted until `code.answered()` has resolved; if it rejects, the registration is
    // not sent.
    send: async (post) => {
      await code.answered();
      return merchant
        ? post('/portal/regist/enterprise', enterpriseBody(form.values, address.body()))
        : post('/portal/regist/person', personBody(form.values, address.body()));
    },
    on: { 0: () => toast.success('注册成功', 1000) },
    // Replaces this screen instead of opening on top of it, so the filled form does not stay
    // behind the login screen.
    next: () => replaceRoute('登录'),
    fallback: '注册失败',
    // A company's refusal stays up twice as long as a person's, 2000 against 1000.
    refuse: (words) => toast.fail(words, merchant ? 2000 : 1000),
  });

  // The second name given to `form.field` is where the return key leads. For a company the path is
  // name, contactor, phone, captcha, password, passwordAgain; for a person it starts at realname
  // and joins at phone. A new row has to be added to this chain by hand.
  return (
    <FormPage button="注册" busy={busy} onPress={submit}>
      <WelcomeHead title="欢迎注册Brisvane" top={24} />
      <Group>
        <Pointed problem={form.problemOf('kind')}>
          <PickerCell
            label="注册类型"
            required
            options={registrationKinds}
            value={form.values.kind}
            onPick={(kind) => form.change({ kind })}
          />
        </Pointed>
        {merchant ? (
          <>
            <CellField
              label="公司名称"
              required
              placeholder="请输入公司名称"
              {...form.field('name', 'contactor')}
            />
            <CellField
              label={spread('联系人')}
              required
              placeholder="请输入联系人"
              {...form.field('contactor', 'phone')}
            />
          </>
        ) : (
          <CellField
            label={spread('姓名')}
            required
            placeholder="请输入姓名"
            {...form.field('realname', 'phone')}
          />
        )}
      </Group>
      <Group>
        <CellField
          label={spread('手机号')}
          required
          placeholder="请输入手机号"
          {...phoneField(form, form.field('phone', 'captcha'))}
        />
        <SmsCodeRow label="手机验证码" required code={code} {...form.field('captcha', 'password')} />
      </Group>
      <Group>
        <CellField
          label="请输入新密码"
          required
          placeholder="请输入密码"
          keyboard="newPassword"
          secret={secret}
          onSecret={setSecret}
          {...form.field('password', 'passwordAgain')}
        />
        <CellField
          label="请确认新密码"
          required
          placeholder="请确认新密码"
          keyboard="newPassword"
          secret={secret}
          {...form.field('passwordAgain')}
        />
      </Group>
      <Group>
        <Pointed problem={form.problemOf('address')}>
          <AddressRows address={address} required />
        </Pointed>
      </Group>
      <Pressable role="link" onPress={() => openRoute('登录')} style={styles.login}>
        <Txt color="ink2">
          已有账号 <Txt color="accent">去登录</Txt>
        </Txt>
      </Pressable>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  login: { alignItems: 'center', justifyContent: 'center', minHeight: touch },
});
