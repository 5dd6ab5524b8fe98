import { existsSync, readFileSync } from 'node:fs';
import { request as forward, type IncomingMessage, type ServerResponse } from 'node:http';
import { connect, type Socket } from 'node:net';
import { extname, join, normalize } from 'node:path';
import { gzipSync } from 'node:zlib';

const built = process.env.CLIENT_FOLDER || join(__dirname, '../dist');
/** Set by `npm run dev` and scripts/try.ts: the bundler that serves the client from its sources. */
const bundlerPort = Number(process.env.BUNDLER_PORT) || 0;

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
};
const packed = new Map<string, Buffer>();

function fromFolder(path: string, response: ServerResponse): void {
  const wanted = join(built, normalize(path));
  const file = extname(path) && existsSync(wanted) ? wanted : join(built, 'index.html');
  if (extname(path) && file !== wanted) {
    response.writeHead(404).end();
    return;
  }
  if (!existsSync(file)) {
    response.writeHead(503, { 'Content-Type': 'text/plain; charset=utf-8' });
    response.end('浏览器客户端还没有构建：npm run build');
    return;
  }
  const body = packed.get(file) ?? gzipSync(readFileSync(file));
  if (path.startsWith('/_expo/')) packed.set(file, body);
  response.writeHead(200, {
    'Content-Type': types[extname(file)] ?? 'application/octet-stream',
    'Content-Encoding': 'gzip',
    'Cache-Control': path.startsWith('/_expo/') ? 'max-age=31536000, immutable' : 'no-cache',
  });
  response.end(body);
}

function fromBundler(request: IncomingMessage, response: ServerResponse): void {
  const { url: path, method, headers } = request;
  const onward = forward({ host: '127.0.0.1', port: bundlerPort, path, method, headers }, (answer) => {
    response.writeHead(answer.statusCode ?? 502, answer.headers);
    answer.pipe(response);
  });
  onward.on('error', () => response.writeHead(502).end());
  request.pipe(onward);
}

/** Live reload: the page keeps a connection to the bundler open. */
export function connectClient({ url, rawHeaders }: IncomingMessage, socket: Socket): void {
  if (!bundlerPort) return void socket.destroy();
  const onward = connect(bundlerPort, '127.0.0.1', () => {
    const lines = rawHeaders.map((text, index) => text + (index % 2 ? '\r\n' : ': '));
    onward.write(`GET ${url} HTTP/1.1\r\n${lines.join('')}\r\n`);
    socket.pipe(onward).pipe(socket);
  });
  for (const end of [onward, socket]) {
    end.on('error', () => {
      onward.destroy();
      socket.destroy();
    });
  }
}

/** Serves the browser client beside the service, so that both share one address. */
export function answerClient(request: IncomingMessage, response: ServerResponse): void {
  if (bundlerPort) fromBundler(request, response);
  else fromFolder(new URL(request.url ?? '/', 'http://localhost').pathname, response);
}
