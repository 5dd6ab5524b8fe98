/*
 * Checks the rules that turn forms into request bodies and requests into what the screens show.
 * The first two tests follow files from an opened form to a body, with one stored file (id 5) and
 * one new file without an id. The others cover how answers are matched to what was asked, and
 * which companies can be asked at all.
 */
import {
  openedCertificate,
  openedSet,
  otherSetBody,
  ownCertificateBody,
  partnerSetBody,
  splitFiles,
} from './certificates';
import { askedParts, batchOf, companyRequestProblem, withReports } from './requests';

const stored = { id: 5, fileName: 'a.png', suffix: 'png', url: 'x/a.png' };
const fresh = { fileName: 'b.png', suffix: 'png', url: 'x/b.png' };
const set = {
  id: 1,
  partnerId: 9,
  partnerName: '豆野',
  yyzzcert: { id: 3, endDate: '2027-01-01', certFiles: [stored] },
};

test('stored files are told by their id, and those that went are named', () => {
  // Id 5 is on both sides and stays, id 0 counts as new, and id 6 stood only in the earlier list.
  expect(splitFiles([stored, { ...fresh, id: 0 }], [stored, { ...stored, id: 6 }])).toEqual({
    kept: [stored],
    added: [fresh],
    removed: [6],
  });
  const own = { id: 7, type: 1, name: '营业执照', backFiles: [stored] };
  expect(ownCertificateBody({ ...openedCertificate(own), files: [fresh] }, own)).toMatchObject({
    id: 7,
    addFiles: [fresh],
    backFiles: [],
    delFileIds: [5],
  });
  expect(ownCertificateBody(openedCertificate())).toMatchObject({ id: null, addFiles: [], delFileIds: [] });
});

test('a set is sent without the types that have no file, and not at all when none is left', () => {
  const form = openedSet(set);
  const { yyzzcert, otherCert } = form.sections;
  // toEqual fails on surplus keys, so this also proves that the three sections without files are
  // absent.
  expect(partnerSetBody(form, 1, set)).toEqual({
    partnerId: 9,
    partnerName: '豆野',
    partnerType: 1,
    yyzzcert: expect.objectContaining({ id: 3, certiType: 1, files: [stored], filesAdd: [], filesDel: [] }),
  });
  const emptied = { ...form, sections: { ...form.sections, yyzzcert: { ...yyzzcert, files: [] } } };
  // No file is left, but one has to be deleted: 0 + 0 + 1 is not zero, so the section is still
  // sent.
  expect(partnerSetBody(emptied, 1, set)).toMatchObject({ yyzzcert: { files: [], filesDel: [5] } });
  const dated = {
    ...openedSet(),
    sections: { ...openedSet().sections, otherCert: { ...otherCert, endDate: '2027-01-01' } },
  };
  // A date alone does not carry a section; without files there is no body.
  expect(partnerSetBody(dated, 2)).toBeUndefined();
  // Here empty sections do stay in, and a missing partner id becomes an empty string.
  expect(otherSetBody(dated)).toMatchObject({
    partnerId: '',
    yyzzcert: { filesAdd: [] },
    otherCert: { endDate: '2027-01-01' },
  });
});

test('a request shows what was asked for and the first certificate that answers', () => {
  const [company] = askedParts({
    id: 1,
    type: 1,
    companyCertAskList: [{ certiTypeId: 1 }, { certiTypeId: 3 }],
    certList: [
      { type: 1, files: [stored] },
      { type: 1, files: [fresh] },
    ],
  });
  // The rows follow askableTypes, so type 2 is listed though nobody asked for it, and type 3 is
  // asked for but unanswered.
  expect(company?.kinds.map(({ asked, files }) => [asked, files.length])).toEqual([
    [true, 1],
    [false, 0],
    [true, 0],
  ]);
  const goods = {
    id: 2,
    type: 2,
    goodsCertAskList: [
      { goodsId: 4, type: 3 },
      { goodsId: 8, type: 2 },
    ],
  };
  // Both entries for goods 4 are merged before the reports are looked up, so type 6 is found in
  // the second one.
  const answered = withReports(goods, [
    { goodsId: 4, goodsCertList: [{ type: 7, files: [stored] }] },
    { goodsId: 4, goodsCertList: [{ type: 6, files: [fresh] }] },
  ]);
  // Type 3 has both bits set; type 2 has only the second, and goods 8 got no answer.
  expect(askedParts(answered).map(({ kinds }) => kinds.map(({ asked, files }) => [asked, files[0]]))).toEqual(
    [
      [
        [true, fresh],
        [true, stored],
      ],
      [
        [false, undefined],
        [true, undefined],
      ],
    ],
  );
  expect(askedParts({ id: 3, type: 9 })).toEqual([]);
  // 'P1' becomes NaN, which is not 0, and so it is kept.
  expect(['P1', '0', 0, undefined].map((batch) => batchOf({ batch }))).toEqual([
    'P1',
    undefined,
    undefined,
    undefined,
  ]);
});

// In the first row both things are missing, and the company's problem comes before the choice.
test.each([
  [[], undefined, '不是平台供货商，不能索证，请线下索证！'],
  [[1], undefined, '不是平台供货商，不能索证，请线下索证！'],
  [[], 7, '请选择选项'],
  [[1, 3], 7, undefined],
])('asking for %j of company %p', (types, onlineId, problem) => {
  expect(companyRequestProblem(types, onlineId)).toBe(problem);
});
