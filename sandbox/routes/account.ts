/*
 * Answers the account requests of the sandbox: signing in as a guest or by phone, editing personal
 * data, giving consents, deleting the account and marking hints as seen. Codes run through two
 * judgements, outcomeOfSms for sending one to a number and outcomeOfCode for one typed in, and
 * both sign-in and the later phone change and deletion lean on them. Handlers write straight into
 * the stored user, with state between requests kept under serverOnly. A phone change therefore
 * needs its order: the request stores the wanted number, and the confirmation moves it into place.
 * Four route lists are joined into one at the end.
 */
import type {
  AccountExclusionRequest,
  HintsWrite,
  LoginRequest,
  NotificationOptIn,
  OnboardingScreen,
  OnlinePaymentFilter,
  UserFeedbackMessage,
  Usuario,
  UsuarioDadosBasicos,
  VisitanteTokenReply,
} from '../../src/records/account';
import { outcomeOfCode, outcomeOfSms, signIn, userByPhone } from '../data/phoneNumbers.ts';
import { type StoredUser, usuarioRecord } from '../data/users.ts';
import type { Database } from '../server/database.ts';
import { idOf } from '../server/ids.ts';
import { fail, json, ok, type Reply, type Route, refuse } from '../server/router.ts';
import { digitsOf, isCpf } from '../server/text.ts';
import { hasOngoingOrder } from './orderProgress.ts';
import { personRoute } from './personRoute.ts';

/** The last one only gives the photo behind the sign-in panel. */
const ONBOARDING: [photo: string, title?: string, description?: string][] = [
  ['womans-happy', 'A cidade inteira na sua porta', 'Do acarajé da esquina ao mercado do mês.'],
  ['burguers', 'Ofertas todo dia, de quem você já conhece', 'Descontos, cashback e entrega grátis perto de você.'],
  ['friends-enjoying-a-drink', 'Acompanhe cada passo do pedido', 'Da cozinha até o seu portão, sem precisar ligar.'],
  ['pizzas'],
];

const onboardingScreens = (origin: string): OnboardingScreen[] =>
  ONBOARDING.map(([photo, title, description]) => ({
    title,
    description,
    image: { src: `${origin}/_out/onboarding/${photo}.jpeg` },
  }));

/** A guest's token carries the number that its other ids are made of. */
const guestId = (token: string) => idOf('a9', Number(digitsOf(token)));

/**
 * A broken outcome becomes a plain failure without the delay. Otherwise delayMs goes along with
 * success and refusal alike, so a refused number takes as long to answer as its outcome says.
 */
function sendCode(phone = ''): Reply {
  const { error, isBroken, delayMs } = outcomeOfSms(phone);
  if (isBroken) return fail();
  return { ...(error ? refuse(error) : ok()), delayMs };
}

/**
 * The number is judged again before the code, so a refused number is turned down whatever code
 * comes with it. signIn runs for the right code alone. An incomplete code also gets ok, but
 * without a user record, so the caller must look for the record to know that the person is in.
 */
function enter({ numeroCelular, codigoLogin }: Partial<LoginRequest>, db: Database): Reply {
  if (outcomeOfSms(numeroCelular ?? '').error) return refuse('Número inválido');
  switch (outcomeOfCode(codigoLogin)) {
    case 'right':
      return ok(usuarioRecord(signIn(db, numeroCelular as string)) satisfies Usuario);
    case 'incomplete':
      return ok();
    case 'broken':
      return fail();
    default:
      return refuse('Código incorreto');
  }
}

const session: Route[] = [
  {
    method: 'GET',
    path: '/usuarios/onboarding',
    access: 'open',
    handle: ({ origin }) => json({ screens: onboardingScreens(origin) }),
  },
  personRoute('GET', '/usuarios/token', ({ user }) => json(usuarioRecord(user) satisfies Usuario)),
  {
    method: 'POST',
    path: '/usuarios/visitante-token-v2',
    access: 'open',
    handle(_, db) {
      // The two-letter prefix has to go first, because the 9 in it would count as a digit. Number
      // then drops the leading zeros: an id of a9 and zeros ending in 57 gives guest-57, and
      // guestId builds the visitor's id from 57 again.
      const token = `guest-${Number(digitsOf(db.nextId('a9').slice(2)))}`;
      return ok({ token, visitantId: guestId(token) } satisfies VisitanteTokenReply);
    },
  },
  {
    method: 'GET',
    path: '/usuarios/visitante-token-v2/valida',
    access: 'guest',
    handle: ({ headers }) => ok({ visitantId: guestId(headers.authorization ?? '') }),
  },
  {
    method: 'GET',
    path: '/usuarios/codigoLogin/:phone',
    access: 'guest',
    handle: ({ params }) => sendCode(params.phone),
  },
  {
    method: 'POST',
    path: '/usuarios/login-v2',
    access: 'guest',
    handle: ({ body }, db) => enter(body ?? {}, db),
  },
  personRoute('POST', '/usuarios/check-in', ({ body, user }) => {
    // A body without info stores undefined over the earlier check-in.
    user.serverOnly.checkIn = body?.info;
    return ok();
  }),
  personRoute('POST', '/usuarios/notification', ({ body, user }) => {
    user.serverOnly.notification = body?.notification;
    return ok();
  }),
];

