/*
 * Builds whole HTML documents as strings: fixed information pages kept as data in PAGES, and two
 * pages filled in from arguments. Everything goes through page(), which escapes titles, headings
 * and paragraphs but inserts `extra` as it stands, so whoever passes markup there must have
 * escaped its values already. The buttons of bankPage carry their parameters twice, in the address
 * and in a data attribute, and the script behind them chooses which of the two is used. Nothing is
 * kept between calls.
 */
import { escapeText } from './drawing.ts';

/**
 * Goes into a style element, where browsers don't decode character references, so it must stay
 * unescaped: the quotes around Segoe UI would otherwise break the font list. The white sheet is
 * moved up by 24px over the header, whose lower padding of 48px leaves room for that.
 */
const STYLE = `
:root{color-scheme:light}
*{box-sizing:border-box}
body{margin:0;background:#f6f5f8;color:#2c2a33;font:16px/1.6 Montserrat,"Segoe UI",Roboto,Helvetica,Arial,sans-serif}
header{background:#E0457B;color:#fff;padding:40px 24px 48px}
header p,header h1,main{max-width:680px;margin:0 auto}
header p{font-weight:600;opacity:.85}
h1{font-size:30px;line-height:1.2}
h2{font-size:19px;margin:28px 0 4px}
main{position:relative;top:-24px;background:#fff;border-radius:20px;padding:12px 24px 28px;box-shadow:0 8px 30px #2c2a3314}
p{margin:8px 0}
a.button{display:block;min-height:48px;margin:12px 0;padding:12px 20px;border-radius:12px;background:#6b3fa0;color:#fff;font-weight:600;text-align:center;text-decoration:none}
a.quiet{background:#efeaf6;color:#4d2b78}
small{color:#706d7a}
`;

/**
 * The heading is required but may be empty, and then no h2 is written. Every further entry is a
 * paragraph of its own: 'Como funciona' with three texts gives one h2 and three p elements.
 */
export type Section = [heading: string, ...paragraphs: string[]];

/** A page of one of the services that the app opens outside itself. `extra` is HTML. */
export function page(title: string, sections: Section[], extra = ''): string {
  // Both lists are joined with an empty string, since an array placed straight into a template
  // would show commas between its parts.
  const body = sections
    .map(([heading, ...paragraphs]) => {
      // Each text is escaped before its tags are put around it. Done the other way, the tags
      // themselves would appear as text; so `a < b` becomes `<p>a &#60; b</p>`.
      const texts = paragraphs.map((text) => `<p>${escapeText(text)}</p>`).join('');
      return `${heading ? `<h2>${escapeText(heading)}</h2>` : ''}${texts}`;
    })
    .join('');
  // The title is needed twice, for the browser tab and for the h1, and is escaped in both places.
  // `extra` comes behind all sections, inside the white sheet.
  return `<!doctype html><html lang="pt-BR"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width,initial-scale=1"><title>${escapeText(title)} · Tarvo Delivery</title><style>${STYLE}</style></head><body><header><p>Tarvo Delivery</p><h1>${escapeText(title)}</h1></header><main>${body}${extra}</main></body></html>`;
}

/** The pages that the app only opens, by the last part of their address. */
export const PAGES: Record<string, { title: string; sections: Section[] }> = {
  'termos-de-uso': {
    title: 'Termos de uso',
    sections: [
      [
        'Quem somos',
        'O Tarvo Delivery liga você a restaurantes, mercados e lojas do seu bairro. Quem prepara e vende é o estabelecimento; nós cuidamos do pedido, do pagamento e da entrega.',
      ],
      [
        'Sua conta',
        'Você entra com o número do seu celular e um código enviado por SMS. O código é só seu: não o passe a ninguém, nem a quem disser que é da nossa equipe.',
      ],
      [
        'Pedidos e cancelamentos',
        'Um pedido pode ser cancelado por você enquanto o estabelecimento não o aprovou. Depois disso, fale com o estabelecimento pelo chat do pedido.',
      ],
      [
        'Preços',
        'O valor de cada produto é definido pelo estabelecimento. Taxa de entrega e taxa de serviço aparecem antes de você confirmar.',
      ],
    ],
  },
  'politica-de-privacidade': {
    title: 'Política de privacidade',
    sections: [
      ['O que guardamos', 'Nome, CPF, celular, e-mail, endereços de entrega e os pedidos que você fez.'],
      [
        'Para que usamos',
        'Para entregar o pedido no lugar certo, emitir a nota e avisar você de cada passo. Sua posição só é lida quando você permite.',
      ],
      [
        'Com quem dividimos',
        'O estabelecimento recebe seu nome, seu endereço e o pedido. Os dados do seu cartão vão direto à empresa de pagamentos e não passam por nós.',
      ],
      [
        'Seus direitos',
        'Você pode corrigir seus dados, escolher quais avisos recebe e excluir sua conta no menu do aplicativo.',
      ],
    ],
  },
  vender: {
    title: 'Venda com a gente',
    sections: [
      ['Sua loja na tela de quem mora perto', 'Cadastro gratuito, cardápio no ar em dois dias e repasse toda semana.'],
      [
        'Como funciona',
        '1. Você conta o que vende e onde fica.',
        '2. Nós ajudamos com as fotos e o cardápio.',
        '3. Os pedidos chegam no tablet da loja.',
      ],
      ['Fale com a nossa equipe', 'De segunda a sábado, das 8h às 20h, pelo telefone (71) 3264-0100.'],
    ],
  },
  entregador: {
    title: 'Entregue com a gente',
    sections: [
      [
        'Você escolhe o horário',
        'Cadastre sua moto ou bicicleta, faça o treinamento de uma hora e receba por entrega, toda segunda-feira.',
      ],
      ['O que é preciso', 'Ter 18 anos, documento com foto e, para motos, CNH com observação de atividade remunerada.'],
    ],
  },
  vagas: {
    title: 'Trabalhe com a gente',
    sections: [
      [
        'Vagas abertas',
        'Atendimento a estabelecimentos, em Salvador.',
        'Pessoa desenvolvedora de aplicativos, remoto.',
        'Operações, em Feira de Santana.',
      ],
    ],
  },
  'regulamento-cartao-fidelidade': {
    title: 'Regulamento do cartão fidelidade',
    sections: [
      [
        'Como juntar',
        'Cada pedido entregue em um estabelecimento participante vale um selo no cartão daquele estabelecimento.',
      ],
      [
        'O prêmio',
        'Com o cartão completo você ganha um cupom no valor indicado, válido somente no mesmo estabelecimento e até a data escrita nele.',
      ],
      ['Quando o selo não conta', 'Pedidos cancelados ou recusados não somam selos.'],
    ],
  },
  sorteio: {
    title: 'Sorteio do mês',
    sections: [
      ['Uma bicicleta nova na sua casa', 'Cada pedido a partir de R$ 80,00 vale um número da sorte.'],
      ['Quando', 'O sorteio acontece no último sábado do mês. Quem ganhar recebe a notícia pelo aplicativo.'],
    ],
  },
  loja: {
    title: 'Tarvo Delivery na loja de aplicativos',
    sections: [
      ['Versão 1.59.0', 'Pedidos agendados, carrinhos de várias lojas e chat com o estabelecimento.'],
      ['Avaliações', '4,8 de 5, por quem pede todo dia.'],
    ],
  },
};

