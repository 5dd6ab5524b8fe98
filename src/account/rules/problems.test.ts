/*
 * Checks the order in which the forms report their problems, as a user meets them who repairs one
 * thing after another. Each test hands heard a start, a list of steps and a check; heard merges
 * the changes into one growing form and compares the first problem's text after each step.
 * Reordering the rows of a check therefore breaks these tests even if its conditions stay the
 * same.
 */
import type { FormAddress } from './address';
import { companyForm, companyProblems } from './company';
import { changeProblems, forgottenProblems } from './newPassword';
import { identityForm, profileProblems } from './profile';
import { registrationProblems } from './registration';
import { signInProblems } from './signIn';
import { verificationForm, verificationProblems } from './verification';

const phone = '138 0000 0001';
/**
 * The third id is null and still counts as a level, because the checks look at the length of ids
 * and not at its content.
 */
const located: FormAddress = {
  ids: ['410000', '410100', null],
  text: '经三路66号',
  location: '34.79,113.67',
  picked: true,
};
const nowhere: FormAddress = { ids: [], text: '', location: '', picked: false };

/** Steps that repair a form one by one, with what the user hears after each. */
type Steps<Form> = [change: Partial<Form>, said: string | undefined][];

/**
 * Only the first problem is compared, and undefined means that none is left.
 */
function heard<Form extends object>(
  start: Form,
  steps: Steps<Form>,
  check: (form: Form) => readonly { text: string }[],
) {
  let form = start;
  for (const [change, said] of steps) {
    // The merge is shallow and lasts for the steps that follow. A step that changes a nested form
    // or address must give the whole object, not just the changed field.
    form = { ...form, ...change };
    expect(check(form)[0]?.text).toBe(said);
  }
}

// The short number '138' is not faulted until the password is there, because the rows for empty
// fields come first.
test('signing in', () => {
  const empty = { phone: '', password: '', captcha: '' };
  heard(
    empty,
    [
      [{}, '请输入手机号和密码'],
      [{ phone: '138' }, '请输入手机号和密码'],
      [{ password: 'x' }, '手机号格式不正确请重新输入'],
      [{ phone }, undefined],
    ],
    (form) => signInProblems('password', form),
  );
  // With a captcha expected, a filled password doesn't help: the mode picks the field that is
  // checked.
  expect(signInProblems('captcha', { ...empty, phone, password: 'x' })[0]?.text).toBe('请输入手机号和验证码');
});

const noPassword = { phone: '', captcha: '', password: '', passwordAgain: '' };

// The number '138' is wrong from the second step on, but is reported only when the passwords
// agree.
test('a forgotten password: all filled, then the passwords, then the number', () => {
  heard(
    noPassword,
    [
      [{}, '手机号，手机验证码，新密码，确认新密码 不能为空！'],
      [{ phone: '138', captcha: '1', password: 'a' }, '手机号，手机验证码，新密码，确认新密码 不能为空！'],
      [{ passwordAgain: 'b' }, '新密码和确认新密码输入值不一致，请修改！'],
      [{ passwordAgain: 'a' }, '手机号格式不正确,请重新输入手机号！'],
      [{ phone }, undefined],
    ],
    forgottenProblems,
  );
});

// The empty repetition and the wrong one are told the same, as one comparison covers both.
test('changing the password: field by field', () => {
  heard(
    noPassword,
    [
      [{}, '请输入正确手机号'],
      [{ phone }, '请输入验证码！'],
      [{ captcha: '1' }, '请输入新密码！'],
      [{ password: 'a' }, '确认密码一致！'],
      [{ passwordAgain: 'b' }, '确认密码一致！'],
      [{ passwordAgain: 'a' }, undefined],
    ],
    changeProblems,
  );
});

// The second and third steps fill the name of the other kind on purpose: a person's form must not
// accept the company's name, nor the other way round.
test('registration', () => {
  heard(
    { ...noPassword, kind: '', realname: '', name: '', contactor: '', address: nowhere },
    [
      [{}, '请选择注册类型'],
      [{ kind: '0', name: '溪禾' }, '请输入姓名'],
      [{ kind: '2', name: '', realname: '陈' }, '请输入企业名字'],
      [{ name: '溪禾', realname: '' }, '请输入正确手机号'],
      [{ phone }, '请输入验证码'],
      [{ captcha: '1' }, '请输入密码'],
      [{ password: 'a' }, '请输入密码确认'],
      [{ passwordAgain: 'b' }, '两次密码不一致'],
      [{ passwordAgain: 'a' }, '请选择省市区'],
      [{ address: { ...located, text: '' } }, '请填写地址'],
      [{ address: located }, undefined],
    ],
    ({ address, ...form }) => registrationProblems(form, address),
  );
});

