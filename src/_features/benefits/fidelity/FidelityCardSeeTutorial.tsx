import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Text, Touchable } from '@/_components';
import { FidelityCardOnboardingModal } from './FidelityCardOnboardingModal';

/** Opens the introduction once more. */
export function FidelityCardSeeTutorial() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Touchable onPress={() => setIsOpen(true)} style={styles.link}>
        <Text face="montserratBold">ver tutorial novamente</Text>
      </Touchable>
      <FidelityCardOnboardingModal visible={isOpen} onClose={() => setIsOpen(false)} />
    </>
  );
}

const styles = StyleSheet.create({
  link: { alignItems: 'center', justifyContent: 'center', minHeight: 44 },
});
