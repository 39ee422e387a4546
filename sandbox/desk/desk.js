// The control desk: plays the phone's part towards the app in the frame, and asks the marketplace for outcomes.
const one = (selector) => document.querySelector(selector);
const app = one('#app');
const phone = () => app.contentWindow?.phone;

const call = (path, method = 'GET', body) =>
  fetch(`/__dev/${path}`, {
    method,
    headers: body ? { 'content-type': 'application/json' } : {},
    body: body && JSON.stringify(body),
  }).then((reply) => reply.json());

const open = (event, member = 'link') => {
  app.src = event ? `/_app/?${member}=${encodeURIComponent(JSON.stringify(event))}` : '/_app/';
};

const ACTIONS = {
  reload: () => open(),
  fresh() {
    app.contentWindow?.localStorage.clear();
    open();
  },
  cutChats: () => call('chats/1/events', 'POST', { event: 'cut' }),
  async reset() {
    await call('reset', 'POST');
    for (const line of lines.values()) line.remove();
    lines.clear();
    showPeople();
    showRules();
  },
  back() {
    const page = app.contentDocument;
    // An alert hears only the keys that are pressed inside it.
    const pressed = page?.querySelector('dialog:last-of-type') ?? page;
    pressed?.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }));
  },
  background: () => phone()?.appState.set('background'),
  foreground: () => phone()?.appState.set('active'),
};

for (const button of document.querySelectorAll('[data-do]')) {
  button.addEventListener('click', () => ACTIONS[button.dataset.do]());
}

one('#network').addEventListener('change', (event) => phone()?.network.set(event.target.value));

one('#position').addEventListener('change', ({ target: { value } }) => {
  const refused = value === 'refused';
  const [latitude, longitude] = value.split(',').map(Number);
  phone()?.permissions.set('location', refused ? 'denied' : value ? 'granted' : null);
  phone()?.position.set(refused ? { code: 1 } : value ? { latitude, longitude } : null);
});

const PUSHES = {
  status: {},
  chat: { newChatMessage: true },
  replace: { type: 'SEPARATOR_SEND_PRODUCT_SUGGESTION_TO_USER' },
};

for (const button of document.querySelectorAll('[data-push]')) {
  button.addEventListener('click', async () => {
    const person = await call(`data/users/${one('#owner').value}`);
    // First the place has to lack one of the order's products: otherwise the person would find nothing to choose.
    if (button.dataset.push === 'replace') await call(`orders/${one('#order').value}/missing`, 'POST');
    const push = {
      launchURL: `tarvodelivery://${person._id}/pedido/${one('#order').value}`,
      additionalData: PUSHES[button.dataset.push],
    };
    phone()?.push[one('#tapped').checked ? 'open' : 'receive'](push);
  });
}

const PLACE = `b1${'1'.padStart(22, '0')}`;
const LINKS = {
  PLACE: { placeId: PLACE },
  CART: { placeId: PLACE },
  CART_LIST: {},
  COUPON: { cupom_code: 'BEMVINDO10' },
  BANNER: { bannerTitulo: 'Sabores da Bahia', bannerSigla: 'SABORES_DA_BAHIA' },
};

for (const button of document.querySelectorAll('[data-link]')) {
  button.addEventListener('click', () => {
    const kind = button.dataset.link;
    const link = { '+clicked_branch_link': true, $deeplink_path: kind, ...LINKS[kind] };
    const push = { additionalData: { deepLinkPath: kind, deepLinkData: LINKS[kind] } };
    const isPush = one('#pushed').checked;
    if (one('#cold').checked) open(isPush ? push : link, isPush ? 'push' : 'link');
    else if (isPush) phone()?.push.open(push);
    else phone()?.links.open(link);
  });
}

