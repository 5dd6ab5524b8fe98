/*
 * Runs the rules for companies, shipments, receipts, inspections and deliveries on plain objects,
 * without screens or requests. The company tests go the whole way from a stored record through
 * `openedCompany` to the body of `companyBody`. Where only the first problem is looked at, the
 * order of the checks is part of what is tested. `toMatchObject` passes over additional keys;
 * `toEqual` is used where an extra key would be wrong.
 */
import { deliveryProblems, mayTypeMeasure, withDocuments } from './delivery';
import { type CompanyForm, companyBody, companyProblems, openedCompany } from './logisticsCompany';
import {
  contactsOf,
  inspectionBody,
  inspectionProblems,
  newShipment,
  receiptProblem,
  shipmentBody,
  shipmentProblems,
  shortfall,
  stateName,
} from './shipment';

const address = {
  names: ['河南省', '郑州市'],
  ids: ['410000', '410100'],
  text: '经三路1号',
  location: '34.7,113.6',
};
/**
 * `34.7` lacks its second coordinate, so it is no position and is sent as an empty `location`.
 */
const nowhere = { names: [], ids: [], text: '', location: '34.7' };
/**
 * Opens a stored company of the given type; phone, contactor and address stay empty, which the
 * problem test relies on.
 */
const opened = (type: number, entries: object[] = []) =>
  openedCompany({ logisticsCompany: { type, name: '快达' }, logisticsCompanyBusiList: entries });
const saved = (form: CompanyForm) => companyBody(form, address, 7);

test('of all that is missing the last speaks', () => {
  expect(companyProblems(openedCompany(), nowhere).map(({ field }) => field)).toEqual(
    'name phone contactor address region type'.split(' '),
  );
  expect(companyProblems({ ...opened(1), name: '' }, address).map(({ field }) => field)).toEqual([
    'name',
    'phone',
    'contactor',
  ]);
});

test('a company saved untouched sends what was loaded', () => {
  const line = {
    content1: '河南省郑州市',
    content1Bigint: 410100,
    content2: '山东省',
    content2Bigint: 370000,
  };
  // Region codes become text in the form: 410100 comes back as '410100'.
  expect(saved(opened(1, [line])).logisticsCompanyBusiList).toMatchObject([
    { ...line, content1Bigint: '410100', content2Bigint: '370000' },
  ]);
  const areas = [
    { content1: '河南省', content1Bigint: 410000 },
    {},
    { content1: '山东省', content1Bigint: '370000' },
  ];
  // The empty area in the middle keeps its place but gets no `content1Bigint` at all, hence the
  // exact comparison.
  expect(saved(opened(4, areas)).logisticsCompanyBusiList).toEqual([
    { content1: '河南省', content1Bigint: '410000' },
    { content1: '' },
    { content1: '山东省', content1Bigint: '370000' },
  ]);
});

// Each row holds the type, the company fields peculiar to it, the entry sent when nothing was
// offered, and the files. Even then one entry goes out, with its contents blank.
test.each([
  [1, { twoWay: 0 }, { content1: '', content1Bigint: '', content2: '', content2Bigint: '' }, {}],
  [2, {}, { content1: '', content1Bigint: null, content2: null }, { drivingLicenceFile: {} }],
  [
    3,
    {},
    { content1: '', content1Bigint: '', content2: null },
    { gatePhotoFile: { fileName: '', suffix: '', url: '' } },
  ],
])('an empty offer of type %i', (type, own, entry, files) => {
  const body = saved(opened(type));
  expect(body).toMatchObject({ logisticsCompany: { id: 7, location: '34.7,113.6', ...own }, ...files });
  expect(body.logisticsCompanyBusiList).toMatchObject([entry]);
  // `toMatchObject` would not notice a surplus `twoWay`, so the key itself is looked for.
  expect('twoWay' in body.logisticsCompany).toBe(type === 1);
  // An id of 0 stands for a company not saved yet and is sent as null.
  expect(companyBody(opened(type), nowhere, 0).logisticsCompany).toMatchObject({ id: null, location: '' });
});

test('what belongs to one type is not sent as that of another', () => {
  const plate = { content1: '豫A7K302' };
  // The plate was loaded into `plate`, not into `start`, so after the change to type 1 the line's
  // entry is blank.
  expect(saved({ ...opened(2, [plate]), type: 1 }).logisticsCompanyBusiList).toMatchObject([
    { content1: '', content1Bigint: '' },
  ]);
  expect(saved({ ...opened(2, [plate]), type: 4 }).logisticsCompanyBusiList).toEqual([{ content1: '' }]);
  expect(saved(opened(2, [plate])).logisticsCompanyBusiList).toMatchObject([plate]);
});

