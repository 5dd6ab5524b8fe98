import { dispatch, login, logout } from '../login';
import { navigationRef } from '../nav/navigationService';
import { forgetUser } from '../storage';
import { saveAntiRepeat } from './antiRepeat';
import { apiRequest } from './apiRequest';
import { apiUpload } from './apiUpload';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

// Only devices make a part of a form from a file.
jest.mock('../ports/filePart', () => ({
  filePart: async () => ({ name: 'a.jpg', value: new Blob(['a']) }),
}));

const service = jest.fn<Promise<Response>, [url: string, init: RequestInit]>();
const opened = jest.fn();
const routes = (...names: string[]) =>
  jest
    .spyOn(navigationRef, 'getRootState')
    .mockReturnValue({ routes: names.map((name) => ({ name })) } as never);

beforeEach(() => {
  global.fetch = service as typeof fetch;
  service.mockReset().mockResolvedValue(new Response('{"code":0}'));
  saveAntiRepeat({ antiRepeat: '', lastAntiRepeat: '' });
  opened.mockReset();
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  jest.spyOn(navigationRef, 'dispatch').mockImplementation(opened);
  routes('导航页');
});

const sentHeaders = () => new Headers(service.mock.lastCall?.[1].headers);
const sentBody = () => service.mock.lastCall?.[1].body;

test('a call without a body sends none, and a bare number goes as a number', async () => {
  await apiRequest('/common/company/conf/one');
  expect(sentBody()).toBeUndefined();
  await apiRequest('/print/business/one', 3);
  expect(sentBody()).toBe('3');
});

test('a caller may replace the identity but not the anti-repeat value', async () => {
  service.mockResolvedValueOnce(new Response('{"code":0}', { headers: { antirepeat: 'A' } }));
  await apiRequest('/common/company/conf/one');
  expect(sentHeaders().has('antiRepeat')).toBe(false);
  await apiRequest('/common/company/conf/one', undefined, { 'brisvane-token': 'mine', antirepeat: 'mine' });
  expect(sentHeaders().get('brisvane-token')).toBe('mine');
  expect(sentHeaders().get('antiRepeat')).toBe('A');
  expect(sentHeaders().get('bsv_client_version')).toBe('1.1.5');
});

test.each<[string, () => Response, object]>([
  ['a status', () => new Response('{"code":2}', { status: 404 }), { code: 10, msg: '接口没有正常返回404' }],
  [
    'no connection',
    () => {
      throw new TypeError('Network request failed');
    },
    { code: 10, msg: '接口请求出错！错误信息："无法连接服务器，请检查网络"' },
  ],
  ['no JSON', () => new Response('<html>'), { code: 10 }],
  ['no record', () => new Response('null'), { code: 10 }],
  ["a gateway's record", () => new Response('{"error":"Bad Gateway"}'), { code: 10 }],
  ['a code as text', () => new Response('{"code":"0"}'), { code: 0 }],
  ['no list', () => new Response('{"code":0,"item":""}'), { code: 0, item: undefined }],
  ['further fields', () => new Response('{"code":7,"more":1}'), { code: 7, more: 1 }],
])('%s is answered without an exception', async (_, reply, expected) => {
  service.mockImplementationOnce(async () => reply());
  expect(await apiRequest('/common/company/conf/one')).toMatchObject(expected);
  expect(opened).not.toHaveBeenCalled();
});

test('numbers that come as text are numbers; texts of digits and ids too long for a number stay text', async () => {
  const goods = { barcode: '0690', code: '2024', phone: '13800000001', batch: '7', value: '1.50' };
  const item = { total: '2', list: [{ ...goods, id: '12', status: '0', discount: '-12.50', orientId: '' }] };
  const long = { id: '1234567890123456789', customerId: '007' };
  const reply = { code: 0, item, list: [long] };
  service.mockResolvedValueOnce(new Response(JSON.stringify(reply)));
  expect(await apiRequest('/common/company/conf/one')).toEqual({
    code: 0,
    item: { total: 2, list: [{ ...goods, id: 12, status: 0, discount: -12.5, orientId: '' }] },
    list: [long],
  });
});

test('goods come without units that hold nothing', async () => {
  const gus = [-6, 0, null, 1, '12'].map((value) => ({ unitName: `${value}`, value }));
  service.mockResolvedValueOnce(new Response(JSON.stringify({ code: 0, item: { list: [{ gus }] } })));
  expect(await apiRequest('/common/company/conf/one')).toEqual({
    code: 0,
    item: { list: [{ gus: gus.slice(3) }] },
  });
});

