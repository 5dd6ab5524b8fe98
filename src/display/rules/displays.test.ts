/*
 * Checks the display rules as tables of input and expected result, first for single displays, then
 * for distributors' applications, then for those of stores. The distributor tests follow an
 * application from its price and month to the body that is saved, and the store tests do the same
 * for steps, prices, problems and settlement counts. The rules are called directly with plain
 * objects, and the fixtures at the top are shared and not changed by the tests.
 */
import { distributorSteps } from './distributor/application';
import { type Booking, bookingProblem, leadingAmount } from './distributor/booking';
import { currentRound } from './distributor/checkRound';
import {
  bandPrice,
  composedName,
  distributorBody,
  distributorProblems,
  monthEnd,
  newDistributorEntry,
  openedEntry,
  typedForm,
  withStores,
} from './distributor/entry';
import { monthProblem, type RetailRow, retailState, retailSteps } from './retail/application';
import {
  type EntryForm,
  formOfStyle,
  newRetailEntry,
  retailBody,
  bandPrice as retailPrice,
  retailProblems,
} from './retail/entry';
import { awaitsAudit, detailCounts, settledMoney, settlementCounts } from './retail/settlement';
import { mayPhotograph, statusOfDistributor, statusOfStore, statusWhileChecking, unitsOf } from './units';

/**
 * Without arguments this is an inspection that has no state yet, for the display X_0.
 */
const inspection = (status?: number, code = 'X_0', id = 1) => ({ id, code, status });
/**
 * The second style has no price on purpose: a form of that type stays incomplete, which the test
 * of missing fields relies on.
 */
const activity = {
  id: 7,
  name: '夏季堆头',
  startDate: '2026-01-01',
  endDate: '2026-12-31',
  displayStyles: [
    { id: 70, displayTypeId: 1, displayTypeName: '堆头', price: [{ areaMin: 0, areaMax: 100, money: 5 }] },
    { id: 71, displayTypeId: 2, displayTypeName: '吊旗' },
  ],
};

test('each display has the later of its inspections, and keeps apart from its form', () => {
  // Two inspections share the code X_1, and the second must win. Y_0 belongs to another type of
  // display and must not turn up among the units of X.
  const found = [inspection(2, 'X_1', 1), inspection(5, 'X_1', 2), inspection(3, 'Y_0', 3)];
  expect(unitsOf({ displayTypeName: 'X' }, '3', found)).toEqual([
    { code: 'X_0' },
    { code: 'X_1', inspection: found[1] },
    { code: 'X_2' },
  ]);
  // Without a number of displays there are no units, even though inspections for X exist.
  expect(unitsOf({ displayTypeName: 'X' }, undefined, found)).toEqual([]);
});

// After the state come the names it has while checking, for a distributor and for a store, then
// whether a display that has a picture may be photographed again. States 1, 2 and 5 allow that.
test.each([
  [undefined, '待检核', '已驳回', '其他', false],
  [1, '待检核', '待检核', '待检核', true],
  [2, '待审核', '待审核', '待审核', true],
  [3, '待结算', '待结算', '待结算', false],
  [4, '已结算', '已结算', '已结算', false],
  [5, '其他', '已驳回', '已驳回', true],
  [9, '其他', '已驳回', '其他', false],
])('a photographed display in state %s', (status, checking, distributor, store, again) => {
  // The order of the functions has to match the order of the name columns in the table.
  expect([statusWhileChecking, statusOfDistributor, statusOfStore].map((name) => name(status))).toEqual([
    checking,
    distributor,
    store,
  ]);
  const unit = { code: 'X_0', inspection: inspection(status) };
  // A display without a picture may be photographed in each of these states, so the second value
  // stays true throughout.
  expect([mayPhotograph(unit, '/a.jpg'), mayPhotograph(unit, undefined)]).toEqual([again, true]);
});

