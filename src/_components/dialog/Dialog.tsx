import type { ComponentProps, ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { colors, HEIGHT_SCREEN_PERCENT, normalizeWidPx, touchHeight } from '@/config/theme';
import { Icon } from '../icon';
import { ModalWindow } from '../modalWindow';
import { Touchable } from '../touchable';

export type DialogProps = Omit<ComponentProps<typeof ModalWindow>, 'onBackdropPress' | 'style'> & {
  /** Called for every wish to close: the close mark, a tap beside the card, the back key. The owner then hides it. */
  handleClose: () => void;
  /** The close mark, a tap beside the card and the back key do nothing, as while a button's request is under way. */
  isHandleCloseDisabled?: boolean;
  position?: 'bottom' | 'center';
  /** For long reading: a tap beside the card does not close it. */
  scrollEnabled?: boolean;
  /** The content has a scrolling list of its own. Otherwise the dialog scrolls the whole content. */
  hasOwnScroll?: boolean;
  contentContainerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

export function Dialog({
  handleClose,
  isHandleCloseDisabled = false,
  position = 'bottom',
  scrollEnabled = false,
  hasOwnScroll = false,
  contentContainerStyle,
  style,
  children,
  ...modal
}: DialogProps) {
  const requestClose = () => {
    if (!isHandleCloseDisabled) {
      handleClose();
    }
  };

  return (
    <ModalWindow onRequestClose={requestClose} onBackdropPress={scrollEnabled ? undefined : requestClose} {...modal}>
      <SafeAreaView edges={['top']} pointerEvents="box-none" style={[styles.layer, styles[position]]}>
        <SafeAreaView
          edges={position === 'bottom' ? ['bottom'] : []}
          style={[styles.card, position === 'bottom' ? styles.bottomCard : styles.centerCard, style]}
        >
          <Touchable aria-label="Fechar" hitSlop={16} onPress={requestClose} style={styles.closeStrip}>
            <Icon name="close" size={normalizeWidPx(24)} color={colors.brownGray} />
          </Touchable>
          {hasOwnScroll ? (
            <View style={[styles.content, styles.inset, contentContainerStyle]}>{children}</View>
          ) : (
            <ScrollView
              alwaysBounceVertical={false}
              contentContainerStyle={[styles.inset, contentContainerStyle]}
              keyboardShouldPersistTaps="handled"
              showsVerticalScrollIndicator={false}
              style={styles.content}
            >
              {children}
            </ScrollView>
          )}
        </SafeAreaView>
      </SafeAreaView>
    </ModalWindow>
  );
}

const cornerRadius = normalizeWidPx(24);

const styles = StyleSheet.create({
  layer: { flex: 1 },
  bottom: { justifyContent: 'flex-end' },
  center: { justifyContent: 'center' },
  card: {
    // While the keyboard is up, the card has less room than its `maxHeight`.
    flexShrink: 1,
    maxHeight: HEIGHT_SCREEN_PERCENT(92),
    backgroundColor: colors.white,
  },
  bottomCard: { borderTopLeftRadius: cornerRadius, borderTopRightRadius: cornerRadius },
  centerCard: { marginHorizontal: normalizeWidPx(8), borderRadius: cornerRadius },
  closeStrip: {
    alignItems: 'flex-end',
    justifyContent: 'center',
    height: touchHeight(44),
    paddingTop: normalizeWidPx(12),
    paddingHorizontal: normalizeWidPx(16),
  },
  content: { flexGrow: 0, flexShrink: 1 },
  inset: { paddingHorizontal: normalizeWidPx(24), paddingBottom: normalizeWidPx(20) },
});
