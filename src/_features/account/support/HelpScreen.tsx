import { StyleSheet, View } from 'react-native';
import { PageWrapper, Text, Touchable } from '@/_components';
import { normalizeWidPx, PAGE_EDGE, tipografy } from '@/config/theme';
import { opener } from '@/platform/opener';
import { navigate, useRouteParams } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { useAppDispatch } from '@/store';
import { openPage } from '@/store/actions/openPage';

/** The answer to one of the frequent questions. */
export function HelpScreen() {
  const dispatch = useAppDispatch();
  const { text, mainFirstSubtitle, middleLinkText, mainSecondSubtitle, screen, linkToOpen, stackScreen } =
    useRouteParams(Routes.helpScreen);
  const followLink = () => {
    if (stackScreen) navigate(stackScreen.stack, { screen: stackScreen.screen });
    // An address of the app's own, which always opens.
    else if (screen) opener.openURL(screen).catch(() => {});
    else dispatch(openPage(linkToOpen ?? '', 'Erro ao abrir o link, tente novamente mais tarde'));
  };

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
        {/* The link's few words are hard to hit. It is at the end of most answers, so the last lines open it too. */}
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
  content: { gap: normalizeWidPx(16), padding: PAGE_EDGE },
  answer: { lineHeight: tipografy.sizeSubTitle * 1.6 },
  lastLines: {
    position: 'absolute',
    right: -PAGE_EDGE,
    bottom: 0,
    left: -PAGE_EDGE,
    height: normalizeWidPx(44),
  },
});