describe('distributors', () => {
  test.each([
    [undefined, ''],
    [0, 'edit'],
    [1, 'edit reply'],
    [2, 'check audit book'],
    [3, 'check audit book'],
    [4, ''],
  ])('an application in state %s offers %s', (status, steps) => {
    // The expected text lists the steps in the order of the keys that distributorSteps returns, so
    // moving a key there changes the result here.
    const offered = Object.entries(distributorSteps(status)).filter(([, on]) => on);
    expect(offered.map(([name]) => name).join(' ')).toBe(steps);
  });

  // Both limits of a band are exclusive. A store of exactly 100 lies in neither band and, like one
  // of 300 or of unknown size, falls back to the first price, 5.
  const bands = [
    { areaMin: 0, areaMax: 100, money: 5 },
    { areaMin: 100, areaMax: 200, money: 8 },
  ];
  test.each([
    [50, 5],
    [150, 8],
    [100, 5],
    [300, 5],
    [undefined, 5],
  ])('a store of %s square metres pays %s', (area, money) => {
    expect(bandPrice(bands, area)).toBe(money);
  });

  // The cases cover February with and without a leap day, a month of 30 days, and December, where
  // the day before the next month's first crosses the year.
  test.each([
    ['2024-02', '2024-02-29'],
    ['2023-02', '2023-02-28'],
    ['2026-04', '2026-04-30'],
    ['2026-12', '2026-12-31'],
  ])('%s ends on %s', (month, end) => expect(monthEnd(month)).toBe(end));

  test('the first round that holds the day counts', () => {
    // The rounds overlap from day 10 to 20, so day 15 fits both and the earlier entry wins. Limits
    // given as text must compare as numbers.
    const rounds = [
      { indx: 4, startDate: '1', endDate: '20' },
      { indx: 5, startDate: 10, endDate: 24 },
    ];
    expect([15, 20, 21, 25].map((day) => currentRound(rounds, day)?.indx)).toEqual([4, 4, 5, undefined]);
  });

  test('a form keeps its name when its programme no longer has the type, and stores keep what they held', () => {
    // Type 99 is not among the styles of the activity, so its name can only come from the stored
    // form.
    const stored = {
      id: 3,
      displayId: 7,
      customerId: 9,
      customerName: '金穗',
      salesmanId: 2,
      departId: 4,
      name: '旧名称',
      startTime: '2026-02-01',
      endTime: '2026-02-28',
      displaySalesmanVoList: [
        {
          id: 30,
          salesroomCompanyId: 11,
          displayApplyStyleVoList: [
            { id: 300, displayTypeId: 99, displayTypeName: '旧架', price: 6, displayNumber: 2 },
          ],
        },
      ],
    };
    const entry = openedEntry(stored, activity);
    // Store 11 is in the application already and must keep its id and forms; only 12 is added.
    const chosen = [11, 12].map((id) => ({ id, name: `店${id}` }));
    const stores = withStores(entry.stores, chosen);
    // The salesman's department is 1, but the stored application has 4, and the stored one takes
    // precedence.
    const body = distributorBody({ ...entry, stores }, 2, [{ id: 2, salePartmentId: 1 }], 3);
    expect(body).toMatchObject({ id: 3, departId: 4, startTime: '2026-02-01', endTime: '2026-02-28' });
    // Equality with the stored store also shows that the random screen keys are stripped from
    // stores and forms. toEqual ignores undefined properties, so the missing address and area of
    // the new store don't matter.
    expect(body.displaySalesmanVoList).toEqual([
      { ...stored.displaySalesmanVoList[0] },
      { salesroom: '店12', salesroomCompanyId: 12, displayApplyStyleVoList: [] },
    ]);
  });

  test('a save names all that is missing, also a display without a price', () => {
    // The problems come in the fixed order of the rules, and an entry without stores adds none for
    // forms.
    expect(distributorProblems(newDistributorEntry).map(({ text }) => text)).toEqual([
      '请选择陈列活动',
      '请选择客户',
      '请输入陈列名称',
      '请输入陈列时间',
      '请输入陈列门店',
    ]);
    const form = { key: 'a', displayNumber: '2' };
    // At 50 square metres the first form gets the price 5. The second gets none, because its style
    // has no bands.
    const forms = [typedForm(form, 1, activity, 50), typedForm({ ...form, key: 'b' }, 2, activity, 50)];
    const entry = {
      activity,
      customer: { id: 1, name: '金穗' },
      month: '2026-02',
      name: '',
      stores: [{ key: 's', forms }],
    };
    const name = composedName(entry);
    expect(name).toBe('夏季堆头金穗2026-02');
    // The problem of a form carries the form's key as its field, which tells the screen which form
    // to mark.
    expect(distributorProblems({ ...entry, name })).toEqual([
      { field: 'b', text: '陈列形式必须填写价格和数量并不能为空!' },
    ]);
  });

  // Digits after the first amount make it ambiguous: "1,200" reads as 1 followed by ",200", so
  // nothing is booked. toBe compares with Object.is, which lets NaN equal NaN.
  test.each([
    ['100元', 100],
    ['12.345', 12.35],
    ['1,200', Number.NaN],
    ['1 200', Number.NaN],
    ['元100', Number.NaN],
    ['', Number.NaN],
  ])('"%s" books %s', (typed, amount) => expect(leadingAmount(typed)).toBe(amount));

  test.each([
    [{ way: 1, amount: '0.5' }, undefined],
    [{ way: 1, amount: '0' }, '没有上账金额小于等于0'],
    [{ way: 1, amount: '-3' }, '没有上账金额小于等于0'],
    [{ way: 1, amount: '' }, '没有上账金额小于等于0'],
    [{ way: 3, amount: '1,200' }, '上账金额无法识别，请只输入数字'],
    [{ amount: '5' }, '请选择上账方式'],
  ] satisfies [Booking, string | undefined][])('booking %j', (booking, problem) =>
    expect(bookingProblem(booking)).toBe(problem),
  );
});

