import { lazyScreen } from '@/_components/lazyScreen';
import { type Screens, type ScreensOf, StackOfScreens } from '@/_components/stackOfScreens';
import { ROOT_ROUTES, type RootRoute, Routes } from '@/services/navigation/routes';
import { subRootNavigator } from './subRootNavigator';

const InsertPhoneCode = lazyScreen(() => import('@/_features/login/phoneCode/InsertPhoneCode'), 'InsertPhoneCode');
const Onboarding = lazyScreen(() => import('@/_features/login/onboarding/Onboarding'), 'Onboarding');
export const AddressesStack = lazyScreen(() => import('@/_features/address/AddressesStack'), 'AddressesStack');

const MyCreditCardsModal = lazyScreen(
  () => import('@/_features/payment/savedCards/MyCreditCardsModal'),
  'MyCreditCardsModal',
);
const RegisterCreditCardModal = lazyScreen(
  () => import('@/_features/payment/cardRegistration/RegisterCreditCardModal'),
  'RegisterCreditCardModal',
);
const ValidateCardRegistration = lazyScreen(
  () => import('@/_features/payment/testCharge/ValidateCardRegistration'),
  'ValidateCardRegistration',
);
const NupayAuth = lazyScreen(() => import('@/_features/payment/nupay/NupayAuth'), 'NupayAuth');
const PixModal = lazyScreen(() => import('@/_features/payment/pix/PixModal'), 'PixModal');
const PaymentOpenDigitalWalletApp = lazyScreen(
  () => import('@/_features/payment/walletApp/PaymentOpenDigitalWalletApp'),
  'PaymentOpenDigitalWalletApp',
);

const ContatoComEstabelecimento = lazyScreen(
  () => import('@/_features/orderHelp/contact/ContatoComEstabelecimento'),
  'ContatoComEstabelecimento',
);
const ChatScreen = lazyScreen(() => import('@/_features/chat/ChatScreen'), 'ChatScreen');

const ChooseTopicToFeedback = lazyScreen(
  () => import('@/_features/account/support/ChooseTopicToFeedback'),
  'ChooseTopicToFeedback',
);
const HelpScreen = lazyScreen(() => import('@/_features/account/support/HelpScreen'), 'HelpScreen');
const TypeFeedbackText = lazyScreen(() => import('@/_features/account/support/TypeFeedbackText'), 'TypeFeedbackText');
const MeuPedidoAjudaTopicScreen = lazyScreen(
  () => import('@/_features/orderHelp/topics/MeuPedidoAjudaTopicScreen'),
  'MeuPedidoAjudaTopicScreen',
);
const SuccessfulFlow = lazyScreen(() => import('@/_features/account/support/SuccessfulFlow'), 'SuccessfulFlow');

const CashbackScreen = lazyScreen(() => import('@/_features/benefits/cashback/CashbackScreen'), 'CashbackScreen');
const DetailsCashbackScreen = lazyScreen(
  () => import('@/_features/benefits/cashback/DetailsCashbackScreen'),
  'DetailsCashbackScreen',
);
const CashbackKnowMoreScreen = lazyScreen(
  () => import('@/_features/benefits/cashback/CashbackKnowMoreScreen'),
  'CashbackKnowMoreScreen',
);
const CouponModal = lazyScreen(() => import('@/_features/benefits/coupons/CouponModal'), 'CouponModal');

const MODAL_STACK_CASHBACK_SCREENS: ScreensOf<'ModalStackCashback'> = {
  [Routes.cashback]: CashbackScreen,
  [Routes.detailsCashback]: DetailsCashbackScreen,
  [Routes.cashbackKnowMore]: CashbackKnowMoreScreen,
};

const ModalStackCashback = () => <StackOfScreens screens={MODAL_STACK_CASHBACK_SCREENS} />;

const MODAL_STACK_ONBOARDING_SCREENS: ScreensOf<'modalStackOnboarding'> = { [Routes.onboarding]: Onboarding };

const ModalStackOnboarding = () => <StackOfScreens screens={MODAL_STACK_ONBOARDING_SCREENS} />;

const MODAL_STACK_CHAT_SCREENS: ScreensOf<'chatModalStack'> = {
  [Routes.chat]: ChatScreen,
  [Routes.contatoComEstabelecimento]: ContatoComEstabelecimento,
};

const ModalStackChat = () => <StackOfScreens screens={MODAL_STACK_CHAT_SCREENS} />;

const CARTAO_MODAL_STACK_SCREENS: ScreensOf<'cartaoModalStack'> = {
  [Routes.ModalMeusCartoes]: MyCreditCardsModal,
  [Routes.nupayAuth]: NupayAuth,
  [Routes.cadastrarCartao]: RegisterCreditCardModal,
  [Routes.validateCardRegistration]: ValidateCardRegistration,
};

const CartaoModalStack = () => (
  <StackOfScreens screens={CARTAO_MODAL_STACK_SCREENS} options={{ gestureEnabled: true }} />
);

const USER_FEEDBACK_STACK_SCREENS: ScreensOf<'userFeedbackStack'> = {
  [Routes.chooseTopicToFeedback]: ChooseTopicToFeedback,
  [Routes.helpScreen]: HelpScreen,
  [Routes.typeFeedbackText]: TypeFeedbackText,
  [Routes.meuPedidoAjudaTopic]: MeuPedidoAjudaTopicScreen,
  [Routes.successfulFlow]: SuccessfulFlow,
};

const UserFeedbackStack = () => <StackOfScreens screens={USER_FEEDBACK_STACK_SCREENS} />;

const MODAL_STACK_PHONE_CODE_SCREENS: ScreensOf<'insertPhoneCode'> = { [Routes.insertPhoneCode]: InsertPhoneCode };

const ModalStackPhoneCode = () => <StackOfScreens screens={MODAL_STACK_PHONE_CODE_SCREENS} />;

const MODAL_STACK_CUPOM_SCREENS: ScreensOf<'modalStackCupom'> = { [Routes.couponModal]: CouponModal };

const ModalStackCupom = () => <StackOfScreens screens={MODAL_STACK_CUPOM_SCREENS} />;

const MODAL_STACK_PEDIDO_SCREENS: ScreensOf<'pedidoModalStack'> = {
  [Routes.pixModal]: PixModal,
  [Routes.paymentOpenDigitalWalletApp]: PaymentOpenDigitalWalletApp,
};

const ModalStackPedido = () => <StackOfScreens screens={MODAL_STACK_PEDIDO_SCREENS} />;

const ROOT_STACK_SCREENS: Required<Pick<Screens, RootRoute>> = {
  [ROOT_ROUTES.MAIN]: subRootNavigator,
  [ROOT_ROUTES.ADDRESSES]: AddressesStack,
  [ROOT_ROUTES.CASHBACK]: ModalStackCashback,
  [ROOT_ROUTES.ONBOARDING]: ModalStackOnboarding,
  [ROOT_ROUTES.CHAT]: ModalStackChat,
  [ROOT_ROUTES.CARDS]: CartaoModalStack,
  [ROOT_ROUTES.FEEDBACK]: UserFeedbackStack,
  [ROOT_ROUTES.PHONE_CHANGE_CODE]: ModalStackPhoneCode,
  [ROOT_ROUTES.COUPON]: ModalStackCupom,
  [ROOT_ROUTES.ORDER_PAYMENT]: ModalStackPedido,
  [ROOT_ROUTES.SIGN_IN_CODE]: InsertPhoneCode,
};

/** The tabs with everything that opens above them. */
export const RootStack = () => <StackOfScreens screens={ROOT_STACK_SCREENS} options={{ presentation: 'modal' }} />;
