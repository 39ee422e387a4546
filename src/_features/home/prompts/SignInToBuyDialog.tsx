import { lazy, Suspense } from 'react';
import { StyleSheet } from 'react-native';
import { Dialog, Loader } from '@/_components';
import { normalizeWidPx } from '@/config/theme';
import { useAppDispatch, useAppSelector } from '@/store';
import { setIsLoginToPurchaseModalVisible } from '@/store/actions/authActions';

const SignIn = lazy(async () => ({ default: (await import('@/_features/login')).SignIn }));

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
      <Suspense fallback={<Loader style={styles.waiting} />}>
        <SignIn isLoginToCompletePurchase />
      </Suspense>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  panel: { maxHeight: 480 },
  waiting: { height: normalizeWidPx(320) },
});