/**
 * One fixed address counts as taken in any state of the data, which lets a client show that
 * refusal at will. The person's own address does not count, so saving it unchanged passes.
 */
const isEmailTaken = (db: Database, user: StoredUser, email: string): boolean =>
  email === 'usado@exemplo.com' || db.users.find((one) => one.email === email && one !== user) !== undefined;

function emailFault(db: Database, user: StoredUser, email: string): string | null {
  if (!/^\S+@\S+\.\S{2,}$/.test(email)) return 'E-mail inválido';
  return isEmailTaken(db, user, email) ? 'Este e-mail já está em uso' : null;
}

/**
 * Name and CPF must come with each save, even when unchanged, while the e-mail may be left out.
 * The faults are gathered and refused together, and nothing is written to the user before that
 * check has passed.
 */
function saveBasicData(db: Database, user: StoredUser, data: Partial<UsuarioDadosBasicos>): Reply {
  const email = data.email?.trim();
  const faults = [
    data.nome?.trim() ? null : 'Informe o seu nome',
    isCpf(data.cpf) ? null : 'CPF inválido',
    email ? emailFault(db, user, email) : null,
  ].filter((fault) => fault !== null);
  if (faults.length) return refuse(...faults);
  // The user's id is stored as _id, so usuarioId is taken out here to keep it from being merged in
  // as a member of its own.
  const { usuarioId: _, ...members } = data;
  // Empty and missing values are dropped, so they leave what is stored as it was: a new nome sent
  // with an empty socialName changes the name alone. It also means that no member can be cleared
  // this way.
  const given = Object.entries({ ...members, email }).filter(([, value]) => value);
  Object.assign(user, Object.fromEntries(given));
  const { _id, nome = '', cpf = '', gender, socialName, birthday } = user;
  // Read back from the user after the merge, so the reply also shows members that were not sent
  // this time.
  const saved: UsuarioDadosBasicos = { usuarioId: _id, nome, cpf, email: user.email, gender, socialName, birthday };
  return ok(saved);
}

/**
 * Second half of the phone change: the number comes from the earlier request, not from this body.
 * An incomplete code gets ok without celular, which tells it apart from a finished change.
 */
function changePhone(user: StoredUser, code: unknown): Reply {
  const phone = user.serverOnly.requestedPhone;
  switch (outcomeOfCode(code)) {
    case 'right':
      // A right code with no number waiting gets the same refusal as a wrong one.
      if (!phone) return refuse('Codigo invalido');
      user.celular = phone;
      // Clearing the waiting number makes the change happen once; repeating the call is refused
      // until a new number is requested.
      user.serverOnly.requestedPhone = undefined;
      return ok({ celular: phone });
    case 'incomplete':
      return ok({});
    case 'broken':
      return fail();
    default:
      return refuse('Codigo invalido');
  }
}

const personalData: Route[] = [
  personRoute('GET', '/usuarios/:userId/possui-dados-basicos', ({ user }) => json(Boolean(user.nome && user.cpf))),
  personRoute('PUT', '/usuarios/:userId/dados-basicos-v2', ({ body, user }, db) => saveBasicData(db, user, body ?? {})),
  personRoute('POST', '/usuarios/:userId/dados-basicos', ({ body, user }, db) => saveBasicData(db, user, body ?? {})),
  personRoute('PUT', '/usuarios/:userId/email', ({ body, user }, db) => {
    const email = String(body?.email ?? '').trim();
    // Here the e-mail is required: an empty one fails the pattern, whereas saveBasicData skips it.
    const fault = emailFault(db, user, email);
    if (fault) return refuse(fault);
    user.email = email;
    return ok();
  }),
  personRoute('PUT', '/usuarios/:userId/solicitar-novo-numero', ({ body, user }, db) => {
    const phone = digitsOf(body?.telefoneRequisitado);
    const owner = userByPhone(db, phone);
    // Asking for one's own current number is allowed; a number held by somebody else stops before
    // anything is stored.
    if (owner && owner !== user) return refuse('Número inválido: já pertence a outra conta');
    // changePhone reads this later. A second request replaces the first, so the latest number is
    // the one confirmed.
    user.serverOnly.requestedPhone = phone;
    return sendCode(phone);
  }),
  personRoute('GET', '/usuarios/:userId/reenvia-codigo-mudanca-numero/:phone', ({ params }) => sendCode(params.phone)),
  personRoute('PUT', '/usuarios/:userId/efetivar-novo-numero', ({ body, user }) =>
    changePhone(user, body?.codigoSeguranca),
  ),
];

/**
 * The code is judged before the orders, so a wrong code gets its own message even while an order
 * is running. With the right code an ongoing order still blocks the deletion, and nothing has been
 * removed by then.
 */
