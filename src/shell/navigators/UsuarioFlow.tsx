import { lazyScreen } from '@/_components/lazyScreen';
import { type Screens, StackOfScreens } from '@/_components/stackOfScreens';
import { Routes } from '@/services/navigation/routes';
import { InConstructionScreen } from './InConstructionScreen';

const UsuarioMenuScreen = lazyScreen(async () => ({
  default: (await import('@/_features/account/menu/UsuarioMenuScreen')).UsuarioMenuScreen,
}));

const DELETE_ACCOUNT_FLOW_SCREENS: Screens = {
  [Routes.deleteAccountWarning]: InConstructionScreen,
  [Routes.deleteAccountReason]: InConstructionScreen,
  [Routes.deleteAccountSmsCode]: InConstructionScreen,
};

const DeleteAccountFlow = () => <StackOfScreens screens={DELETE_ACCOUNT_FLOW_SCREENS} />;

const USUARIO_FLOW_SCREENS: Screens = {
  [Routes.usuarioMenu]: UsuarioMenuScreen,
  [Routes.dadosPessoais]: InConstructionScreen,
  [Routes.notificacoes]: InConstructionScreen,
  [Routes.privacidadeItens]: InConstructionScreen,
  [Routes.deleteAccount]: DeleteAccountFlow,
  [Routes.cashbackMinhaConta]: InConstructionScreen,
  [Routes.consultaAoScr]: InConstructionScreen,
  [Routes.changePhoneNumberExplanationScreen]: InConstructionScreen,
  [Routes.insertNewPhoneNumber]: InConstructionScreen,
};

export const UsuarioFlow = () => <StackOfScreens screens={USUARIO_FLOW_SCREENS} options={{ gestureEnabled: true }} />;
