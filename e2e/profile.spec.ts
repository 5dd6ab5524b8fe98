import { field, inFlowerRoad, takePhoto, takePlace, uploaded } from './accountForms';
import { expect, test } from './fixtures';
import { choose, press } from './hands';

test('the profile: changed with photo and map point, then sent for verification', async ({
  client,
  page,
}) => {
  await client.open('我的');
  await press(page, '个人中心');
  await press(page, '我的账户');
  await press(page, '编辑');
  await takePhoto(page, '头像');
  await field(page, '姓名').fill('');
  await press(page, '保存');
  await expect(field(page, '姓名')).toBeFocused();
  await field(page, '姓名').fill('陈立新');
  await choose(page, '性别', '未知');
  await takePlace(page, '花园路');
  await press(page, '保存');
  await expect(page.getByText('修改成功')).toBeVisible();
  const identity = { realname: '陈立新', gender: 0, cardId: '410105198603120018' };
  expect(await client.sent('/user/center/save')).toEqual([
    { ...identity, ...inFlowerRoad, iconFile: uploaded('头像') },
  ]);
  await expect(page.getByText('陈立新').last()).toBeVisible();

  await press(page, '认证');
  await takePhoto(page, '身份证反面');
  await press(page, '认证');
  await expect(page.getByText('你的认证流程已开始，系统将于2工作日内通知你认证结果。')).toBeVisible();
  expect(await client.sent('/user/center/authentication')).toEqual([
    { ...identity, certiFileVoList: [{ indx: 1 }, { indx: 2, ...uploaded('身份证反面') }] },
  ]);
  await press(page, '认证');
  await press(page, '认证审批中，返回');

  // Back leads up: the personal centre, then the tab, with the new photo and name.
  await press(page, '返回');
  await expect(page.getByText('退出登录')).toBeVisible();
  await press(page, '返回');
  await expect(page.locator('img[src*="/upload/"]').first()).toBeVisible();
  await expect(page.getByText('陈立新')).toBeVisible();
});
