import { StyleSheet, View } from 'react-native';
import { PageWrapper, Text, Touchable } from '@/_components';
import { normalizeWidPx, tipografy } from '@/config/theme';
import { opener } from '@/platform/opener';
import { navigate, useRouteParams } from '@/services/navigation';
import type { FaqEntry } from '@/services/navigation/routeParams';
import { Routes } from '@/services/navigation/routes';
import { type AppThunk, useAppDispatch } from '@/store';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';

const openUrl =
  ({ screen, linkToOpen = '' }: FaqEntry): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      await opener.openURL(screen ?? linkToOpen);
    } catch {
      if (!screen) dispatch(showGeneralErrorModal('Erro ao abrir o link, tente novamente mais tarde'));
    }
  };

/** The answer to one of the frequent questions. */
export function HelpScreen() {
  const dispatch = useAppDispatch();
  const entry = useRouteParams(Routes.helpScreen);
  const { text, mainFirstSubtitle, middleLinkText, mainSecondSubtitle, stackScreen } = entry;
  const followLink = () =>
    stackScreen ? navigate(stackScreen.stack, { screen: stackScreen.screen }) : dispatch(openUrl(entry));

  return (
    <PageWrapper barTitle="Perguntas frequentes" chevronDirection="left" scrollable contentStyle={styles.content}>
      <Text look="title" accessibilityRole="header">
        {text}
      </Text>
      <View>
        <Text style={styles.answer}>
          {mainFirstSubtitle}{' '}
          {middleLinkText && (
            <Text face="montserratSemiBold" color="brand20" onPress={followLink}>
              {middleLinkText}
            </Text>
          )}
          {mainSecondSubtitle}
        </Text>
        {/* The link stands at the end of most answers, and its few words are hard to hit. */}
        <Touchable
          accessibilityRole="link"
          aria-label={middleLinkText?.trim() ?? text}
          onPress={followLink}
          style={styles.lastLines}
        />
      </View>
    </PageWrapper>
  );
}

const styles = StyleSheet.create({
  content: { gap: normalizeWidPx(16), padding: normalizeWidPx(24) },
  answer: { lineHeight: tipografy.sizeSubTitle * 1.6 },
  lastLines: {
    position: 'absolute',
    right: -normalizeWidPx(24),
    bottom: 0,
    left: -normalizeWidPx(24),
    height: normalizeWidPx(44),
  },
});
