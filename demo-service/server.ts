import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { ApiResult } from '../src/core/api/contract';
import { fromJson } from '../src/core/json';
import { areas } from './areas';
import { answerClient, connectClient } from './client';
import type { Context } from './handlers';
import { identityFault, newEcho } from './identity';
import { installationOf, keep } from './installation';
import { delayAnswer } from './lateAnswers';
import { outline } from './outlines';
import { picture } from './pictures';
import type { SampleUser } from './sample/people';
import { smsCodeOf } from './smsCodes';
import { callsOf, nextAnswer, planAnswer, record } from './testing';
import { storeUpload } from './upload';

const uploadPath = '/common/file/upload/minio';
const largestBody = 30 * 1024 * 1024;

async function read(request: IncomingMessage): Promise<Buffer> {
  const parts: Buffer[] = [];
  let size = 0;
  for await (const part of request) {
    size += part.length;
    if (size > largestBody) throw new Error('文件太大');
    parts.push(part);
  }
  return Buffer.concat(parts);
}

const isEmpty = (value: unknown) =>
  value === undefined || value === '' || (typeof value === 'object' && !Object.keys(value ?? {}).length);

/** The service writes null for an empty list, text or record. */
const emptyAsNull = (result: ApiResult): ApiResult =>
  JSON.parse(JSON.stringify(result, (_, value) => (isEmpty(value) ? null : value)));

function json(response: ServerResponse, status: number, value: unknown): void {
  response
    .writeHead(status, { 'Content-Type': 'application/json; charset=utf-8' })
    .end(JSON.stringify(value));
}

/** Browsers ask before they send our headers to another origin, and hide reply headers that are not exposed. */
function allowOrigins(request: IncomingMessage, response: ServerResponse): void {
  response.setHeader('Access-Control-Allow-Origin', request.headers.origin ?? '*');
  response.setHeader('Access-Control-Allow-Credentials', 'true');
  response.setHeader(
    'Access-Control-Allow-Headers',
    request.headers['access-control-request-headers'] ?? '*',
  );
  response.setHeader('Access-Control-Expose-Headers', 'antiRepeat');
  response.setHeader('Access-Control-Max-Age', '600');
  response.setHeader('Vary', 'Origin');
}

function answerCall(path: string, body: unknown, token: string): ApiResult {
  const handler = areas[path];
  if (!handler) return { code: 1, msg: `演示服务还没有接口 ${path}` };
  const installation = installationOf(token);
  const user = installation.company.users.find(({ loginPhone }) => loginPhone === installation.signedIn);
  if (!user && !handler.open) return { code: 2, msg: '请先登录' };
  const signIn = (next?: SampleUser) => {
    installation.signedIn = next?.loginPhone ?? '';
  };
  const company = user && !handler.open ? installation.companyOf(user) : installation.company;
  const result = handler.answer(body, { company, user, signIn } as Context);
  keep(token);
  return emptyAsNull(result);
}

async function api(path: string, request: IncomingMessage, response: ServerResponse): Promise<void> {
  if (request.method !== 'POST') return json(response, 405, { code: 1, msg: '只支持 POST' });
  const raw = await read(request);
  const token = String(request.headers['brisvane-token'] ?? '');
  const fault = identityFault(request.headers);
  if (token) response.setHeader('antiRepeat', newEcho(token));
  if (fault) return json(response, 200, { code: 1, msg: fault });

  const upload =
    path === uploadPath ? await storeUpload(raw, request.headers['content-type'] ?? '') : undefined;
  const text = upload ? JSON.stringify(upload.fields) : raw.toString();
  record(token, path, text ? JSON.parse(text) : undefined, request.headers);

  const planned = nextAnswer(token, path);
  if (planned?.delay) await new Promise((done) => setTimeout(done, planned.delay));
  if (planned?.drop) return void request.socket.destroy();
  if (planned?.status) return json(response, planned.status, {});
  const result =
    planned?.result ?? upload?.result ?? answerCall(path, text ? fromJson(text) : undefined, token);
  if (planned?.lose) {
    // Without a first byte Chromium would send the request again by itself.
    response.writeHead(200).write('{', () => request.socket.destroy());
    return;
  }
  await delayAnswer(path);
  json(response, 200, result);
}

async function demo(url: URL, request: IncomingMessage, response: ServerResponse): Promise<void> {
  const token = url.searchParams.get('token') ?? '';
  if (url.pathname === '/demo/sms')
    return json(response, 200, { code: smsCodeOf(url.searchParams.get('phone') ?? '') });
  if (url.pathname === '/demo/calls') return json(response, 200, callsOf(token));
  if (url.pathname === '/demo/next' && request.method === 'POST') {
    planAnswer(token, JSON.parse((await read(request)).toString()));
    return json(response, 200, {});
  }
  json(response, 404, {});
}

async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
  const url = new URL(request.url ?? '/', 'http://localhost');
  const path = decodeURIComponent(url.pathname);
  if (/^\/(api|serverimg|geojson)\//.test(path)) {
    allowOrigins(request, response);
    if (request.method === 'OPTIONS') return void response.writeHead(204).end();
  }
  if (path.startsWith('/api/')) return api(path.slice('/api'.length), request, response);
  if (path.startsWith('/serverimg/')) return picture(path.slice('/serverimg'.length), response);
  if (path.startsWith('/geojson/')) return outline(path, response);
  if (path.startsWith('/demo/')) return demo(url, request, response);
  return answerClient(request, response);
}

export const server = createServer((request, response) => {
  answer(request, response).catch((failure: unknown) => {
    console.error(request.url, failure);
    if (response.headersSent) response.destroy();
    else json(response, 500, { code: 1, msg: String(failure) });
  });
});

server.on('upgrade', connectClient);
