import { BE_A_COURIER_URL, BE_A_PARTNER_URL, JOB_OPENINGS_URL } from '@/config/constants';
import type { FaqEntry } from '@/services/navigation/routeParams';
import { ORDERS_STACK_ROUTES, Routes } from '@/services/navigation/routes';
import { TIVE_PROBLEMA_PEDIDO } from './topics';

/** What people ask most, with the answers. */
export const FAQ: FaqEntry[] = [
  {
    text: 'Quero ser parceiro',
    mainFirstSubtitle:
      'Você é muito bem-vindo! Mais de dez mil estabelecimentos já vendem com a gente, e o cadastro é rapidinho:',
    middleLinkText: 'clique aqui',
    mainSecondSubtitle: ' e venha fazer parte.',
    linkToOpen: BE_A_PARTNER_URL,
  },
  {
    text: 'Quero cadastrar meu cartão',
    mainFirstSubtitle:
      'No menu, abra "Formas de pagamento" e toque no botão de adicionar um cartão. Por enquanto aceitamos somente',
    middleLinkText: 'cartões de crédito ',
    mainSecondSubtitle:
      'e, se pedirmos para validar o seu, confira no aplicativo do banco o valor que foi cobrado no cadastro.',
    screen: 'tarvodelivery://cartaoModalStack/',
  },
  {
    text: 'Quero alterar dados da conta',
    mainFirstSubtitle:
      'Nome, número, e-mail, endereços e cartões: tudo o que é da sua conta pode ser alterado no menu, na parte "Minha conta".',
    screen: 'tarvodelivery://usuarioMenu/',
  },
  {
    text: 'Quero ser entregador',
    mainFirstSubtitle: 'Vamos entregar juntos?',
    middleLinkText: 'Clique aqui',
    mainSecondSubtitle: ' e preencha o formulário. Depois disso, nossa equipe entra em contato com você.',
    linkToOpen: BE_A_COURIER_URL,
  },
  {
    text: 'Quero trabalhar no tarvo delivery',
    mainFirstSubtitle:
      'Siga a gente nas redes sociais para saber quando abrirmos novas vagas. Se quiser deixar o seu contato, é só',
    middleLinkText: 'clicar aqui',
    mainSecondSubtitle: '.',
    linkToOpen: JOB_OPENINGS_URL,
  },
  {
    text: TIVE_PROBLEMA_PEDIDO,
    mainFirstSubtitle:
      'Agora você pede ajuda dentro do próprio pedido: abra o pedido e toque em "Ajuda". Para ir direto à lista dos seus pedidos,',
    middleLinkText: 'clique aqui',
    mainSecondSubtitle: '.',
    stackScreen: { stack: Routes.pedidos, screen: ORDERS_STACK_ROUTES.ORDERS_LIST },
  },
];
