/*
 * Offers the two ways on from the sign-in panel: by phone, or later. It keeps no state: SignIn
 * passes in the waiting flag and both handlers, and decides what each press leads to.
 */
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx, touchHeight } from '@/config/theme';
import { panelTexts } from './panelTexts';

type SignInOptionsProps = {
  /**
   * Chooses the texts only; the buttons look the same in both cases.
   */
  isLoginToCompletePurchase: boolean;
  /** The guest waits for a token. */
  isEntering: boolean;
  onPhonePress: () => void;
  /**
   * SignIn enters the app as a guest here, or just closes the dialog when a purchase is waiting.
   */
  onLaterPress: () => void;
};

/**
 * While isEntering, the lower button is disabled and shows a spinner instead of its words. The
 * phone button stays usable, so a waiting guest can still choose to sign in.
 */
export function SignInOptions({
  isLoginToCompletePurchase,
  isEntering,
  onPhonePress,
  onLaterPress,
}: SignInOptionsProps) {
  const { title, subtitle } = panelTexts(isLoginToCompletePurchase);
  return (
    <View style={styles.panel}>
      <View>
        <Text look="title" accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <Text face="montserratMedium" style={styles.subtitle}>
          {subtitle}
        </Text>
      </View>
      <Pressable
        accessibilityRole="button"
        onPress={onPhonePress}
        style={({ pressed }) => [styles.phone, pressed && styles.phonePressed]}
      >
        <Icon name="phone-iphone" size={normalizeWidPx(20)} color={colors.newBrand} />
        <Text look="name">entrar com telefone</Text>
      </Pressable>
      <Touchable aria-busy={isEntering} disabled={isEntering} onPress={onLaterPress} style={styles.later}>
        {isEntering ? (
          <ActivityIndicator size="small" color={colors.newBrand} />
        ) : (
          <Text look="name" size="sizeBody" color="newBrand">
            quero me cadastrar depois
          </Text>
        )}
      </Touchable>
    </View>
  );
}

/**
 * The panel grows to fill its parent and spreads its three parts over the height; the gap keeps
 * them apart when there is no room to spare.
 */
const styles = StyleSheet.create({
  panel: { flexGrow: 1, alignItems: 'center', justifyContent: 'space-between', gap: normalizeWidPx(20) },
  title: {
    marginTop: normalizeWidPx(12),
    textAlign: 'center',
  },
  subtitle: {
    marginTop: normalizeWidPx(4),
    textAlign: 'center',
  },
  phone: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(8),
    width: '100%',
    maxWidth: normalizeWidPx(280),
    height: touchHeight(48),
    borderWidth: 1,
    borderColor: colors.defaultGray20,
    borderRadius: normalizeWidPx(12),
    backgroundColor: colors.white,
  },
  phonePressed: { backgroundColor: colors.defaultGray10 },
  later: { minHeight: 44, justifyContent: 'center', paddingHorizontal: normalizeWidPx(16) },
});
