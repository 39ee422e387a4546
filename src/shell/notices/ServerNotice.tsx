import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName, Touchable } from '@/_components';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';

type ServerNoticeProps = {
  icon?: IconName;
  title: string;
  text: string;
  buttonTitle: string;
  onPress: () => void;
  /** White on the brand's colour. */
  isInverted?: boolean;
  children?: ReactNode;
};

/** A full-screen notice about the way to the server, with its one button. */
export function ServerNotice({ icon, title, text, buttonTitle, onPress, isInverted, children }: ServerNoticeProps) {
  const ink = isInverted ? colors.white : colors.brand20;
  return (
    <View style={[styles.screen, { backgroundColor: isInverted ? colors.brand20 : colors.bgModalBeige }]}>
      {icon && <Icon name={icon} size={70} color={ink} />}
      {children}
      <Text style={[styles.title, { color: ink }]}>{title}</Text>
      <Text style={[styles.text, isInverted && { color: ink }]}>{text}</Text>
      <Touchable onPress={onPress} aria-label={buttonTitle} style={[styles.button, { borderColor: ink }]}>
        <Text style={[styles.buttonTitle, { color: ink }]}>{buttonTitle}</Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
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
    fontSize: tipografy.sizeSubTitle,
    lineHeight: normalizeWidPx(21),
    color: colors.defaultGray70,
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
  buttonTitle: { fontSize: tipografy.sizeSubTitle, fontFamily: tipografy.fontFamilies.montserratBold },
});