function deleteAccount(db: Database, user: StoredUser, { exclusionCode }: Partial<AccountExclusionRequest>): Reply {
  switch (outcomeOfCode(exclusionCode)) {
    case 'right':
      if (hasOngoingOrder(db, user._id)) return refuse('Você possui pedidos em andamento');
      // Addresses are found by their owner's id and go before the user does.
      for (const { _id } of db.addresses.where(({ usuarioId }) => usuarioId === user._id)) db.addresses.delete(_id);
      db.users.delete(user._id);
      return ok();
    case 'incomplete':
      return ok();
    case 'broken':
      return fail();
    default:
      return refuse('Código inválido');
  }
}

const consentAndSupport: Route[] = [
  personRoute('POST', '/usuarios/politica-privacidade', ({ user }) => {
    user.isCientePoliticaPrivacidade = true;
    return ok();
  }),
  personRoute('POST', '/usuarios/:userId/aceitar-analise-scr', ({ body, user }) => {
    // Anything but a real true, such as a missing member or the text "true", is stored as no
    // consent.
    user.aceitouAnaliseScr = body?.aceitouAnaliseScr === true;
    return ok();
  }),
  personRoute('POST', '/usuarios/:userId/visto-analise-scr', ({ user }) => {
    user.isShowBannerAnaliseScr = false;
    return ok();
  }),
  personRoute('GET', '/usuarios/:userId/optin', ({ user }) => ok(user.serverOnly.optIn satisfies NotificationOptIn)),
  personRoute('POST', '/usuarios/:userId/optin', ({ body, user }) => {
    const { notificacao, email, whatsapp, sms } = body ?? {};
    // The four choices are replaced as a set, not merged: a body with email alone turns the other
    // three off.
    user.serverOnly.optIn = { notificacao: !!notificacao, email: !!email, whatsapp: !!whatsapp, sms: !!sms };
    return ok();
  }),
  personRoute('GET', '/usuarios/:userId/has-open-order', ({ user }, db) => ok(hasOngoingOrder(db, user._id))),
  personRoute('GET', '/usuarios/exclusion-code/:celular', ({ params, user }) =>
    params.celular === user.celular ? sendCode(user.celular) : refuse('Este não é o número da sua conta'),
  ),
  personRoute('PUT', '/usuarios/:userId/confirm-user-exclusion', ({ body, user }, db) =>
    deleteAccount(db, user, body ?? {}),
  ),
  personRoute('POST', '/usuarios/feedback', ({ body }) => {
    const { message } = (body ?? {}) as Partial<UserFeedbackMessage>;
    // Matches the whole word in any case: "Limite" brings the refusal, "limites" does not.
    return /\blimite\b/i.test(message ?? '') ? refuse('Limite diário de mensagens atingido') : ok();
  }),
  personRoute('PUT', '/usuarios/set-avaliacao-criada', ({ body, user }) => {
    user.serverOnly.hasRatedApp = body?.respostaUsuario === true;
    return ok();
  }),
  {
    method: 'GET',
    path: '/usuarios/pagamento-online',
    access: 'guest',
    handle: () => json({ FILTRAR_PAGAMENTO_ONLINE: true, isIncluded: true } satisfies OnlinePaymentFilter),
  },
];

/** Some members are written under another name than they are read by. */
function writeHint(user: StoredUser, write: HintsWrite): void {
  const { hints } = user;
  // These first three marks can only be raised; false or a missing member leaves the hint as it
  // is.
  if (write.hasSeenOnboardingFidelityCard) hints.hasSeenOnboardingFidelityCard = true;
  if (write.hasSeenCouponFidelityCard) hints.hasSeenCouponFidelityCard = true;
  if (write.hasUserSeenScheduledDelivery) hints.hasSeenScheduledDelivery = true;
  // Accepting and declining both count as an answer, hence the test against undefined and not for
  // truth. The same goes for the store review below.
  if (write.wasInAppUpdateAccepted !== undefined && hints.appUpdate) hints.appUpdate.isAvailable = false;
  if (write.wasAppReviewAccepted !== undefined) hints.storeReview = { isVisible: false };
  // The date sent is not kept; its presence is enough to remove the card.
  if (write.progressCardCsatIgnoredAt) hints.metric = undefined;
}

const hints: Route[] = [
  personRoute('PUT', '/usuarios/hints', ({ body, user }) => {
    writeHint(user, body ?? {});
    return ok(user.hints);
  }),
  personRoute('PUT', '/usuarios/hints/coupon', ({ body, user }) => {
    // Spreading keeps the other coupon hints and also works when there are none yet.
    user.hints.coupon = { ...user.hints.coupon, quantityNewCouponWasViewed: Number(body?.quantityNewCouponWasViewed) };
    return ok();
  }),
  personRoute('PUT', '/usuarios/hints/lottery', ({ user }) => {
    if (user.hints.lottery) user.hints.lottery.isFloatingBannerVisible = false;
    return ok();
  }),
];

export const accountRoutes: Route[] = [...session, ...personalData, ...consentAndSupport, ...hints];