test('what the last user asked for is not answered to the next one', async () => {
  let answer = (_reply: Response) => {};
  service.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  const answered = jest.fn();
  void apiRequest('/common/company/conf/one').then(answered);
  await forgetUser('13800000009');
  answer(new Response('{"code":0}'));
  expect(await apiRequest('/common/company/conf/one')).toEqual({ code: 0 });
  expect(answered).not.toHaveBeenCalled();
});

describe('a call that is refused since nobody is signed in', () => {
  const refused = async () => new Response('{"code":2,"msg":"请先登录"}');
  const pass = (ms: number) => jest.spyOn(performance, 'now').mockReturnValue(performance.now() + ms);

  beforeEach(() => dispatch(logout()));
  afterEach(() => jest.restoreAllMocks());

  test.each([2, '2'])('with code %p it opens the sign-in screen, once', async (code) => {
    const reply = { code, msg: '请先登录' };
    service.mockImplementation(async () => new Response(JSON.stringify(reply)));
    expect(await apiRequest('/common/company/conf/one')).toEqual({ ...reply, code: 2 });
    expect(opened).toHaveBeenCalledWith(
      expect.objectContaining({ payload: expect.objectContaining({ name: '登录', params: { type: 1 } }) }),
    );
    routes('导航页', '登录', '忘记密码');
    await apiRequest('/common/company/conf/one');
    expect(opened).toHaveBeenCalledTimes(1);
  });

  test('with a photo it opens the sign-in screen too', async () => {
    service.mockImplementation(refused);
    const file = { path: 'file:///a.jpg', mime: 'image/jpeg' };
    expect(await apiUpload('/common/file/upload/minio', { body: { file } })).toMatchObject({ code: 2 });
    expect(opened).toHaveBeenCalledTimes(1);
  });

  test('is sent again when its user has signed in meanwhile, and not for another one', async () => {
    const signIn = (loginPhone: string) => async () => {
      pass(1);
      dispatch(login({ loginPhone }));
      return refused();
    };
    service.mockImplementationOnce(signIn('13800000001'));
    expect(await apiRequest('/common/company/conf/one')).toEqual({ code: 0 });
    expect(service).toHaveBeenCalledTimes(2);
    service.mockImplementationOnce(signIn('13800000002'));
    expect(await apiRequest('/common/company/conf/one')).toMatchObject({ code: 2 });
    expect(service).toHaveBeenCalledTimes(3);

    dispatch(logout());
    service.mockImplementationOnce(signIn('13800000001')).mockImplementationOnce(refused);
    expect(await apiRequest('/common/company/conf/one')).toMatchObject({ code: 2 });
    expect(service).toHaveBeenCalledTimes(5);
    expect(opened).not.toHaveBeenCalled();
  });

  test('leaves whoever has signed out meanwhile alone', async () => {
    dispatch(login({ loginPhone: '13800000001' }));
    service.mockImplementationOnce(async () => {
      dispatch(logout());
      return refused();
    });
    expect(await apiRequest('/common/company/conf/one')).toMatchObject({ code: 2 });
    expect(opened).not.toHaveBeenCalled();
  });

  test.each([
    ['leaves whoever is signing out alone', 200, 0],
    ['asks him to sign in once he stays, since that answer was lost', 502, 1],
  ])('%s', async (_, status, asked) => {
    dispatch(login({ loginPhone: '13800000001' }));
    let answer = (_reply: Response) => {};
    service.mockReturnValueOnce(
      new Promise((resolve) => {
        answer = resolve;
      }),
    );
    const signsOut = apiRequest('/portal/logout').then(({ code }) => code === 0 && dispatch(logout()));
    service.mockImplementationOnce(refused);
    const meanwhile = apiRequest('/common/company/conf/one');
    await new Promise(setImmediate);
    expect(opened).not.toHaveBeenCalled();
    answer(new Response('{"code":0}', { status }));
    await Promise.all([signsOut, meanwhile]);
    expect(opened).toHaveBeenCalledTimes(asked);
  });

  test('asks for no further sign-in when a new one did not help it', async () => {
    service.mockImplementation(refused);
    await apiRequest('/print/business/one', 3);
    expect(opened).toHaveBeenCalledTimes(1);
    dispatch(login({ loginPhone: '13800000001' }));
    for (const later of [100, 60_000]) {
      pass(later);
      await apiRequest('/print/business/one', 3);
    }
    expect(opened).toHaveBeenCalledTimes(1);
    await apiRequest('/common/company/conf/one');
    expect(opened).toHaveBeenCalledTimes(2);
  });
});
