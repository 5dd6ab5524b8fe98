/*
 * Checks the registration form and builds the body for a person or for a company. One form holds
 * the fields of both, and the kind decides which name is required. The kind is a text throughout,
 * '0' for a person and otherwise the id of a merchant type, and turns into a number only in the
 * company's body.
 */
import { shTP } from '@/core/dictionaries';
import { problemsOf } from '@/core/problem';
import type { SentAddress } from '@/core/regions';
import { type FormAddress, regionLevels } from './address';
import { isPhone, plainPhone } from './phone';

const person = '0';

/** A person, or one of the merchant types. */
export const registrationKinds = [
  { value: person, label: '个人' },
  ...shTP.map(({ id, name }) => ({ value: String(id), label: name })),
];

export interface RegistrationForm {
  kind: string;
  realname: string;
  name: string;
  contactor: string;
  phone: string;
  captcha: string;
  password: string;
  passwordAgain: string;
}

/** The form shows a person's fields until another kind is chosen. */
export const isMerchant = (kind: string): boolean => kind !== '' && kind !== person;

export function registrationProblems(form: RegistrationForm, address: Pick<FormAddress, 'ids' | 'text'>) {
  const { kind, realname, name, phone, captcha, password, passwordAgain } = form;
  // The two name rows exclude each other through isMerchant. The contactor is not checked and may
  // go out empty, and a missing location is no problem here.
  return problemsOf<keyof RegistrationForm | 'address'>(
    [!kind, 'kind', '请选择注册类型'],
    [!isMerchant(kind) && !realname, 'realname', '请输入姓名'],
    [isMerchant(kind) && !name, 'name', '请输入企业名字'],
    [!isPhone(phone), 'phone', '请输入正确手机号'],
    [!captcha, 'captcha', '请输入验证码'],
    [!password, 'password', '请输入密码'],
    [!passwordAgain, 'passwordAgain', '请输入密码确认'],
    [password !== passwordAgain, 'passwordAgain', '两次密码不一致'],
    [address.ids.length < regionLevels, 'address', '请选择省市区'],
    [!address.text, 'address', '请填写地址'],
  );
}

/**
 * The kind is not sent, and neither are the company's name and contactor.
 */
export function personBody(form: RegistrationForm, address: SentAddress) {
  const { realname, captcha, password, passwordAgain } = form;
  const phone = plainPhone(form.phone);
  return { ...address, captcha, password, passwordAgain, phone, username: phone, realname };
}

/** The service takes the region of a company by its ids alone. */
export function enterpriseBody(form: RegistrationForm, address: SentAddress) {
  const { kind, name, contactor, captcha, password, passwordAgain } = form;
  // Taking the three names out leaves the ids, the street address and the location in the rest.
  const { province, city, county, ...ids } = address;
  const phone = plainPhone(form.phone);
  // Needs the kind of a merchant: '2' becomes 2, but an empty kind would become 0.
  return { ...ids, captcha, contactor, password, name, passwordAgain, phone, type: Number(kind) };
}
