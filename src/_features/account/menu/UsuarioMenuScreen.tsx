import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BackNavigationBar, Loader, Picture, Text, Touchable } from '@/_components';
import { DadosBasicosScreen } from '@/_features/basicData/DadosBasicosScreen';
import { APP_VERSION } from '@/config/environment';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { maskDigits } from '@/helpers';
import { alerts } from '@/platform/alerts';
import type { Usuario } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { useSending } from '@/services/hooks';
import { AvatarIcon } from '@/services/images/AvatarIcon';
import { useRouteParams, useScreenNavigation } from '@/services/navigation';
import { ADDRESSES_STACK_ROUTES, ROOT_ROUTES, Routes } from '@/services/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { followUsuario, logOut } from '@/store/actions/authActions';
import { selectSignedInUsuario } from '@/store/selectors';
import { SuggestPlaceModal } from '../suggestPlace/SuggestPlaceModal';
import { GuestMenu } from './GuestMenu';
import { LotteryBannerButton } from './LotteryBannerButton';
import { type MenuItem, MenuSection } from './MenuSection';
import { openPartnerPage, rateApp, shareApp } from './outsideTheApp';
import { useContactStaff } from './useContactStaff';
import { useOffers } from './useOffers';

/** The account tab: leads to the person's data, offers and settings, and signs them out. */
export function UsuarioMenuScreen() {
  const usuario = useAppSelector(selectSignedInUsuario);
  const isGuest = useAppSelector(({ auth }) => auth.visitanteLogado);
  useEffect(() => AnalyticsAdapter.registerScreenView('UsuarioMenuScreen'));

  if (isGuest) return <GuestMenu />;
  // Shown between a log-out and the sign-in screens.
  if (!usuario) return <Loader color={colors.white} />;
  // The entries belong to one person: the next one who signs in gets a menu of their own.
  return <Menu key={usuario._id} usuario={usuario} />;
}

function Menu({ usuario }: { usuario: Usuario }) {
  const dispatch = useAppDispatch();
  const navigation = useScreenNavigation();
  const { pressLogOut } = useRouteParams(Routes.usuarioMenu);
  const [isSuggestionOpen, setIsSuggestionOpen] = useState(false);
  const { contactStaff, isChecking, basicDataSheet } = useContactStaff();
  const rating = useSending();
  const { forYou, hasCards } = useOffers();

  // The name, the number and the offers may have been changed on another phone.
  useFocusEffect(useCallback(() => void dispatch(followUsuario()), []));

  useEffect(() => {
    navigation.setParams({
      pressLogOut: () =>
        alerts.alert('Tem certeza que deseja sair?', '', [
          { text: 'Não' },
          { text: 'Sim', style: 'destructive', onPress: () => dispatch(logOut()) },
        ]),
    });
  }, []);

  const account: MenuItem[] = [
    { title: 'Dados cadastrais', icon: 'badge', onPress: () => navigation.navigate(Routes.dadosPessoais) },
    {
      title: 'Meus endereços',
      icon: 'place',
      onPress: () =>
        navigation.navigate(ROOT_ROUTES.ADDRESSES, {
          screen: ADDRESSES_STACK_ROUTES.WHERE_TO_DELIVER,
          params: {
            fallbackRoute: ADDRESSES_STACK_ROUTES.WHERE_TO_DELIVER,
            onlyShowAddresses: true,
            title: 'Meus endereços',
          },
        }),
    },
    {
      title: 'Mudar número',
      icon: 'phone',
      onPress: () => navigation.navigate(Routes.changePhoneNumberExplanationScreen, { usuarioId: usuario._id }),
    },
  ];
  if (hasCards) {
    account.push({
      title: 'Formas de pagamento',
      icon: 'credit-card',
      onPress: () =>
        navigation.navigate(ROOT_ROUTES.CARDS, {
          screen: Routes.ModalMeusCartoes,
          params: { isFinalizacaoPagamento: false },
        }),
    });
  }

  return (
    <View style={styles.screen}>
      <BackNavigationBar barTitle="Opções" rightComponent={<SignOutButton onPress={pressLogOut} />} />
      <ScrollView contentContainerStyle={styles.content}>
        <Header nome={usuario.nome} />
        <LotteryBannerButton />
        <MenuSection title="Minha conta" items={account} />
        {forYou.length > 0 && <MenuSection title="Para você" items={forYou} />}
        <MenuSection
          title="Ajustes"
          items={[
            {
              title: 'Notificações',
              icon: 'notifications',
              onPress: () => navigation.navigate(Routes.notificacoes),
            },
            { title: 'Privacidade', icon: 'lock', onPress: () => navigation.navigate(Routes.privacidadeItens) },
          ]}
        />
        <MenuSection
          title="Sobre o lumeco"
          items={[
            {
              title: 'Avalie o app',
              icon: 'star',
              isExternalLink: true,
              isBusy: rating.isSending,
              onPress: () => rating.send(() => dispatch(rateApp(usuario._id, navigation.isFocused))),
            },
            { title: 'Compartilhar o app', icon: 'share', isExternalLink: true, onPress: shareApp },
            { title: 'Seja um parceiro', icon: 'handshake', isExternalLink: true, onPress: openPartnerPage },
          ]}
        />
        <MenuSection
          title="Ajuda"
          items={[
            { title: 'Falar com o time lumeco', icon: 'sms', isBusy: isChecking, onPress: contactStaff },
            { title: 'Sugerir estabelecimento', icon: 'store', onPress: () => setIsSuggestionOpen(true) },
          ]}
        />
        <Footer />
      </ScrollView>
      <SuggestPlaceModal visible={isSuggestionOpen} onClose={() => setIsSuggestionOpen(false)} />
      <DadosBasicosScreen {...basicDataSheet} />
    </View>
  );
}

const SignOutButton = ({ onPress }: { onPress?: () => void }) => (
  <Touchable hitSlop={12} onPress={onPress}>
    <Text face="montserratSemiBold" color="white">
      Sair
    </Text>
  </Touchable>
);

function Header({ nome }: { nome?: string }) {
  const phone = useAppSelector(({ auth }) => maskDigits('+99 99 99999-9999', auth.usuarioCellphone));
  return (
    <View style={styles.header}>
      <Picture source={new AvatarIcon(nome || 'Tarvo Delivery', true, true).url} style={styles.avatar} />
      <View style={styles.names}>
        <Text look="name" size="sizeTitle02" numberOfLines={2}>
          {nome || phone}
        </Text>
        {nome ? <Text numberOfLines={1}>{phone}</Text> : null}
      </View>
    </View>
  );
}

const Footer = () => (
  <View style={styles.footer}>
    <Text look="small">v{APP_VERSION}</Text>
    <Text look="small">Sendo feito com amor pelo time</Text>
    <Text face="agletSansBold" size="sizeTitle02" color="brand20">
      tarvo<Text face="agletSansRegular"> labs</Text>
    </Text>
  </View>
);

const AVATAR = normalizeWidPx(60);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  content: { paddingBottom: normalizeWidPx(24) },
  header: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(16), padding: PAGE_EDGE },
  avatar: { width: AVATAR, height: AVATAR, borderRadius: AVATAR / 2 },
  names: { flex: 1, gap: normalizeWidPx(2) },
  footer: { alignItems: 'center', gap: normalizeWidPx(4), marginTop: normalizeWidPx(32) },
});
