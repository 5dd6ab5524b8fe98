import { day } from '../demo-service/clock';
import { expect, test } from './fixtures';
import { addPhoto, choose, press, pressTooSoon, type } from './hands';

test('a carrier is entered with what he offers, changed and deleted', async ({ client, page }) => {
  await client.open('物流公司');
  await expect(page.getByRole('button', { name: /中原快线物流/ })).toBeVisible();
  await press(page, '新增');
  await press(page, '完成');
  await expect(page.getByText('请选择物流类型').first()).toBeVisible();
  await type(page, '物流名称', '豫东专车');
  await type(page, '联系人', '贺建民');
  await type(page, '联系电话', '0371-63770099');
  await type(page, '地址', '货站街9号');
  await choose(page, '物流类型', '专车');
  await type(page, '车牌号', '豫A7K302');
  await press(page, '完成');
  await expect(page.getByText('请输入省市区').first()).toBeVisible();
  await page.getByRole('button', { name: /^省市区/ }).click();
  for (const name of ['河南省', '郑州市', '金水区'])
    await page.getByRole('dialog').getByText(name, { exact: true }).click();
  await expect(page.getByText('请输入省市区')).toHaveCount(0);
  await press(page, '完成');
  const carrier = page.getByRole('button', { name: /豫东专车/ });
  await expect(carrier).toBeVisible();
  const [body] = await client.sent('/logistics/company/save');
  expect(body).toMatchObject({
    logisticsCompany: {
      type: 2,
      phone: '0371-63770099',
      provinceId: '410000',
      countyId: '410105',
      location: '',
    },
    logisticsCompanyBusiList: [{ content1: '豫A7K302', content1Bigint: null }],
    drivingLicenceFile: {},
  });

  await carrier.click();
  await press(page, '详情');
  await expect(page.getByText('豫A7K302')).toBeVisible();
  await page.getByRole('button', { name: '返回' }).last().click();
  await carrier.click();
  await press(page, '删除');
  await press(page, '确定');
  await expect(carrier).toHaveCount(0);
});

test('a shipment goes out once, also after a lost answer, and gets a further carrier', async ({
  client,
  page,
}) => {
  await client.open('我的发货');
  await press(page, '新增');
  await press(page, '保存');
  await expect(page.getByText('请选择业务单据').first()).toBeVisible();
  await type(page, '业务单号：', 'XSDD');
  await press(page, '查找收发货人');
  await expect(page.getByText('没有找到该业务单据')).toBeVisible();
  const code = page.getByRole('textbox', { name: '业务单号：' });
  await code.fill(`XSCK${day(-40).slice(2).replaceAll('-', '')}0001`);
  await code.press('Enter');
  const receiver = page.getByRole('textbox', { name: '收货人：' });
  await expect(receiver).not.toHaveValue('');
  // Another document goes to somebody else.
  await code.fill(`XSCK${day(-39).slice(2).replaceAll('-', '')}0002`);
  await expect(receiver).toHaveValue('');
  await choose(page, '选择物流', '中原快线物流');
  await type(page, '物流单号：', 'W20261');
  await addPhoto(page, '物流单：', 'waybill.png');
  // It waits for the people of its document; what is typed meanwhile stands.
  await client.answerNext('/send/goods/get/contacts/by/business', { delay: 2500 });
  await press(page, '查找收发货人');
  await receiver.fill('谭师傅');
  await pressTooSoon(page, '保存');
  await expect(page.getByRole('textbox', { name: '收货地址：' })).not.toHaveValue('');
  await expect(receiver).toHaveValue('谭师傅');
  expect(await client.sent('/send/goods/save')).toEqual([]);
  await client.answerNext('/send/goods/save', { lose: true });
  await press(page, '保存');
  await expect(page.getByText(/接口请求出错/)).toBeVisible();
  await press(page, '保存');
  await expect(page.getByText('上次提交后没有收到答复')).toBeVisible();
  await press(page, '取消');
  expect(await client.sent('/send/goods/save')).toHaveLength(1);

  await client.open('新增物流单', { id: 1 });
  await choose(page, '选择物流', '小军专车');
  await type(page, '物流单号：', 'W20262');
  await press(page, '保存');
  await expect(page.getByRole('heading', { name: '我的发货' })).toBeVisible();
  await client.open('我的发货详情', { id: 1 });
  await expect(page.getByText('W20262')).toBeVisible();
});

