// Like `npm start`, but an edit shows in the open page, which keeps its state: the app comes from the toolkit's
// development server. That one and the marketplace stand behind one address. They are two processes, so that the page
// stays connected to the first when an edit restarts the second.
import { spawn } from 'node:child_process';
import { request as ask, createServer } from 'node:http';
import { createInterface } from 'node:readline';
import { pipeline } from 'node:stream';
import { text } from 'node:stream/consumers';
import { setTimeout as pause } from 'node:timers/promises';
import { startNearPort } from '../sandbox/server/ports.ts';
import { withSettings } from '../sandbox/server/statics.ts';
import { OFFLINE, PAGE } from './web.mjs';

const listen = (server, port) =>
  new Promise((done, failed) => {
    server.once('error', failed).listen(port, '127.0.0.1', () => done(server.address().port));
  });

async function freePort() {
  const server = createServer();
  const port = await listen(server, 0);
  await new Promise((done) => server.close(done));
  return port;
}

const toolkit = await freePort();
const marketplace = await freePort();

/** What the app's page asks of the toolkit, its sockets included; everything else is the marketplace's. */
const OF_TOOLKIT = /^\/(_app|assets|hot|message)(\/|$)|\.(bundle|map)$/;

function passOn({ url, method, headers }) {
  const port = OF_TOOLKIT.test(url.split('?')[0]) ? toolkit : marketplace;
  // The toolkit has the page and its icon at its root.
  return ask({ host: 'localhost', port, path: url.replace(/^\/_app(?=\/)/, ''), method, headers });
}

/** New at each start, which makes the desk reload the app: the open page only knows the server that it came from. */
const build = String(Date.now());

const server = createServer((request, response) => {
  if (request.url === '/_desk/build') {
    response.end(build);
    return;
  }
  const isOfApp = request.url.startsWith('/_app');
  // The page must arrive as plain text.
  if (isOfApp) delete request.headers['accept-encoding'];
  const passed = passOn(request);
  passed.on('response', async (reply) => {
    if (isOfApp && reply.headers['content-type']?.startsWith('text/html')) {
      const { 'content-length': _, ...headers } = reply.headers;
      response.writeHead(reply.statusCode, headers).end(withSettings(await text(reply), request));
    } else {
      response.writeHead(reply.statusCode, reply.headers);
      pipeline(reply, response, () => {});
    }
  });
  // The marketplace cuts connections on purpose: that must arrive as it is.
  passed.on('error', () => response.destroy());
  response.on('close', () => passed.destroy());
  request.pipe(passed);
});

server.on('upgrade', (request, socket) => {
  const passed = passOn(request);
  passed.on('upgrade', (reply, other, first) => {
    const head = Object.entries(reply.headers).map(([name, value]) => `${name}: ${value}\r\n`);
    socket.write(`HTTP/1.1 101 Switching Protocols\r\n${head.join('')}\r\n`);
    socket.write(first);
    pipeline(socket, other, socket, () => {});
  });
  passed.on('error', () => socket.destroy());
  socket.on('error', () => passed.destroy());
  passed.end();
});

function run(args, env, output) {
  const child = spawn(process.execPath, args, {
    env: { ...process.env, ...env },
    stdio: ['ignore', output, 'inherit'],
  });
  process.on('exit', () => child.kill());
  return child;
}

for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit());

const bundler = run(
  ['node_modules/expo/bin/cli', 'start', '--localhost', '--port', String(toolkit)],
  // With `CI` it would watch no file.
  { ...OFFLINE, ...PAGE, CI: undefined },
  'pipe',
);
bundler.on('exit', (code) => process.exit(code ?? 1));
createInterface({ input: bundler.stdout }).on('line', (line) => {
  // This line names the toolkit's own address, where the app would find no marketplace.
  if (!line.startsWith('Waiting on')) console.log(line);
});
run(['--watch', 'sandbox/run.ts'], { PORT: String(marketplace) }, 'ignore');

for (const port of [toolkit, marketplace]) {
  while (!(await fetch(`http://localhost:${port}`).catch(() => undefined))) await pause(100);
}
const port = await startNearPort((near) => listen(server, near));
console.log(`Tarvo Delivery: http://127.0.0.1:${port}`);
