import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DialogWarning, RadioButton, Text } from '@/_components';
import { colors, touchHeight } from '@/config/theme';
import { useScreenNavigation } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { DeleteAccountButton } from './DeleteAccountButton';
import { DeleteAccountStep } from './DeleteAccountStep';
import { DeleteAccountTypeYourReasonModal } from './DeleteAccountTypeYourReasonModal';

/** In the order of the list. Where there is a question, the person is asked for their own words too. */
const DELETE_ACCOUNT_REASONS: { reason: string; question?: { title: string; description: string } }[] = [
  { reason: 'Não utilizo mais essa conta' },
  { reason: 'Não utilizo mais esse aplicativo' },
  {
    reason: 'Tive uma má experiência com o aplicativo',
    question: {
      title: 'Sentimos muito que você tenha tido uma experiência ruim.',
      description: 'Pode nos contar como foi essa experiência?',
    },
  },
  { reason: 'Estou tendo problemas com esta conta' },
  {
    reason: 'Outros motivos',
    question: {
      title: 'Você pode nos contar o motivo?',
      description: 'Sentimos muito que você tenha tido uma experiência ruim.',
    },
  },
];

export function DeleteAccountReasonScreen() {
  const navigation = useScreenNavigation();
  const [chosen, setChosen] = useState<(typeof DELETE_ACCOUNT_REASONS)[number]>();
  const [asked, setAsked] = useState<'reason' | 'words'>();
  const stopAsking = () => setAsked(undefined);

  const goOn = (typedReasonForDeletion?: string) => {
    if (!chosen) return;
    stopAsking();
    navigation.navigate(Routes.deleteAccountSmsCode, { reasonForDeletion: chosen.reason, typedReasonForDeletion });
  };

  const handleConfirmPress = () => {
    if (!chosen) setAsked('reason');
    else if (chosen.question) setAsked('words');
    else goOn();
  };

  return (
    <DeleteAccountStep
      step={2}
      title="Qual o motivo da exclusão de conta?"
      footer={
        <DeleteAccountButton textOne="avançar" disabledStyleWithInteraction={!chosen} onPress={handleConfirmPress} />
      }
    >
      <View accessibilityRole="radiogroup">
        {DELETE_ACCOUNT_REASONS.map((one, index) => (
          <RadioButton
            key={one.reason}
            label={one.reason}
            checked={one === chosen}
            onPress={() => setChosen(one)}
            labelStyle={styles.label}
            style={[styles.row, index > 0 && styles.separated]}
          />
        ))}
      </View>
      <DialogWarning
        testID="select-reason-error-modal"
        visible={asked === 'reason'}
        position="center"
        handleClose={stopAsking}
        title="Ops!"
        description={
          <Text>
            É necessário <Text face="montserratBold">selecionar um dos motivos</Text> pelo qual deseja excluir a sua
            conta
          </Text>
        }
        primaryButton={{ textOne: 'entendi', onPress: stopAsking }}
      />
      <DeleteAccountTypeYourReasonModal
        visible={asked === 'words'}
        {...chosen?.question}
        onClose={stopAsking}
        onConfirm={goOn}
      />
    </DeleteAccountStep>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row-reverse',
    justifyContent: 'space-between',
    minHeight: touchHeight(50),
    marginBottom: 0,
  },
  label: { flex: 1, marginLeft: 0 },
  separated: { borderTopWidth: 1, borderTopColor: colors.defaultGray30 },
});
