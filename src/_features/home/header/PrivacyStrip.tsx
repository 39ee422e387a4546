import { type ReactNode, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { PRIVACY_POLICY_URL } from '@/config/constants';
import { colors, normalizeWidPx } from '@/config/theme';
import { opener } from '@/platform/opener';
import { Requests } from '@/services/requests';
import { useAppDispatch } from '@/store';
import { setUsuarioHasSeenPrivacyPolitic } from '@/store/actions/authActions';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';

/** Stands until the person has opened the policy once. */
export function PrivacyStrip() {
  const dispatch = useAppDispatch();
  const [isOpening, setIsOpening] = useState(false);

  const openPrivacyPolitic = async () => {
    setIsOpening(true);
    try {
      await opener.openURL(PRIVACY_POLICY_URL);
      dispatch(setUsuarioHasSeenPrivacyPolitic(true));
      Requests.setUsuarioHasSeenPrivacyPolitic().catch(() => {});
    } catch {
      dispatch(showGeneralErrorModal('Erro ao acessar a política de privacidade, por favor, tente mais tarde.'));
    }
    setIsOpening(false);
  };

  return (
    <TopBanner isLoading={isOpening} onPress={openPrivacyPolitic}>
      <Icon name="privacy-tip" size={normalizeWidPx(36)} color={colors.brand20} />
      <Text look="tiny" size="sizeBody">
        Toque para ler nossa nova Política{'\n'} de <Text face="montserratBold">Privacidade</Text>
      </Text>
    </TopBanner>
  );
}

type TopBannerProps = {
  onPress: () => void;
  /** A spinner takes the content's place. */
  isLoading: boolean;
  children: ReactNode;
};

/** A strip across the screen that can be pressed. */
function TopBanner({ onPress, isLoading, children }: TopBannerProps) {
  return (
    <Touchable disabled={isLoading} onPress={onPress} style={styles.strip}>
      {isLoading ? <ActivityIndicator size="small" color={colors.brand20} style={styles.spinner} /> : children}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(12),
    height: normalizeWidPx(70),
    paddingLeft: normalizeWidPx(10),
    backgroundColor: colors.lightVioletThree,
  },
  spinner: { flex: 1 },
});
