import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, ModalWindow, Text } from '@/_components';
import { colors, HEIGHT_SCREEN_PERCENT, normalizeWidPx, WIDTH_SCREEN_PERCENT } from '@/config/theme';

type PickerCardProps = { visible: boolean; onClose: () => void; children: ReactNode };

/** The window in which a quantity is chosen. */
export const PickerCard = ({ visible, onClose, children }: PickerCardProps) => (
  <ModalWindow visible={visible} onRequestClose={onClose} aria-label="Quantidade">
    <View style={styles.backdrop}>
      <View style={styles.card}>
        <Text role="heading" look="title" style={styles.title}>
          Quantidade
        </Text>
        {children}
      </View>
      <Button colorScheme="white" textOne="fechar" onPress={onClose} style={styles.close} />
    </View>
  </ModalWindow>
);

const WIDTH = WIDTH_SCREEN_PERCENT(70);

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(16),
    backgroundColor: colors.newBrand,
  },
  card: {
    width: WIDTH,
    maxHeight: HEIGHT_SCREEN_PERCENT(70),
    paddingVertical: normalizeWidPx(20),
    borderRadius: normalizeWidPx(20),
    backgroundColor: colors.white,
  },
  title: { textAlign: 'center' },
  close: { width: WIDTH },
});
