import type { DateTime, Id, Reais } from './common';
import type { FeatureFeedbackMetric } from './engagement';
import type { PlaceRecord } from './place';

type Gender = 'Masculino' | 'Feminino' | 'Prefiro não responder' | 'Outros';

/** The signed-in person, with the token of the session. */
export type Usuario = {
  _id: Id;
  token: string;
  /** May be empty. */
  nome?: string;
  cpf?: string;
  /** "55" and 11 digits. */
  celular: string;
  /** Missing until the person has given it: what needs an e-mail asks for it first. */
  email?: string;
  gender?: Gender;
  socialName?: string;
  birthday?: DateTime;
  isCientePoliticaPrivacidade: boolean;
  isShowBannerAnaliseScr: boolean;
  aceitouAnaliseScr: boolean;
  /** The person's own cashback switch. */
  cashbackAtivo: boolean;
  isCouponActive: boolean;
  isNuPayAuthorized: boolean;
  /** While true, like/dislike campaigns marked `chatCampanha` open too. */
  firstChat?: boolean;
  /** The reward that a push told of. The app writes it itself. */
  couponFidelityCard?: FidelityReward;
  hints: Hints;
};

type PlaceLayout = 'UNIQUE_BASE_A' | 'UNIQUE_BASE_B';

type AppUpdateNews = { title: string; description: string };

type AppUpdateHint = {
  isAvailable: boolean;
  /** "warn" can be closed; "force" and any other text block the app. */
  type?: string;
  /** "x.y.z" */
  version: string;
  news?: AppUpdateNews[];
};

/** Switches of one person that turn prompts and layouts on and off. */
export type Hints = {
  placeLayout?: PlaceLayout;
  appUpdate?: AppUpdateHint;
  storeReview?: { isVisible: boolean };
  coupon?: {
    hasCouponAvailable?: boolean;
    /** Present and below 2: the new-coupon sheet opens. */
    quantityNewCouponWasViewed?: number;
  };
  lottery?: { isAvailable: boolean; isFloatingBannerVisible: boolean };
  /** A feature question on the home. */
  metric?: FeatureFeedbackMetric;
  braintree?: {
    /** Cards are registered by the vault client. */
    isActive: boolean;
    /** A test charge follows the registration. */
    is2FaEnabled: boolean;
  };
  hasSeenScheduledDelivery?: boolean;
  hasSeenOnboardingFidelityCard?: boolean;
  hasSeenCouponFidelityCard?: boolean;
  couponFidelityCard?: FidelityReward;
  isFidelityCardVisible?: boolean;
};

type FidelityReward = {
  /** 0: nothing is shown. */
  rewardValue: Reais;
  expirationDate?: DateTime;
  place: PlaceRecord;
};

/** One member is written at a time. */
export type HintsWrite = {
  hasSeenOnboardingFidelityCard?: true;
  hasSeenCouponFidelityCard?: true;
  hasUserSeenScheduledDelivery?: true;
  wasInAppUpdateAccepted?: false;
  wasAppReviewAccepted?: boolean;
  progressCardCsatIgnoredAt?: true;
};

/** The device, as told when a guest token is asked for; sent in this order. */
export type VisitanteInfo = {
  uniqueId: string;
  manufacturer: string;
  brand: string;
  model: string;
  systemName: string;
  systemVersion: string;
  bundleId: string;
  buildNumber: string;
  appVersion: string;
  deviceName: string;
  userAgent: string;
  isEmulator: boolean;
  isTablet: boolean;
  apiLevel: string;
  lastInstallTime: string | number;
  serialNumber: string;
  appBundleVersion: string;
};

/** The guest as the app keeps it; never has an `_id`. */
export type Visitante = { token: string } | (VisitanteInfo & { token: string });

export type VisitanteTokenReply = { token: string; visitantId: string };

/** Device and place of a person whose session was adopted; sent in this order. */
export type CheckInInfo = {
  uniqueId: string;
  systemName: string;
  systemVersion: string;
  sdkVersion: string;
  bundleId: string;
  appVersion: string;
  appBundleVersion: string;
  /** A timestamp with its offset. */
  timezone: string;
  isEmulator: boolean;
  isTablet: boolean;
  deviceModel: string;
  /** 0 and 0 without a fix. */
  latitude: number;
  longitude: number;
  municipioId?: Id;
  municipioNome?: string;
  municipioUf?: string;
};

export type UsuarioNotificationInfo = {
  emailAddress?: string;
  emailSubscribed: boolean;
  emailUserId?: string;
  notificationsEnabled: boolean;
  pushToken?: string;
  /** The push service's id of the person. */
  userId?: string;
  userSubscriptionEnabled: boolean;
};

/** What "enter with a code" sends. */
export type LoginRequest = { numeroCelular: string; codigoLogin: string; isCientePoliticaPrivacidade: true };

export type UsuarioDadosBasicos = {
  usuarioId: Id;
  nome: string;
  /** May hold its points and hyphen. */
  cpf: string;
  email?: string;
  gender?: string;
  socialName?: string;
  birthday?: DateTime;
};

export type NotificationOptIn = {
  /** Has no switch in the app: sent back as it was read. */
  notificacao: boolean;
  email: boolean;
  whatsapp: boolean;
  sms: boolean;
};

export type AccountExclusionRequest = {
  /** 4 digits. */
  exclusionCode: string;
  exclusionMotivation: string;
  exclusionMotivationOpenText: string;
};

export type UserFeedbackType =
  | 'IDEIA_MELHORIA'
  | 'PROBLEMA_PEDIDO'
  | 'PROBLEMA_NO_APP'
  | 'PROBLEMA_FINALIZAR_PEDIDO_FEEDBACK_TYPE'
  | 'DUVIDA_APP'
  | 'MENSAGEM_ESTRANHA'
  | '';

/** A message to the staff; sent in this order. */
export type UserFeedbackMessage = {
  message: string;
  tipo: UserFeedbackType;
  /** The hardware's model code here. */
  uniqueId: string;
  systemName: string;
  systemVersion: string;
  bundleId: string;
  appVersion: string;
  appBundleVersion: string;
  timezone: string;
  isEmulator: boolean;
  isTablet: boolean;
  /** 1 to 3 pictures as data addresses. */
  files?: string[];
  latitude: number;
  longitude: number;
  municipioId?: Id;
  municipioNome?: string;
  municipioUf?: string;
};

export type OnboardingScreen = { title?: string; description?: string; image: { src: string } };

/** `isIncluded` decides whether online payment is offered, and only while the other one is true. */
export type OnlinePaymentFilter = { FILTRAR_PAGAMENTO_ONLINE: boolean; isIncluded: boolean };
