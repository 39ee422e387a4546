import { setTimeout as wait } from 'node:timers/promises';
import { type Sandbox, startSandbox } from '../../sandbox/server/index.ts';
import { storedByVisit } from '../../sandbox/testing.ts';
import type { Bundle } from './bundle.ts';
import type { Declared, Platform } from './declared/index.ts';
import { askThePhone } from './phoneForms.ts';
import { startApp } from './startApp.ts';

const PATIENCE = 30_000;
/** Faults may also come after the last step. */
const AFTERMATH = 1000;

type Visitor = {
  sees: (text: string) => Promise<void>;
  /** One after the other, each as soon as it is there. */
  presses: (...names: string[]) => Promise<void>;
  types: (field: string, text: string) => Promise<void>;
  /** Comes back from the page that the app has opened, by a link made from that page's address. */
  comesBack: (linkOf: (page: URL) => object) => Promise<void>;
  /** What the marketplace must have been asked, such as "GET /usuarios/token". */
  asks: (...requests: string[]) => Promise<void>;
  loadsEverything: () => void;
  asksThePhone: () => Promise<void>;
};

type Visit = {
  /** What an earlier visit has left on the phone. */
  stored?: (sandbox: Sandbox) => Record<string, string>;
  /** What the deep-link service tells of the link that started the app. */
  link?: object;
  walk: (visitor: Visitor) => Promise<void>;
};

const storedByPerson = (sandbox: Sandbox) => storedByVisit(sandbox, '0001');

type Order = {
  /** What is pressed to choose each. */
  dish: string[];
  payment: string[];
  /** The app asks for it where a card is new to the phone. */
  cvv?: string;
};

const order = ({ dish, payment, cvv }: Order): Visit => ({
  stored: storedByPerson,
  async walk({ sees, presses, types, asks }) {
    await sees('estabelecimentos');
    await presses('Cantina Dona Nice 35-45 min', ...dish, 'adicionar');
    await asks('POST /carrinhos/addProduto');
    await presses('Carrinho: 13 itens', 'finalizar o pedido', ...payment, 'finalizar o pedido');
    await sees('Finalizando o pedido');
    await presses('finalizar o pedido');
    if (cvv) {
      await types('CVV', cvv);
      await presses('Continuar');
    }
    await asks('POST /carrinhos/finalizar-v2');
    await sees('Pendente');
  },
});

export const VISITS: Record<string, Visit> = {
  'a new installation': {
    async walk({ sees, presses, asks }) {
      await sees('A cidade inteira na sua porta');
      await presses('pular', 'quero me cadastrar depois');
      await sees('Onde será a entrega?');
      await asks('GET /usuarios/onboarding', 'POST /usuarios/visitante-token-v2', 'GET /util/google-maps/geocode');
    },
  },
  'a person who was here before': {
    stored: storedByPerson,
    async walk({ sees, asks, asksThePhone, loadsEverything }) {
      await sees('Rua Afonso Celso, 120');
      await sees('Cantina Dona Nice');
      await asks('GET /usuarios/token', 'POST /usuarios/locate', 'GET /_out/bucket/users-can-view-cashback.json');
      loadsEverything();
      await asksThePhone();
    },
  },
  'a place and its menu': {
    stored: storedByPerson,
    link: { '+clicked_branch_link': true, $canonical_identifier: 'placeLink', placeId: 'b10000000000000000000001' },
    async walk({ sees, presses }) {
      await sees('Loja aberta');
      await sees('Feijoada completa');
      await presses('Saladas');
      await sees('Salada da horta');
    },
  },
  'an order that is paid at the door': order({
    dish: ['Feijoada completa', 'Arroz e feijão'],
    payment: ['pagar na entrega', 'Dinheiro', 'não'],
  }),
  'a dish by weight that is paid with a card new to the phone': order({
    dish: ['Pratos Do Dia', 'Bufê por quilo', 'Quantidade: 1,000 kg', '-500g', 'Confirmar'],
    payment: ['Cartão da família ****', 'entendi'],
    cvv: '123',
  }),
  "the bank's leave to charge an account": {
    stored: storedByPerson,
    link: { '+clicked_branch_link': true, $deeplink_path: 'CART', placeId: 'b10000000000000000000001' },
    async walk({ sees, presses, comesBack }) {
      await presses('Agora você pode pré-autorizar', 'autorizar app do Nubank');
      await comesBack(({ searchParams }) => ({ code: 'autorizado', state: searchParams.get('state') }));
      await sees('Pagamentos em um clique com NuPay autorizados');
    },
  },
  'an address that is edited': {
    stored: (sandbox) => storedByVisit(sandbox, '0020'),
    async walk({ presses, types, asks }) {
      await presses('Rua Afonso Celso', 'Opções do endereço de entrega', 'editar endereço');
      await types('Ponto de referência *', 'Portão azul');
      await presses('continuar', 'confirmar localização');
      await asks('POST /usuarios/endereco-entrega-v3');
    },
  },
  'a link that starts the app': {
    stored: storedByPerson,
    link: { '+clicked_branch_link': true, $canonical_identifier: 'placeLink', placeId: 'gone' },
    walk: ({ sees }) => sees('Este link não está mais disponível.'),
  },
};

async function until(isSo: () => boolean, complaint: () => string): Promise<void> {
  for (const end = Date.now() + PATIENCE; !isSo(); await wait(50)) {
    if (Date.now() > end) throw new Error(complaint());
  }
}

/** What goes wrong when somebody starts the app of that bundle; nothing if all is well. */
export async function problemsOf(
  { stored, link, walk }: Visit,
  phone: { platform: Platform; declared: Declared; bundle: Bundle },
): Promise<string[]> {
  const sandbox = await startSandbox();
  const left = new Map(Object.entries(stored?.(sandbox) ?? {}));
  const app = startApp({ ...phone, link, stored: left, origin: sandbox.url });
  const { problems, texts } = app;
  const requests = () => sandbox.log.list({}).map(({ method, path }) => `${method} ${path}`);
  const onShow = () => texts().slice(0, 12).join(' | ') || 'no text';
  try {
    await walk({
      sees(text) {
        const isShown = () => texts().includes(text);
        return until(isShown, () => `"${text}" does not appear. On show: ${onShow()}`);
      },
      async asks(...wanted) {
        for (const one of wanted) {
          const isSent = () => requests().includes(one);
          await until(isSent, () => `"${one}" is never sent`);
        }
      },
      async presses(...names) {
        for (const name of names) {
          await wait(50);
          await until(
            () => app.press(name),
            () => `"${name}" cannot be pressed, only: ${app.pressable().join(' | ')}`,
          );
        }
      },
      async types(field, text) {
        await until(
          () => app.type(field, text),
          () => `There is no field "${field}". On show: ${onShow()}`,
        );
      },
      async comesBack(linkOf) {
        await until(
          () => app.opened() !== undefined,
          () => 'No page is opened',
        );
        app.follow({ '+clicked_branch_link': true, ...linkOf(new URL(app.opened()!)) });
      },
      loadsEverything: app.loadEverything,
      async asksThePhone() {
        for (const problem of await askThePhone(app)) problems.add(problem);
      },
    });
    await wait(AFTERMATH);
  } catch (error) {
    problems.add((error as Error).message);
  }
  app.stop();
  for (const { method, path, status, body } of sandbox.log.list({})) {
    if (status >= 400) problems.add(`The marketplace refuses "${method} ${path}" with ${status}`);
    if (path.endsWith('/log-error')) problems.add(`The app reports an error of its own: ${JSON.stringify(body)}`);
  }
  await sandbox.close();
  return [...problems];
}