// The region is asked for before the location, so nowhere, which lacks both, is told to choose an
// address.
test('the profile', () => {
  heard(
    { form: identityForm({}), address: nowhere },
    [
      [{}, '请输入姓名！'],
      [{ form: identityForm({ realname: '陈' }) }, '请输入身份证号！'],
      [{ form: identityForm({ realname: '陈', cardId: '41' }) }, '请选择地址！'],
      [{ address: { ...located, location: '' } }, '请通过地址选择定位！'],
      [{ address: located }, undefined],
    ],
    ({ form, address }) => profileProblems(form, address),
  );
});

test('the company', () => {
  // The three figures of -1 become '-1' in the form and are refused one by one. The area is left
  // out, turns into '' and passes as 0, so the staff size is the first figure to be reported.
  const named = companyForm({
    name: '溪禾',
    contactor: '陈',
    phone: '0371',
    workerSize: -1,
    vehicles: -1,
    turnover: -1,
  });
  // Clearing a figure repairs it as well as a number does. The area has the first row of the
  // figures, so '100平' is heard as soon as it is typed.
  heard(
    { form: companyForm({}), address: nowhere },
    [
      [{}, '请输入姓名！'],
      [{ form: { ...named, contactor: '' } }, '请输入企业联系人！'],
      [{ form: { ...named, phone: '' } }, '请输入企业联系电话！'],
      [{ form: named }, '请点击地址输入框后的图标进行定位！'],
      [{ address: { ...located, ids: ['410000'] } }, '请选择省市区'],
      [{ address: { ...located, text: '' } }, '请选择地址'],
      [{ address: located }, '请输入员规模！'],
      [{ form: { ...named, workerSize: '很多' } }, '请输入员规模！'],
      [{ form: { ...named, workerSize: '12' } }, '请输入车辆数量！'],
      [{ form: { ...named, workerSize: '', vehicles: '0' } }, '请输入营业额！'],
      [
        { form: { ...named, workerSize: '', vehicles: '', turnover: '', businessArea: '100平' } },
        '请输入经营面积！',
      ],
      [{ form: { ...named, workerSize: '', vehicles: '', turnover: '' } }, '请输入描述！'],
      [{ form: { ...named, workerSize: '', vehicles: '', turnover: '', description: '饮品' } }, undefined],
    ],
    ({ form, address }) => companyProblems(form, address),
  );
});

test('the verification of a company: a stored point does not count', () => {
  // The area is missing here and stays '', which this check refuses, unlike the one for the
  // company's profile.
  const form = verificationForm({
    name: '溪禾',
    contactor: '陈',
    phone: '0371',
    legal: '陈',
    legalCard: '41',
  });
  // The address with picked set to false has its region, text and location, so the message can
  // only come from the missing pick. The last step needs no more than a license with a url.
  heard(
    { form: verificationForm({}), address: nowhere, photos: {} },
    [
      [{}, '请输入企业名称！'],
      [{ form: { ...form, contactor: '' } }, '请输入企业联系人！'],
      [{ form: { ...form, phone: '' } }, '请输入企业联系电话！'],
      [{ form: { ...form, legal: '' } }, '请输入法人姓名！'],
      [{ form: { ...form, legalCard: '' } }, '请输入法人身份证！'],
      [{ form, address: { ...located, picked: false } }, '请点击地址输入框后的图标进行定位！'],
      [{ address: { ...located, ids: [] } }, '请选择省市区'],
      [{ address: { ...located, text: '' } }, '请选择地址'],
      [{ address: located }, '请输入经营面积！'],
      [{ form: { ...form, businessArea: '100平' } }, '请输入经营面积！'],
      [{ form: { ...form, businessArea: '12.5' } }, '请上传营业执照！'],
      [{ photos: { license: { url: '/1.jpg' } } }, undefined],
    ],
    ({ form: filled, address, photos }) => verificationProblems(filled, address, photos),
  );
});