test('what arrives is signed for and inspected; in the circle it can be refused', async ({
  client,
  page,
}) => {
  await client.open('我的收货');
  await page.getByRole('button', { name: /SH8801230/ }).click();
  await press(page, '收货');
  await type(page, '实运件数：', '11');
  await press(page, '返回');
  await press(page, '继续填写');
  // The service has signed; its answer gets lost.
  await client.answerNext('/receive/goods/sign', { lose: true });
  await press(page, '签收');
  await expect(page.getByRole('button', { name: '验货' })).toBeVisible();
  await press(page, '返回');
  await page.getByRole('button', { name: /SH8801230/ }).click();
  await press(page, '验货');
  await expect(page.getByRole('heading', { name: '验货' })).toBeVisible();
  const counts = page.getByRole('textbox', { name: '验收数量：' });
  await counts.first().fill('3');
  await press(page, '验货结束');
  await expect(counts.nth(1)).toBeFocused();
  await press(page, '返回');
  await press(page, '继续填写');
  for (const count of await counts.all()) await count.fill('3');
  await press(page, '验货结束');
  await expect(page.getByText('验货成功！')).toBeVisible();
  expect(await client.sent('/receive/goods/sign')).toEqual([
    { id: 101, actualNumber: '11', actualFreight: 86.5 },
  ]);

  await client.open('商圈我的收货');
  await page.getByRole('button', { name: /SH8801231/ }).click();
  await press(page, '收货');
  await type(page, '实运件数：', '');
  await page.keyboard.press('Escape');
  await press(page, '继续填写');
  await press(page, '确认收货');
  await expect(page.getByText('请完善验收单')).toBeVisible();
  await press(page, '拒绝收货');
  await expect(page.getByRole('button', { name: /SH8801231/ })).toContainText('客户拒签收');
});

test('a driver takes documents to their customers', async ({ client, page }) => {
  await client.open('配送管理');
  await press(page, '新增');
  await press(page, '完成');
  await expect(page.getByText('请选择送货人').first()).toBeVisible();
  await page.getByRole('button', { name: /^送货人/ }).click();
  await page.getByRole('dialog').getByText('马俊杰').click();
  await press(page, '选择单据');
  const chooser = page.getByRole('dialog');
  await chooser.getByRole('checkbox').first().click();
  await press(page, '确定');
  await expect(chooser).toHaveCount(0);
  await type(page, '重量(kg)', '12.5');
  await press(page, '完成');
  await expect(page.getByRole('heading', { name: '配送管理', exact: true })).toBeVisible();
  const item = page.getByRole('button', { name: /送货人：马俊杰/ });
  await expect(item).toContainText('12.5');
  await item.click();
  await press(page, '修改配送');
  await press(page, '客户收货');
  await expect(page.getByText('签收成功')).toBeVisible();
  // Nothing is left to do with it.
  await expect(item).toHaveCount(0);
  const [delivery] = await client.sent('/logistics/delivery/save');
  expect(delivery).toMatchObject({ workerName: '马俊杰', orderList: [{ weight: '12.5' }] });
});

test('a new receiving address never overwrites one whose change was given up', async ({ client, page }) => {
  await client.open('收货地址');
  await page.getByRole('button', { name: /孙磊/ }).click();
  await press(page, '修改');
  await type(page, '电话：', '13900000000');
  await press(page, '返回');
  await press(page, '放弃');
  await press(page, '新增');
  await type(page, '收货人：', '钱小雨');
  await press(page, '保存');
  await expect(page.getByRole('button', { name: /钱小雨/ })).toBeVisible();
  await expect(page.getByRole('button', { name: /孙磊/ })).toBeVisible();
  expect(await client.sent('/receive/address/save')).toEqual([
    { id: null, contact: '钱小雨', defaultAddr: 0 },
  ]);
});
