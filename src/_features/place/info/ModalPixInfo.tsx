import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Button, Carousel, ModalWindow, Text } from '@/_components';
import { PixStepText, PLACE_PIX_STEPS } from '@/_features/payment/pixSteps';
import { colors, normalizeWidPx } from '@/config/theme';

type ModalPixInfoProps = { visible: boolean; onClose: () => void };

/** How an order is paid with Pix, step by step. */
export const ModalPixInfo = ({ visible, onClose }: ModalPixInfoProps) => (
  <ModalWindow
    visible={visible}
    onRequestClose={onClose}
    onBackdropPress={onClose}
    aria-label="É super fácil pagar com o PIX!"
  >
    <View pointerEvents="box-none" style={styles.layer}>
      <SafeAreaView edges={['bottom']} style={styles.sheet}>
        <Text face="montserratBold" accessibilityRole="header" style={styles.title}>
          É super fácil pagar com o PIX!
        </Text>
        <Carousel
          data={PLACE_PIX_STEPS}
          renderItem={({ item }) => (
            <View style={styles.step}>
              <PixStepText look="small" texts={item.texts} style={styles.text} />
              {item === PLACE_PIX_STEPS.at(-1) && (
                <Button colorScheme="white" textOne="entendi" onPress={onClose} style={styles.button} />
              )}
            </View>
          )}
          dotStyle={styles.dot}
        />
      </SafeAreaView>
    </View>
  </ModalWindow>
);

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end' },
  sheet: {
    paddingBottom: normalizeWidPx(16),
    borderTopLeftRadius: normalizeWidPx(40),
    borderTopRightRadius: normalizeWidPx(40),
    backgroundColor: colors.white,
  },
  title: { paddingTop: normalizeWidPx(30), textAlign: 'center' },
  step: { flexGrow: 1, justifyContent: 'space-evenly' },
  text: { marginVertical: normalizeWidPx(16), lineHeight: normalizeWidPx(16), textAlign: 'center' },
  button: { marginHorizontal: normalizeWidPx(20), marginBottom: normalizeWidPx(16) },
  dot: {
    width: normalizeWidPx(6),
    height: normalizeWidPx(6),
    marginHorizontal: normalizeWidPx(1.5),
    backgroundColor: colors.brownGray,
  },
});
