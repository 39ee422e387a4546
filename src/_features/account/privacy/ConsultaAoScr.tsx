import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PageWrapper, Text } from '@/_components';
import { colors, normalizeWidPx, PAGE_EDGE, tipografy } from '@/config/theme';
import { useAppDispatch, useAppSelector } from '@/store';
import { refreshUsuarioData, sendUserScrAcceptation, setUsuarioScrAcceptance } from '@/store/actions/authActions';
import { selectSignedInUsuario } from '@/store/selectors';
import { SwitchRow } from '../SwitchRow';
import { SCR_CONSENT } from './scrConsentText';

/** The person lets their credit report be read, or no longer does. */
export function ConsultaAoScr() {
  const dispatch = useAppDispatch();
  const usuario = useAppSelector(selectSignedInUsuario);
  const hasAccepted = useAppSelector(({ auth }) => auth.usuarioAcceptedScrBanner);
  const isSending = useAppSelector(({ auth }) => auth.sendUsuarioScrAcceptanceIsLoading);
  const [isLoading, setIsLoading] = useState(true);

  useEffect(() => {
    dispatch(refreshUsuarioData(false, 'nao')).then((refreshed) => {
      dispatch(setUsuarioScrAcceptance((refreshed ?? usuario)?.aceitouAnaliseScr ?? false));
      setIsLoading(false);
    });
  }, []);

  const answer = (accepts: boolean) => {
    dispatch(setUsuarioScrAcceptance(accepts));
    dispatch(sendUserScrAcceptation(accepts, !accepts));
  };

  return (
    <PageWrapper barTitle="Consulta ao SCR" capitalizeBarTitle={false} chevronDirection="left" loading={isLoading}>
      <View style={styles.page}>
        <Text look="title" accessibilityRole="header">
          Autorização de consulta ao SCR
        </Text>
        <ScrollView style={styles.box} contentContainerStyle={styles.consent}>
          <Text look="small" style={styles.paragraph}>
            <Text face="montserratBold">{SCR_CONSENT.clause}</Text> {SCR_CONSENT.authorisation}
          </Text>
          {[SCR_CONSENT.leadIn, ...SCR_CONSENT.points].map((paragraph) => (
            <Text key={paragraph} look="small" style={styles.paragraph}>
              {paragraph}
            </Text>
          ))}
        </ScrollView>
        <SwitchRow label="Autorizar consulta" value={hasAccepted} disabled={isSending} onValueChange={answer} />
      </View>
    </PageWrapper>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: normalizeWidPx(16), padding: PAGE_EDGE },
  box: { flex: 1, borderRadius: normalizeWidPx(10), backgroundColor: colors.sutil },
  consent: { gap: normalizeWidPx(16), padding: normalizeWidPx(16) },
  paragraph: { lineHeight: tipografy.sizeMiniBody * 1.5 },
});
