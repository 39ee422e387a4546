import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName, Text } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';

type PlaceSectionProps = {
  sectionTitle: string;
  sectionIcon?: IconName;
  sectionIconSize?: number;
  /** A drawing in the icon's place. */
  drawing?: ReactElement;
  sectionSeparatorVisible?: boolean;
  children: ReactNode;
};

/** A titled block of what there is to know about a place. */
export const PlaceSection = ({
  sectionTitle,
  sectionIcon,
  sectionIconSize,
  drawing,
  sectionSeparatorVisible = false,
  children,
}: PlaceSectionProps) => (
  <View style={[styles.section, sectionSeparatorVisible && styles.separated]}>
    <View style={styles.title}>
      <View style={styles.icon}>
        {sectionIcon && sectionIconSize ? (
          <Icon name={sectionIcon} size={normalizeWidPx(sectionIconSize)} color={colors.brand20} />
        ) : (
          drawing
        )}
      </View>
      <Text accessibilityRole="header" face="montserratSemiBold" color="brand20">
        {sectionTitle}
      </Text>
    </View>
    <View style={styles.body}>{children}</View>
  </View>
);

const TEXT_START = normalizeWidPx(38);

const styles = StyleSheet.create({
  section: { gap: normalizeWidPx(8), paddingTop: normalizeWidPx(16) },
  separated: {
    paddingBottom: normalizeWidPx(24),
    borderBottomWidth: 1,
    borderBottomColor: colors.defaultGray90,
  },
  title: { flexDirection: 'row', alignItems: 'center' },
  icon: { width: TEXT_START, paddingLeft: normalizeWidPx(10) },
  body: { paddingLeft: TEXT_START, paddingRight: normalizeWidPx(16) },
});
