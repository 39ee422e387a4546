import type { ReactElement } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Icon, type IconName, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx, PAGE_EDGE, touchHeight } from '@/config/theme';

export type MenuItem = {
  title: string;
  onPress: () => void;
  /** One of the icon set, or a drawing of the app's own. */
  icon?: IconName;
  customIcon?: ReactElement;
  /** The entry leads out of the app. */
  isExternalLink?: boolean;
  isNew?: boolean;
  /** A press is being answered. */
  isBusy?: boolean;
};

type MenuSectionProps = { title: string; items: MenuItem[] };

export const MenuSection = ({ title, items }: MenuSectionProps) => (
  <View style={styles.section}>
    <Text look="title" accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    {items.map((item, index) => (
      <MenuRow key={item.title} {...item} isFirst={index === 0} />
    ))}
  </View>
);

const MenuRow = ({
  title,
  onPress,
  icon,
  customIcon,
  isExternalLink,
  isNew,
  isBusy = false,
  isFirst,
}: MenuItem & { isFirst: boolean }) => (
  <Touchable
    aria-label={title}
    aria-busy={isBusy}
    disabled={isBusy}
    onPress={onPress}
    style={[styles.row, !isFirst && styles.separated]}
  >
    <View style={styles.icon}>{icon ? <Icon name={icon} size={ICON_SIZE} /> : customIcon}</View>
    <Text style={styles.name}>{title}</Text>
    {isNew && (
      <View style={styles.tag}>
        <Text look="tiny" face="montserratBold">
          novo
        </Text>
      </View>
    )}
    {isBusy ? (
      <ActivityIndicator size="small" color={colors.brand20} />
    ) : (
      <Icon name={isExternalLink ? 'open-in-new' : 'chevron-right'} size={ICON_SIZE} color={colors.defaultGray20} />
    )}
  </Touchable>
);

export const ICON_SIZE = normalizeWidPx(20);

const styles = StyleSheet.create({
  section: { marginTop: normalizeWidPx(20), paddingHorizontal: PAGE_EDGE },
  title: { marginBottom: normalizeWidPx(4) },
  row: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(12), minHeight: touchHeight(50) },
  separated: { borderTopWidth: 1, borderTopColor: colors.defaultGray30 },
  icon: { alignItems: 'center', width: normalizeWidPx(24) },
  name: { flex: 1 },
  tag: {
    paddingHorizontal: normalizeWidPx(8),
    paddingVertical: normalizeWidPx(2),
    borderRadius: normalizeWidPx(8),
    backgroundColor: colors.newBrandYellow,
  },
});
