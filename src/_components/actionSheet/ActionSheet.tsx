import { type ComponentProps, Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { colors, normalizeWidPx, touchHeight } from '@/config/theme';
import { Button } from '../button';
import { ModalWindow } from '../modalWindow';
import { Text } from '../text';
import { Touchable } from '../touchable';

type ActionSheetProps = Omit<ComponentProps<typeof ModalWindow>, 'children' | 'onBackdropPress' | 'aria-label'> & {
  /** Pressing one runs its own action only: hiding the sheet is the owner's business. */
  options: { option: string; onPress: () => void }[];
  onClose?: () => void;
  title?: string;
};

/** A short menu at the bottom of the screen. */
export function ActionSheet({ options, onClose, title = 'Revisar detalhes', ...modal }: ActionSheetProps) {
  return (
    <ModalWindow aria-label={title} onBackdropPress={onClose} onRequestClose={onClose} {...modal}>
      <SafeAreaView edges={['top']} pointerEvents="box-none" style={styles.layer}>
        <SafeAreaView edges={['bottom']} style={styles.sheet}>
          <Text
            look="title"
            size="sizeTitle01"
            color="newBrandRed"
            numberOfLines={1}
            ellipsizeMode="tail"
            style={styles.title}
          >
            {title}
          </Text>
          {options.map(({ option, onPress }, index) => (
            <Fragment key={option}>
              {index > 0 && <View style={styles.separator} />}
              <Touchable activeOpacity={0.7} onPress={onPress} style={styles.row}>
                <Text face="montserratSemiBold" size="sizeBody" style={styles.option}>
                  {option}
                </Text>
              </Touchable>
            </Fragment>
          ))}
          <Button colorScheme="white" textOne="fechar" onPress={onClose} style={styles.button} />
        </SafeAreaView>
      </SafeAreaView>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end' },
  sheet: {
    paddingTop: normalizeWidPx(28),
    paddingHorizontal: normalizeWidPx(24),
    paddingBottom: normalizeWidPx(24),
    borderTopLeftRadius: normalizeWidPx(40),
    borderTopRightRadius: normalizeWidPx(40),
    backgroundColor: colors.white,
  },
  title: {
    marginBottom: normalizeWidPx(12),
    textAlign: 'center',
  },
  row: { minHeight: touchHeight(48), justifyContent: 'center' },
  option: { textAlign: 'center' },
  separator: { height: StyleSheet.hairlineWidth, backgroundColor: colors.defaultGray20 },
  button: { marginTop: normalizeWidPx(16) },
});
