import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button, Carousel, Dialog, Icon, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import { PIX_STEPS, PixStepText } from '../pixSteps';

/** The way to the explanation of Pix. */
export function PaymentAboutPix() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Touchable onPress={() => setIsOpen(true)} style={styles.link}>
        <Icon name="info-outline" size={normalizeWidPx(16)} color={colors.defaultGray70} />
        <Text look="small">Saiba mais</Text>
      </Touchable>
      <PaymentAboutPixModal visible={isOpen} onClose={() => setIsOpen(false)} />
    </>
  );
}

type PaymentAboutPixModalProps = { visible: boolean; onClose: () => void };

const PaymentAboutPixModal = ({ visible, onClose }: PaymentAboutPixModalProps) => (
  <Dialog
    visible={visible}
    handleClose={onClose}
    testID="payment-about-pix-modal"
    aria-label="É super fácil pagar com o PIX!"
    contentContainerStyle={styles.sheet}
  >
    <Steps onEnd={onClose} />
  </Dialog>
);

/** Starts with the first step at each opening. */
function Steps({ onEnd }: { onEnd: () => void }) {
  const [step, setStep] = useState(0);
  return (
    <>
      <Text look="title" accessibilityRole="header" style={styles.centred}>
        É super fácil pagar com o PIX!
      </Text>
      <Carousel
        data={PIX_STEPS}
        renderItem={({ item }) => <PixStepText texts={item.texts} style={styles.centred} />}
        onViewableItemsChangedCallback={({ index }) => setStep(index)}
      />
      {step === PIX_STEPS.length - 1 && <Button textOne="entendi" onPress={onEnd} style={styles.button} />}
    </>
  );
}

const styles = StyleSheet.create({
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(5),
    minHeight: 44,
    marginLeft: normalizeWidPx(10),
  },
  // The button comes with the last step, and the sheet keeps its height.
  // A step is as wide as the screen.
  sheet: { minHeight: normalizeWidPx(200), paddingHorizontal: 0 },
  centred: { textAlign: 'center' },
  button: { marginHorizontal: normalizeWidPx(24) },
});
