import { StyleSheet } from 'react-native';
import { Dialog, Loader } from '@/_components';
import { lazyScreen } from '@/_components/lazyScreen';
import { normalizeWidPx } from '@/config/theme';
import { useAppDispatch, useAppSelector } from '@/store';
import { setIsLoginToPurchaseModalVisible } from '@/store/actions/authActions';

const SignIn = lazyScreen(
  async () => ({ default: (await import('@/_features/login/signIn/SignIn')).SignIn }),
  <Loader style={{ height: normalizeWidPx(320) }} />,
);

/** Asks a guest who wants to buy to sign in, above whatever screen is open. */
export function SignInToBuyDialog() {
  const dispatch = useAppDispatch();
  const isVisible = useAppSelector(({ auth }) => auth.isLoginToPurchaseModalVisible);
  return (
    <Dialog
      visible={isVisible}
      handleClose={() => dispatch(setIsLoginToPurchaseModalVisible({ isVisible: false }))}
      contentContainerStyle={styles.panel}
    >
      <SignIn isLoginToCompletePurchase />
    </Dialog>
  );
}

const styles = StyleSheet.create({ panel: { maxHeight: 480 } });
