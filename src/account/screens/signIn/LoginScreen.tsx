import CircleX from 'lucide-react-native/icons/circle-x';
import Lock from 'lucide-react-native/icons/lock';
import MessageSquareText from 'lucide-react-native/icons/message-square-text';
import Phone from 'lucide-react-native/icons/phone';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useFields } from '@/core/forms';
import { openRoute } from '@/core/nav';
import { alertBox, Button, Field, Page, space, Txt, touch } from '@/core/ui';
import type { SignInMode } from '../../rules/signIn';
import { phoneField } from '../smsCode/phoneField';
import { SmsCodeButton } from '../smsCode/SmsCodeButton';
import { useSmsCode } from '../smsCode/useSmsCode';
import { WelcomeHead } from '../WelcomeHead';
import { ConsentRow } from './ConsentRow';
import { useSignIn } from './useSignIn';

export default function LoginScreen() {
  const [mode, setMode] = useState<SignInMode>('password');
  const [agreed, setAgreed] = useState(false);
  const form = useFields({ phone: '', password: '', captcha: '' });
  const code = useSmsCode({ path: '/portal/login/captcha', form });
  const { submit, busy } = useSignIn(form, mode, code);
  const signIn = () => {
    if (agreed) void submit();
    else alertBox({ text: '请您同意《用户协议》和《隐私政策》' });
  };
  const byPassword = mode === 'password';
  const phone = phoneField(form, form.field('phone', mode));

  return (
    <Page plain>
      <WelcomeHead title="欢迎登录Brisvane" top={64} />
      <View style={styles.page}>
        <View style={styles.fields}>
          <Field
            icon={Phone}
            label="手机号码"
            placeholder="请输入您的手机号码"
            {...phone}
            right={
              form.values.phone
                ? {
                    icon: CircleX,
                    label: '清空手机号码',
                    quiet: true,
                    onPress: () => {
                      form.change({ phone: '' });
                      phone.inputRef.current?.focus();
                    },
                  }
                : undefined
            }
          />
          {byPassword ? (
            <Field
              key="password"
              icon={Lock}
              label="密码"
              keyboard="password"
              placeholder="请输入密码"
              {...form.field('password')}
              onSubmit={signIn}
            />
          ) : (
            <View style={styles.code}>
              <View style={styles.fill}>
                <Field
                  icon={MessageSquareText}
                  label="验证码"
                  keyboard="smsCode"
                  placeholder="请输入验证码"
                  {...form.field('captcha')}
                  onSubmit={signIn}
                />
              </View>
              <SmsCodeButton code={code} disabled={busy} />
            </View>
          )}
        </View>
        <Pressable
          role="button"
          onPress={() => setMode(byPassword ? 'captcha' : 'password')}
          style={styles.link}
        >
          <Txt color="accent">{byPassword ? '手机号登录' : '密码登录'}</Txt>
        </Pressable>
        <Button title="登录" busy={busy} onPress={signIn} />
        <ConsentRow agreed={agreed} onChange={setAgreed} />
        <Pressable role="button" onPress={() => openRoute('忘记密码')} style={styles.forgotten}>
          <Txt color="ink2">忘记密码?</Txt>
        </Pressable>
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: space.m, paddingHorizontal: space.xl },
  fields: { gap: 14 },
  code: { flexDirection: 'row', gap: space.m },
  fill: { flex: 1 },
  link: { alignSelf: 'flex-end', justifyContent: 'center', minHeight: touch, marginVertical: 6 },
  forgotten: {
    alignSelf: 'center',
    justifyContent: 'center',
    minHeight: touch,
    marginTop: 'auto',
    paddingHorizontal: space.l,
  },
});