const carrier = { id: 3, name: '快达', phone: '0371-1' };
/**
 * The blanks and the line break around the codes show that both are trimmed before sending.
 */
const shipment = { ...newShipment, businessCode: ' XS1 ', carrier, logisticsCode: 'W1\n' };

test('a shipment is checked in order and leaves out what nobody entered', () => {
  for (const businessCode of ['', ' '])
    expect(shipmentProblems({ ...newShipment, businessCode })[0]?.text).toBe('请选择业务单据');
  expect(shipmentProblems({ ...shipment, carrier: undefined })[0]?.text).toBe('请选择物流公司');
  // Dates are compared as text, which follows the calendar as long as they are written year first
  // with leading zeros. The same day for both is accepted below.
  const late = { ...shipment, sendDate: '2026-03-02', estimateTime: '2026-03-01' };
  expect(shipmentProblems(late)[0]?.text).toBe('预计到达时间不能小于发货时间');
  expect(shipmentProblems({ ...late, estimateTime: '2026-03-02' })).toEqual([]);
  // The look-up found no phone, so `contactsOf` gives '' and the body turns it into null; empty
  // `fees` become 0 instead.
  expect(
    shipmentBody({ ...shipment, ...contactsOf({ receiver: '周', receiverAddress: '河堤路' }) }),
  ).toMatchObject({
    logistics: {
      businessCode: 'XS1',
      logisticsCode: 'W1',
      endAddr: '河堤路',
      receivePhone: null,
      fees: 0,
      packNumber: null,
      contactor: null,
      collect: 1,
    },
    logisticsCertificateFile: null,
  });
  // 9 lies past the end of the states and undefined is looked up as -1; both find nothing and fall
  // back to the refused state.
  expect([0, 3, 4, 9, undefined].map((status) => stateName({ status }))).toEqual(
    '草稿 客户已签收 客户拒签收 客户拒签收 客户拒签收'.split(' '),
  );
});

// The number 0 counts as not filled in, but the text '0' does, being a non-empty string. So 17
// with a freight of 0 fails `both`, while '5' with '0' passes it.
test.each([
  [{ actualNumber: '', actualFreight: 120 }, ['one']],
  [{ actualNumber: 0, actualFreight: 0 }, []],
  [{ actualNumber: 17, actualFreight: 0 }, ['one', 'pieces']],
  [{ actualNumber: '5', actualFreight: '0' }, ['one', 'both', 'pieces']],
])('%j is enough where %j is needed', (receipt, enough) => {
  const asked = ['one', 'both', 'pieces'] as const;
  expect(asked.filter((needed) => !receiptProblem(receipt, needed))).toEqual(enough);
});

test('an inspection names the first line that has no quantity', () => {
  const lines = [
    { id: 1, goodsName: '水', basicNumber: 10 },
    { id: 2, goodsName: '茶', basicNumber: 0.3 },
  ];
  for (const wrong of ['', '0', ' ', 'abc', '-3'])
    expect(inspectionProblems(lines, { 1: '8', 2: wrong })).toMatchObject([
      { field: '2', text: '茶没有填写验收数量' },
    ]);
  expect(inspectionProblems(lines, { 1: '8', 2: '0.1' })).toEqual([]);
  // 0.3 - 0.1 gives 0.19999999999999998 in floating point; rounding to four places makes it
  // exactly 0.2.
  expect([shortfall(lines[0] as never, '8'), shortfall(lines[1] as never, '0.1')]).toEqual([2, 0.2]);
  expect(inspectionBody(5, lines, { 1: '8', 2: '0.1' }).businessItemList[0]).toEqual({
    id: 1,
    goodsName: '水',
    basicNumber: '8',
  });
});

test('documents join a delivery once and need real measures', () => {
  const [first, second] = [{ code: 'A', weight: '3' }, { code: 'B' }];
  // The second A carries no weight; the result keeps the first one with its '3'.
  expect(withDocuments([first], [{ code: 'A' }, second])).toEqual([first, second]);
  // A lone minus passes while typing, though it is no number yet.
  expect(['-', '', '1.5', '.', '1.2.3', '斤'].map(mayTypeMeasure)).toEqual([
    true,
    true,
    true,
    false,
    false,
    false,
  ]);
  expect(deliveryProblems({ orderList: [second] })[0]?.text).toBe('请选择送货人');
  expect(deliveryProblems({ workerId: 1, orderList: [] })[0]?.text).toBe('请添加单据');
  // The same '-' is refused on saving, where only empty or finite measures pass.
  expect(deliveryProblems({ workerId: 1, orderList: [{ code: 'C', volume: '-' }] })[0]?.text).toBe(
    '请输入数字！',
  );
  expect(deliveryProblems({ workerId: 1, orderList: [first] })).toEqual([]);
});
