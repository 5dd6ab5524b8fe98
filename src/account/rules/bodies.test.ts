/*
 * Checks the bodies that the account forms send, from typed or stored values to the JSON that
 * leaves. The tests for the identity check, the company and its verification start from a stored
 * record, read it with the form and file helpers and hand the result to the body builder, so a
 * value lost on that round trip shows. The address, photo and merchant samples are shared between
 * input and expectation.
 */
import { companyBody, companyFiles, companyForm } from './company';
import { merchantBody, merchantField } from './merchant';
import { identityBody, identityForm, identityPhotos, profileBody, storedPhoto } from './profile';
import { enterpriseBody, personBody } from './registration';
import { storedPhotos, verificationBody, verificationForm } from './verification';

/** As it travels: fields without a value are gone. */
const sent = (body: object) => JSON.parse(JSON.stringify(body));

/**
 * Names and ids stand side by side because a person's body keeps both and a company's registration
 * only the ids.
 */
const region = {
  province: '河南省',
  provinceId: '410000',
  city: '郑州市',
  cityId: '410100',
  county: '金水区',
  countyId: '410105',
};
const address = { ...region, address: '经三路66号', location: '34.79,113.67' };
const photo = { fileName: 'a.jpg', suffix: '.jpg', url: '/a.jpg' };

test('a person registers with the region by name, a company by its ids alone', () => {
  const form = {
    kind: '2',
    realname: '周文静',
    name: '溪禾',
    contactor: '',
    phone: '138 0000 0001',
    captcha: '123456',
    password: 'a b',
    passwordAgain: 'a b',
  };
  // Both bodies carry these fields, the phone without the spaces it was typed with.
  const common = { captcha: '123456', password: 'a b', passwordAgain: 'a b', phone: '13800000001' };
  // The kind, name and contactor stay behind, and the plain phone doubles as the username.
  expect(sent(personBody(form, address))).toEqual({
    ...address,
    ...common,
    username: '13800000001',
    realname: '周文静',
  });
  // The undefined location disappears in the JSON while the empty contactor stays, and the kind
  // '2' arrives as the number 2.
  expect(sent(enterpriseBody(form, { ...address, location: undefined }))).toEqual({
    provinceId: '410000',
    cityId: '410100',
    countyId: '410105',
    address: '经三路66号',
    ...common,
    name: '溪禾',
    contactor: '',
    type: 2,
  });
});

// An icon record without fields still counts as a photo and gives three empty texts. No record at
// all gives undefined fields, which the JSON drops, so {} is left. The stored id 7 must not
// travel.
test.each([
  ['stored', { iconFile: { ...photo, id: 7 } }, photo],
  ['stored without an address', { iconFile: {} }, { fileName: '', suffix: '', url: '' }],
  ['missing', {}, {}],
])('the profile with a photo that is %s', (_case, profile, iconFile) => {
  const form = identityForm({ realname: '陈立国', cardId: '41' });
  expect(sent(profileBody(form, address, storedPhoto(profile)))).toEqual({
    realname: '陈立国',
    cardId: '41',
    gender: 0,
    ...address,
    iconFile,
  });
});

test('an identity check names both sides of the card, photographed or not', () => {
  const photos = identityPhotos({ certiFileVoList: [{ indx: 2, ...photo }] });
  // The front has no photo, yet its entry goes out with the number of the side alone.
  expect(sent(identityBody(identityForm({}), photos)).certiFileVoList).toEqual([
    { indx: 1 },
    { indx: 2, ...photo },
  ]);
});

const industries = [
  { id: 1, name: '食品' },
  { id: 2, name: '日化' },
];
/**
 * The fields of all the types are filled, so one that belongs to another type would show up in the
 * body.
 */
const merchant = { industryType: '食品', industryTypeIdList: [1], storeType: 3, subType: 4 };

test.each([
  [1, '所属行业', { industryType: '日化', industryTypeIdList: ['2'] }],
  [2, '所属行业', { industryType: '日化', industryTypeIdList: ['2'] }],
  [3, '门店类型', { storeType: '2' }],
  [4, '物流类型', { subType: '2' }],
  [undefined, undefined, {}],
])('merchant type %s has and sends its own field only', (type, label, body) => {
  // Without a type there is no field, so nothing is picked below and the body stays empty.
  const field = merchantField({ ...merchant, type }, industries);
  expect(field?.label).toBe(label);
  // The picked id is a text and stays one in the list; for types 1 and 2 the name 日化 is looked up
  // in the industries by that id.
  expect(merchantBody({ ...merchant, type, ...field?.pick('2') })).toEqual(body);
});

test('a company: figures become numbers, files keep their order, the rest goes back as it came', () => {
  // The logo has no url and so counts as missing. The second image lacks a name and suffix and
  // must keep its place all the same.
  const profile = {
    name: '溪禾',
    businessArea: 0,
    workerSize: 12,
    logoFile: { fileName: 'x' },
    ruleFile: photo,
    companyImgList: [{ id: 5, ...photo }, { url: '/b.jpg' }],
  };
  const form = { ...companyForm(profile), turnover: '12.5' };
  expect(form).toMatchObject({ businessArea: '', workerSize: '12', description: '' });
  const kept = { merchant: { ...merchant, type: 3 }, showSalesmanInfo: true, validated: 1 };
  // The empty texts of businessArea and vehicles become 0, and '12.5' becomes 12.5. The merchant's
  // type 3 isn't sent itself, it only lets storeType through.
  expect(sent(companyBody(form, address, companyFiles(profile), kept))).toEqual({
    gatePhoto: 0,
    logo: null,
    rule: null,
    pid: 0,
    name: '溪禾',
    contactor: '',
    phone: '',
    legal: '',
    legalCard: '',
    ...address,
    businessArea: 0,
    workerSize: 12,
    vehicles: 0,
    turnover: 12.5,
    businessScope: '',
    demandGoods: '',
    website: '',
    description: '',
    investmentPolicy: '',
    showSalesmanInfo: 1,
    validated: 1,
    logoFile: null,
    ruleFile: photo,
    companyImgList: [photo, { url: '/b.jpg' }],
    storeType: 3,
  });
});

test('the verification of a company: the area as typed, missing photos as empty lists', () => {
  const record = {
    name: '溪禾',
    businessLicenseFileList: [photo],
    legalCardFileList: [{ indx: 2 as const, ...photo }],
  };
  const form = { ...verificationForm(record), businessArea: '12.5' };
  const photos = storedPhotos(record);
  const body = verificationBody({ companyId: 9, form, address, merchant: { ...merchant, type: 4 }, photos });
  // Only the back of the card is stored, so the list has one entry and none for the front. The
  // merchant's type travels here beside its subType.
  expect(sent(body)).toEqual({
    id: 9,
    name: '溪禾',
    contactor: '',
    phone: '',
    code: '',
    legal: '',
    legalCard: '',
    businessArea: '12.5',
    ...address,
    type: 4,
    subType: 4,
    legalCardFileList: [{ indx: 2, ...photo }],
    businessLicenseFileList: [photo],
    warehousePhotoFileList: [],
    billPhotoFileList: [],
  });
});
