import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, DialogWarning, Text } from '@/_components';
import { normalizeWidPx } from '@/config/theme';
import { usePutDeleteNupayPreAuthorization } from '../queries/nupay';

export function PaymentNupayAuthCardAuthorized() {
  const [isAsking, setIsAsking] = useState(false);
  const { loading, putDeleteNupayPreAuthorization } = usePutDeleteNupayPreAuthorization();
  const close = () => setIsAsking(false);
  return (
    <View style={styles.body}>
      <Text face="montserratSemiBold" style={styles.text}>
        Pagamentos em um clique com NuPay estão autorizados.
      </Text>
      <Button colorScheme="transparentRed" textOne="Excluir Nubank" onPress={() => setIsAsking(true)} />
      <DialogWarning
        visible={isAsking}
        handleClose={close}
        titleColor="purple"
        title="Excluir pagamentos em um clique"
        description="Você tem certeza que deseja excluir o pagamento em um clique com NuPay?"
        primaryButton={{ textOne: 'sim, quero excluir', loading, onPress: putDeleteNupayPreAuthorization }}
        secondaryButton={{ textOne: 'não', onPress: close }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  body: { gap: normalizeWidPx(8) },
  text: { textAlign: 'center' },
});
