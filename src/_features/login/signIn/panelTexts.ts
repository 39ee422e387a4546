/**
 * Holds the title and subtitle that both sign-in panels share, chosen by whether a purchase is
 * waiting.
 */
const TEXTS = {
  DEFAULT: { title: 'Aproveite a vida comigo', subtitle: 'O resto eu entrego pra você' },
  LOGIN_TO_COMPLETE_PURCHASE: { title: 'Está quase lá!', subtitle: 'Faça login e garanta o seu pedido' },
};

export const panelTexts = (isLoginToCompletePurchase: boolean) =>
  TEXTS[isLoginToCompletePurchase ? 'LOGIN_TO_COMPLETE_PURCHASE' : 'DEFAULT'];
