import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Loader } from '@/_components/loader';
import { colors, START_LOGO_SIZE } from '@/config/theme';
import { LogoPicture } from './LogoPicture';

type LogoScreenProps = {
  /** Without it the logo is only a picture. */
  onLogoPress?: () => void;
  /** Stands below the logo, in place of the spinner. */
  children?: ReactNode;
};

export const LogoScreen = ({ onLogoPress, children = <Loader color={colors.white} /> }: LogoScreenProps) => (
  <View style={styles.screen}>
    <View style={[styles.half, styles.upper]}>
      <Pressable disabled={!onLogoPress} onPress={onLogoPress} aria-label="Tarvo Delivery">
        <LogoPicture size={START_LOGO_SIZE} />
      </Pressable>
    </View>
    <View style={[styles.half, styles.lower]}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.brand20 },
  half: { flex: 1, alignItems: 'center' },
  upper: { justifyContent: 'flex-end', paddingVertical: 10 },
  lower: { justifyContent: 'center' },
});
