import { field, fill, inFlowerRoad, region, takePhoto, takePlace, uploaded } from './accountForms';
import { expect, test } from './fixtures';
import { choose, choosePhoto, press } from './hands';

test('the company: a record that did not load is never saved over, then changed and verified', async ({
  client,
  page,
}) => {
  await client.open('企业信息');
  await expect(page.getByText('郑州溪禾商贸有限公司')).toBeVisible();
  await expect(page.getByText('[未认证]')).toBeVisible();
  // A sign-in that ends later loads again what has failed.
  await page.waitForLoadState('networkidle');
  await client.answerNext('/company/center/detail', { status: 502 });
  await press(page, '编辑');
  await expect(page.getByText('接口没有正常返回502')).toBeVisible();
  await expect(page.getByRole('button', { name: '保存' })).toHaveCount(0);
  await press(page, '重新加载');
  await fill(page, { '人员规模（人）': '-1', '营业额（元）': '12,000', 公司描述: '饮品经销商' });
  await press(page, '保存');
  await expect(page.getByText('请输入员规模！').first()).toBeVisible();
  await field(page, '人员规模（人）').fill('30');
  await choose(page, '所属行业', '酒水');
  await page.getByRole('switch', { name: '是否展示业务员区域信息' }).click();
  await takePhoto(page, '企业照片');
  await page.getByRole('button', { name: '删除图片' }).first().click();
  await press(page, '确定');
  await client.answerNext('/company/center/update', { delay: 500 });
  await page.getByRole('button', { name: '保存' }).dblclick();
  await expect(page.getByText('修改成功')).toBeVisible();
  await expect(page.getByText('饮品经销商')).toBeVisible();
  const saved = await client.sent('/company/center/update');
  expect(saved).toHaveLength(1);
  expect(saved[0]).toMatchObject({
    ...region,
    name: '郑州溪禾商贸有限公司',
    workerSize: 30,
    vehicles: 9,
    turnover: 12000,
    industryType: '酒水',
    industryTypeIdList: ['3'],
    showSalesmanInfo: 0,
    validated: 0,
    ruleFile: null,
    companyImgList: [{ fileName: '车队.svg' }, uploaded('企业照片')],
  });

  await press(page, '认证');
  await press(page, '开始认证');
  await expect(page.getByText('请点击地址输入框后的图标进行定位！').first()).toBeVisible();
  await takePlace(page, '花园路');
  await press(page, '开始认证');
  await expect(page.getByText('请上传营业执照！').last()).toBeInViewport();
  await takePhoto(page, '营业执照');
  await choose(page, '认证商家', '门店');
  await choose(page, '门店类型', '批发门市');
  await press(page, '开始认证');
  await expect(page.getByText('你的认证流程已经开始,系统将于2个工作日内通知你认证结果！')).toBeVisible();
  expect(await client.sent('/company/center/authentication')).toEqual([
    {
      id: 1,
      name: '郑州溪禾商贸有限公司',
      contactor: '陈立国',
      phone: '0371-60000000',
      code: '',
      legal: '陈立国',
      legalCard: '410105198603120018',
      businessArea: '860',
      ...inFlowerRoad,
      type: 3,
      storeType: '6',
      legalCardFileList: [],
      businessLicenseFileList: [uploaded('营业执照')],
      warehousePhotoFileList: [],
      billPhotoFileList: [],
    },
  ]);
  await press(page, '认证');
  await expect(page.getByRole('button', { name: '认证审批中,返回' })).toBeVisible();
});

test('on a slow network a save waits for the photo, and its answer takes nobody away from where he went', async ({
  client,
  page,
}) => {
  await client.open('企业信息');
  await press(page, '编辑');
  await field(page, '公司描述').fill('饮品经销商');
  await client.answerNext('/common/file/upload/minio', { delay: 1500 });
  await client.answerNext('/company/center/update', { delay: 1500 });
  await choosePhoto(page, '公司制度');
  await press(page, '保存');
  await press(page, '返回');
  await press(page, '认证');
  await expect(page.getByText('修改成功')).toBeVisible();
  await expect(page.getByRole('button', { name: '开始认证' })).toBeVisible();
  expect(await client.sent('/company/center/update')).toMatchObject([{ ruleFile: uploaded('公司制度') }]);
});
