import { lazyScreen } from '@/_components/lazyScreen';
import { type ScreensOf, StackOfScreens } from '@/_components/stackOfScreens';
import { Routes } from '@/services/navigation/routes';

const UsuarioMenuScreen = lazyScreen(() => import('@/_features/account/menu/UsuarioMenuScreen'), 'UsuarioMenuScreen');
const UserData = lazyScreen(() => import('@/_features/account/personalData/UserData'), 'UserData');
const ChangePhoneNumberExplanationScreen = lazyScreen(
  () => import('@/_features/account/phoneNumber/ChangePhoneNumberExplanationScreen'),
  'ChangePhoneNumberExplanationScreen',
);
const InsertNewPhoneNumber = lazyScreen(
  () => import('@/_features/account/phoneNumber/InsertNewPhoneNumber'),
  'InsertNewPhoneNumber',
);
const NotificacoesScreen = lazyScreen(
  () => import('@/_features/account/notifications/NotificacoesScreen'),
  'NotificacoesScreen',
);
const PrivacidadeItens = lazyScreen(() => import('@/_features/account/privacy/PrivacidadeItens'), 'PrivacidadeItens');
const ConsultaAoScr = lazyScreen(() => import('@/_features/account/privacy/ConsultaAoScr'), 'ConsultaAoScr');
const DeleteAccountWarningScreen = lazyScreen(
  () => import('@/_features/account/deletion/DeleteAccountWarningScreen'),
  'DeleteAccountWarningScreen',
);
const DeleteAccountReasonScreen = lazyScreen(
  () => import('@/_features/account/deletion/DeleteAccountReasonScreen'),
  'DeleteAccountReasonScreen',
);
const DeleteAccountCodeSmsScreen = lazyScreen(
  () => import('@/_features/account/deletion/DeleteAccountCodeSmsScreen'),
  'DeleteAccountCodeSmsScreen',
);

const CashbackMinhaConta = lazyScreen(
  () => import('@/_features/benefits/cashback/CashbackMinhaConta'),
  'CashbackMinhaConta',
);

const DELETE_ACCOUNT_FLOW_SCREENS: ScreensOf<'deleteAccount'> = {
  [Routes.deleteAccountWarning]: DeleteAccountWarningScreen,
  [Routes.deleteAccountReason]: DeleteAccountReasonScreen,
  [Routes.deleteAccountSmsCode]: DeleteAccountCodeSmsScreen,
};

const DeleteAccountFlow = () => <StackOfScreens screens={DELETE_ACCOUNT_FLOW_SCREENS} />;

const USUARIO_FLOW_SCREENS: ScreensOf<'usuarioFlow'> = {
  [Routes.usuarioMenu]: UsuarioMenuScreen,
  [Routes.dadosPessoais]: UserData,
  [Routes.notificacoes]: NotificacoesScreen,
  [Routes.privacidadeItens]: PrivacidadeItens,
  [Routes.deleteAccount]: DeleteAccountFlow,
  [Routes.cashbackMinhaConta]: CashbackMinhaConta,
  [Routes.consultaAoScr]: ConsultaAoScr,
  [Routes.changePhoneNumberExplanationScreen]: ChangePhoneNumberExplanationScreen,
  [Routes.insertNewPhoneNumber]: InsertNewPhoneNumber,
};

export const UsuarioFlow = () => <StackOfScreens screens={USUARIO_FLOW_SCREENS} options={{ gestureEnabled: true }} />;