describe('stores', () => {
  // Fills the required fields, so that a case names only what it is about. The span starts and
  // ends in the middle of a month, which the test of months needs.
  const row = (own: Partial<RetailRow>): RetailRow => ({
    id: 1,
    customerId: 1,
    customerName: '',
    displayName: '',
    startDate: '2026-03-10',
    endDate: '2026-05-10',
    settleDate: '',
    ...own,
  });
  // Arguments left out stay undefined, which stands for a number that the service has not given.
  const counts = (
    displayNumber?: number,
    inspectNumber?: number,
    auditNumber?: number,
    settleNumber?: number,
  ) => ({
    displayNumber,
    inspectNumber,
    auditNumber,
    settleNumber,
  });

  // With 2 of 3 displays inspected, only the check is open. Once all 3 are, settling opens too,
  // and the check closes when all 3 are audited.
  test.each([
    [{ status: 0 }, '草稿', 'edit'],
    [{ status: 1 }, '待确认', 'reply'],
    [{ status: 2 }, '待审核', 'check'],
    [{ status: 2, ...counts(3, 2, 2, 2) }, '待审核', 'check'],
    // Before the first audit the service has no number of audits.
    [{ status: 2, ...counts(3, 3) }, '待审核', 'check settle'],
    [{ status: 2, ...counts(3, 3, 3, 0) }, '待审核', 'settle'],
    [{ status: 2, settleStatus: 4, ...counts(3, 3, 3, 3) }, '已结算', ''],
    [{ status: 3, ...counts(3, 3, 3, 3) }, '其他', ''],
    [{}, '其他', ''],
  ])('an application with %j', (own, state, steps) => {
    const offered = Object.entries(retailSteps(row(own))).filter(([, on]) => on);
    expect([retailState(own), offered.map(([name]) => name).join(' ')]).toEqual([state, steps]);
  });

  // Whole months count: March and May are allowed, although the span runs only from 10 March to 10
  // May.
  test.each([
    ['2026-02', '还没有到检核年月，不能检核！'],
    ['2026-03', undefined],
    ['2026-05', undefined],
    ['2026-06', '已超出检核年月，不能检核！'],
  ])('a check in %s', (month, problem) => expect(monthProblem(month, row({}))).toBe(problem));

  test('the price is that of the first band that begins below the size of the store', () => {
    // The money is the lower limit plus 1, so each price tells which band was taken.
    const rising = [0, 100, 200].map((areaMin) => ({ areaMin, money: areaMin + 1 }));
    expect([0, undefined, 100, 500].map((area) => retailPrice(rising, area))).toEqual([1, 1, 1, 1]);
    // The order of the bands decides. Falling, a store of 150 skips 200 and takes 100, paying 101;
    // in the rising list even 500 stops at the first band and pays 1. A size equal to a lower
    // limit doesn't reach that band.
    expect([150, 200, 250].map((area) => retailPrice([...rising].reverse(), area))).toEqual([101, 101, 201]);
    expect(retailPrice([], 50)).toBeUndefined();
  });

  test('a new form travels without the id and prices of its style; each missing field is named', () => {
    const [style] = activity.displayStyles;
    // Destructuring may yield undefined for the type checker; the throw narrows the type for the
    // lines below.
    if (!style) throw new Error('no style');
    const form: EntryForm = formOfStyle(style, 50);
    const entry = {
      ...newRetailEntry('2026-03-18'),
      activity,
      customer: { id: 1, name: '金穗' },
      payType: 1,
      forms: [form, { ...form, key: 'b', displayTypeNumber: 0 }],
    };
    expect(retailBody(entry, 0).retailDisplayStyleVoList[0]).toEqual({
      displayTypeId: 1,
      displayTypeName: '堆头',
      displayTypeNumber: 1,
      displayTypePrice: 5,
    });
    // The first form lacks only its position. The second has the number 0 as well, so it adds two
    // problems, number before position.
    expect(retailProblems(entry).map(({ text }) => text)).toEqual([
      '请输入陈列位置',
      '请输入陈列数量',
      '请输入陈列位置',
    ]);
    // A typed "0" counts as a number that was given, unlike the numeric 0 above.
    const zero = { ...form, displayTypeNumber: '0', displayTypePosition: '门口' };
    expect(retailProblems({ ...entry, forms: [zero] })).toEqual([]);
  });

  test('only displays that passed are paid, and none while one waits', () => {
    // The money is text, so a total of 0.2 shows that amounts are added as numbers and not joined.
    const rows = [1, 2, 3, 3, 4, 5].map((status, id) => ({
      ...inspection(status, `X_${id}`, id),
      money: '0.1',
    }));
    // The two counts differ on the same rows: here 5 are checked, while the detail counts all 6.
    expect(settlementCounts(rows)).toEqual({ checked: 5, audited: 4, toSettle: 2 });
    expect(detailCounts(rows)).toEqual({ checked: 6, audited: 4, settled: 2 });
    // Cutting off the first two rows removes the states 1 and 2, after which nothing waits for the
    // audit.
    expect([awaitsAudit(rows), awaitsAudit(rows.slice(2)), settledMoney(rows)]).toEqual([true, false, 0.2]);
  });
});
