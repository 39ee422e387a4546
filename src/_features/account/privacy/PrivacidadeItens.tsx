import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { OptionButton, PageWrapper } from '@/_components';
import { PRIVACY_POLICY_URL, TERMS_OF_USE_URL } from '@/config/constants';
import { normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { useScreenNavigation } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { openPage } from '@/store/actions/openPage';
import { selectDeliveryAddress } from '@/store/selectors';

const openPolicyTerms = (page: string) =>
  openPage(page, 'Não foi possível abrir os termos de uso, por favor, tente novamente mais tarde');

/** Leads to the terms that the person agreed to, and to the deletion of the account. */
export function PrivacidadeItens() {
  const dispatch = useAppDispatch();
  const navigation = useScreenNavigation();
  const hasScrConsent = useScrConsentOffer();
  return (
    <PageWrapper barTitle="Privacidade" chevronDirection="left" scrollable contentStyle={styles.content}>
      <OptionButton
        option={{ text: 'Ver termos de uso' }}
        iconName="open-in-new"
        iconSize={EXTERNAL_LINK}
        onPress={() => dispatch(openPolicyTerms(TERMS_OF_USE_URL))}
      />
      <OptionButton
        option={{ text: 'Ver políticas de privacidade' }}
        iconName="open-in-new"
        iconSize={EXTERNAL_LINK}
        onPress={() => dispatch(openPolicyTerms(PRIVACY_POLICY_URL))}
      />
      {hasScrConsent && (
        <OptionButton option={{ text: 'Consultar ao SCR' }} onPress={() => navigation.navigate(Routes.consultaAoScr)} />
      )}
      <OptionButton
        option={{ text: 'Excluir minha conta' }}
        onPress={() => navigation.navigate(Routes.deleteAccount)}
      />
    </PageWrapper>
  );
}

const EXTERNAL_LINK = 15;

/** Only some cities offer the consent. Once shown, its entry stays, so that nothing moves under a finger. */
function useScrConsentOffer(): boolean {
  const isOffered = useAppSelector((state) => {
    const municipioId = selectDeliveryAddress(state)?.municipio?._id;
    return municipioId !== undefined && state.auth.municipiosScrIsVisible.includes(municipioId);
  });
  const [wasOffered, setWasOffered] = useState(isOffered);
  if (isOffered && !wasOffered) setWasOffered(true);
  return wasOffered;
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: PAGE_EDGE, paddingVertical: normalizeWidPx(8) },
});
