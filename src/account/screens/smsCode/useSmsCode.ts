import { useEffect, useRef, useState } from 'react';
import { apiRequest } from '@/core/api';
import { type Fields, useSubmit } from '@/core/forms';
import { codePause, secondsLeft } from '../../rules/countdown';
import { isPhone, plainPhone } from '../../rules/phone';

interface Options {
  path: '/portal/login/captcha' | '/portal/reset/password/captcha' | '/portal/regist/captcha';
  form: Fields<{ phone: string; captcha: string }>;
  /** Milliseconds that the words about a bad number stay. */
  checkMs?: number;
}

export interface SmsCode {
  /** Seconds until the next code can be asked for. */
  left: number;
  busy: boolean;
  ask: () => void;
  /** Resolves once the last request for a code has its answer: the form goes after it. */
  answered: () => Promise<unknown>;
}

/** Asks for codes by SMS. Lives in the screen, since the button may go and come back during a countdown. */
export function useSmsCode({ path, form, checkMs }: Options): SmsCode {
  const [endsAt, setEndsAt] = useState(0);
  const [left, setLeft] = useState(0);
  useEffect(() => {
    if (!endsAt) return;
    const timer = setInterval(() => {
      const now = secondsLeft(endsAt, Date.now());
      setLeft(now);
      if (now === 0) setEndsAt(0);
    }, 1000);
    return () => clearInterval(timer);
  }, [endsAt]);

  const { phone } = form.values;
  const asked = useRef<Promise<unknown>>(undefined);
  const { submit, busy } = useSubmit({
    checks: [
      () => !isPhone(phone) && form.point({ field: 'phone', text: '请输入正确格式手机号码获取验证码' }),
    ],
    checkMs,
    send: () => apiRequest(path, { phone: plainPhone(phone) }),
    on: {
      0: () => {
        setLeft(codePause);
        setEndsAt(Date.now() + codePause * 1000);
      },
    },
  });
  return {
    left,
    busy,
    ask: () => {
      asked.current = submit();
    },
    answered: async () => asked.current,
  };
}