async function showRules() {
  const rules = await call('rules');
  one('#rules').replaceChildren(
    ...rules.map((rule) => {
      const item = document.createElement('li');
      const remove = document.createElement('button');
      remove.textContent = 'remove';
      remove.addEventListener('click', () => call(`rules/${rule.id}`, 'DELETE').then(showRules));
      item.append(`${rule.path} `, remove);
      return item;
    }),
  );
}

one('#rule').addEventListener('submit', async (event) => {
  event.preventDefault();
  const { path, outcome, times } = Object.fromEntries(new FormData(event.target));
  await call('rules', 'POST', { path, times: Number(times), ...JSON.parse(outcome) });
  showRules();
});

one('#status').addEventListener('submit', async (event) => {
  event.preventDefault();
  const { codigo, status } = Object.fromEntries(new FormData(event.target));
  await call(`orders/${codigo}/status`, 'POST', { status });
});

async function showPeople() {
  const people = await call('data/users');
  one('#people').replaceChildren(
    ...people.map((person) => {
      const row = document.createElement('div');
      const number = document.createElement('b');
      number.textContent = String(person.token).replace('user-', '');
      const about = document.createElement('span');
      about.textContent = person.serverOnly.about ?? '';
      row.append(number, person.nome?.split(' ')[0] || 'sem nome', about);
      return row;
    }),
  );
}

/** The requests on show, by their numbers. */
const lines = new Map();
const MOST_LINES = 300;
let newest = 0;

function lineOf(n) {
  if (n <= newest) return lines.get(n);
  newest = n;
  const line = document.createElement('li');
  lines.set(n, line);
  one('#log').prepend(line);
  if (lines.size > MOST_LINES) {
    const [oldest] = lines.keys();
    lines.get(oldest).remove();
    lines.delete(oldest);
  }
  return line;
}

function showRequest({ n, status, ms, method, path, query, headers, body }) {
  const line = lineOf(n);
  if (!line) return;
  const search = new URLSearchParams(query).toString();
  const isWaiting = ms === 0;
  line.textContent = `${isWaiting ? '…' : status || 'cut'} ${method} ${path}${search ? `?${search}` : ''}`;
  line.title = JSON.stringify({ headers, body }, null, 1);
  line.className = isWaiting ? 'waiting' : status === 0 || status >= 400 ? 'bad' : '';
}

let last = 0;
async function follow() {
  const entries = await call(`requests?since=${last}`).catch(() => []);
  for (const entry of entries) showRequest(entry);
  // A rule that was used for the last time disappears from the list.
  if (entries.some(({ rule }) => rule)) showRules();
  // Next time it asks again from the first request on that had no answer yet.
  const waiting = entries.find(({ ms }) => ms === 0);
  last = waiting ? waiting.n - 1 : newest;
  setTimeout(follow, 1000);
}

let lastPush;
/**
 * Hands each push of the marketplace to the phone of the person it is for, except those from before this page was
 * opened.
 */
async function deliverPushes() {
  const pushes = await call(`pushes?since=${lastPush ?? 0}`).catch(() => []);
  const isOld = lastPush === undefined;
  lastPush = pushes.at(-1)?.n ?? lastPush ?? 0;
  for (const { usuarioId, ...push } of isOld ? [] : pushes) {
    if (phone()?.push.externalUserId === usuarioId) phone().push.receive({ additionalData: {}, ...push });
  }
  setTimeout(deliverPushes, 1000);
}

let build;
async function reloadAfterBuild() {
  const current = await fetch('/_desk/build').then(
    (reply) => reply.text(),
    () => build,
  );
  if (build !== undefined && current !== build) app.contentWindow?.location.reload();
  build = current;
  setTimeout(reloadAfterBuild, 1500);
}

const FRAME_HEIGHT = 868;
const fitPhone = () =>
  document.body.style.setProperty('--scale', Math.min(1, (window.innerHeight - 24) / FRAME_HEIGHT));

window.addEventListener('resize', fitPhone);
fitPhone();
open();
reloadAfterBuild();
showPeople();
showRules();
follow();
deliverPushes();
