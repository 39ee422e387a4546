import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { Touchable } from '@/_components';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';

type ServerNoticeProps = {
  picture: ReactNode;
  title: string;
  text: string;
  buttonTitle: string;
  onPress: () => void;
  /** White on the brand's colour. */
  isInverted?: boolean;
};

/** A full-screen notice about the way to the server, with its one button. */
export function ServerNotice({ picture, title, text, buttonTitle, onPress, isInverted }: ServerNoticeProps) {
  const ink = isInverted ? colors.white : colors.brand20;
  return (
    <ScrollView
      style={{ backgroundColor: isInverted ? colors.brand20 : colors.bgModalBeige }}
      contentContainerStyle={styles.content}
    >
      {picture}
      <Text role="heading" style={[styles.title, { color: ink }]}>
        {title}
      </Text>
      <Text style={[styles.text, isInverted && { color: ink }]}>{text}</Text>
      <Touchable onPress={onPress} aria-label={buttonTitle} style={[styles.button, { borderColor: ink }]}>
        <Text style={[styles.buttonTitle, { color: ink }]}>{buttonTitle}</Text>
      </Touchable>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(16),
    padding: normalizeWidPx(32),
  },
  title: {
    textAlign: 'center',
    fontSize: tipografy.sizeMiddleBig,
    fontFamily: tipografy.fontFamilies.montserratBold,
  },
  text: {
    textAlign: 'center',
    fontSize: tipografy.sizeSubTitle02,
    lineHeight: normalizeWidPx(22),
    color: colors.defaultGray50,
    fontFamily: tipografy.fontFamilies.montserratRegular,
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
  buttonTitle: { fontSize: tipografy.sizeSubTitle02, fontFamily: tipografy.fontFamilies.montserratBold },
});