/** Back to the app, as the deep-link service would bring the person back. */
const backToApp = (params: Record<string, string | boolean>): string =>
  `/_app/?link=${encodeURIComponent(JSON.stringify({ '+clicked_branch_link': true, ...params }))}`;

/** Tells a running app of the link. Without a running app the link's address opens one. */
const RETURN_SCRIPT = `<script>
for (const link of document.querySelectorAll('a[data-link]')) link.addEventListener('click', (event) => {
  const channel = new BroadcastChannel('phone-links');
  const heard = new Promise((done) => { channel.onmessage = () => done(true); setTimeout(done, 300, false); });
  event.preventDefault();
  channel.postMessage(JSON.parse(link.dataset.link));
  heard.then((isOpen) => { if (isOpen) window.close(); else location.href = link.href; });
});
</script>`;

/**
 * A link that works in two ways. RETURN_SCRIPT posts the JSON of data-link to a running app; if no
 * answer comes, the browser follows href, which holds the same parameters. Both objects must
 * therefore be built alike, marker included, or the app would get different data depending on
 * whether it was open.
 */
const returnButton = (label: string, params: Record<string, string | boolean>, look = ''): string => {
  // JSON is full of double quotes, which would end the attribute. Escaped, they become `&#34;`,
  // and the browser turns them back before the script reads dataset.link, so JSON.parse gets the
  // original text.
  const data = escapeText(JSON.stringify({ '+clicked_branch_link': true, ...params }));
  // Two layers of encoding meet in href: backToApp encodes the JSON for the query, and escapeText
  // then encodes the whole address for the attribute. An empty `look` leaves only a blank after
  // `button`, which the style a.button still matches.
  return `<a class="button ${look}" href="${escapeText(backToApp(params))}" data-link="${data}">${escapeText(label)}</a>`;
};

/** The bank asks whether the app may charge the account without asking again. */
export function bankPage(state: string): string {
  // The first two answers hand back the state exactly as it came in, so that the app can match
  // them to its request. The third one has a code but no state, which makes it distinguishable
  // from a real approval.
  const buttons = [
    returnButton('Autorizar', { code: 'autorizado', state }),
    returnButton('Recusar', { error: 'access_denied', state }, 'quiet'),
    returnButton('Voltar sem responder', { code: 'autorizado' }, 'quiet'),
  ];
  // The type has to be written out: inferred, this would be string[][], which doesn't fit a tuple
  // that demands a heading.
  const sections: Section[] = [
    [
      'Pagamento em um toque',
      'O Tarvo Delivery quer cobrar seus próximos pedidos na sua conta, sem pedir a senha a cada compra.',
    ],
  ];
  // The script must stand behind the buttons, because it looks for the links as soon as it is
  // parsed and would find none further up. After a click it waits up to 300 ms for an answer, then
  // closes the window or follows the link.
  return page('Autorizar pagamentos', sections, buttons.join('') + RETURN_SCRIPT);
}

/**
 * Only reports a payment that was settled, or not, before the call; it changes nothing itself.
 * `codigo` may be inserted as it is, since page() escapes the paragraph.
 */
export function walletPage(codigo: string, wasPaid: boolean): string {
  const text = wasPaid
    ? `O pedido ${codigo} está pago. Você já pode voltar ao aplicativo.`
    : `O pedido ${codigo} não espera nenhum pagamento.`;
  // The empty heading leaves just the paragraph under the title. Title and text both depend on
  // wasPaid and have to change together.
  return page(wasPaid ? 'Pagamento confirmado' : 'Nada a pagar', [['', text]]);
}
