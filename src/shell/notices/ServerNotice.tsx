import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { DarkClock, Text, Touchable } from '@/_components';
import { WINDOW_TITLE } from '@/_components/modalWindow';
import { colors, normalizeWidPx } from '@/config/theme';

type ServerNoticeProps = {
  picture: ReactNode;
  title: string;
  text: string;
  buttonTitle: string;
  onPress: () => void;
  /** White on the brand's colour. */
  isInverted?: boolean;
};

/** A full-screen notice with one button, for when the server can't be reached. */
export function ServerNotice({ picture, title, text, buttonTitle, onPress, isInverted }: ServerNoticeProps) {
  const ink = isInverted ? 'white' : 'brand20';
  return (
    <View style={styles.ground}>
      {!isInverted && <DarkClock />}
      <ScrollView
        style={{ backgroundColor: isInverted ? colors.brand20 : colors.bgModalBeige }}
        contentContainerStyle={styles.content}
      >
        {picture}
        <Text id={WINDOW_TITLE} look="title" color={ink} role="heading" style={styles.title}>
          {title}
        </Text>
        <Text size="sizeSubTitle02" color={isInverted ? ink : 'defaultGray50'} style={styles.text}>
          {text}
        </Text>
        <Touchable onPress={onPress} aria-label={buttonTitle} style={[styles.button, { borderColor: colors[ink] }]}>
          <Text face="montserratBold" size="sizeSubTitle02" color={ink}>
            {buttonTitle}
          </Text>
        </Touchable>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  // Without it the screen behind would show through the notice's own colour.
  ground: { flex: 1, backgroundColor: colors.white },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(16),
    padding: normalizeWidPx(32),
  },
  title: { textAlign: 'center' },
  text: {
    textAlign: 'center',
    lineHeight: normalizeWidPx(22),
  },
  button: {
    minWidth: normalizeWidPx(200),
    minHeight: normalizeWidPx(48),
    marginTop: normalizeWidPx(8),
    paddingHorizontal: normalizeWidPx(24),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: normalizeWidPx(24),
  },
});
