import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Text, Touchable } from '@/_components';
import { FidelityCardOnboardingModal } from './FidelityCardOnboardingModal';

/** Opens the introduction once more. */
export function FidelityCardSeeTutorial({ style }: { style?: StyleProp<TextStyle> }) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Touchable onPress={() => setIsOpen(true)} style={styles.link}>
        <Text face="montserratBold" style={style}>
          ver tutorial novamente
        </Text>
      </Touchable>
      <FidelityCardOnboardingModal visible={isOpen} onClose={() => setIsOpen(false)} />
    </>
  );
}

const styles = StyleSheet.create({
  link: { alignItems: 'center', justifyContent: 'center', minHeight: 44 },
});
