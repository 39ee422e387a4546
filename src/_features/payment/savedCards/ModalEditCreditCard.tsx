import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button, DialogFailure, ModalWindow, PageWrapper } from '@/_components';
import { CreditCardSVG } from '@/_components/svg';
import { normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { InputLine } from '@/legacy-components';
import type { CreditCard } from '@/records';
import { useIsOpen, useSending } from '@/services/hooks';
import { useAppDispatch } from '@/store';
import { useSayFailure } from '@/store/useSayFailure';
import { editCreditCard } from '../queries/savedCards';

const FAILED = 'Um erro inesperado ocorreu. Por favor, tente novamente mais tarde.';

type ModalEditCreditCardProps = { visible: boolean; card?: CreditCard; onClose: () => void };

/** The person's own name for a card. */
export const ModalEditCreditCard = ({ visible, card, onClose }: ModalEditCreditCardProps) => (
  <ModalWindow visible={visible} onRequestClose={onClose} aria-label="Adicionar apelido">
    {card && <Form card={card} onClose={onClose} />}
  </ModalWindow>
);

function Form({ card, onClose }: { card: CreditCard; onClose: () => void }) {
  const dispatch = useAppDispatch();
  const [nickname, setNickname] = useState(card.nickname ?? '');
  const { isSending: isSaving, send } = useSending();
  const [hasFailed, setHasFailed] = useState(false);
  const closeWarning = () => setHasFailed(false);
  const sayFailure = useSayFailure(() => setHasFailed(true));
  const isOpen = useIsOpen();

  const save = async () => {
    const isSaved = await dispatch(editCreditCard(card._id, nickname));
    if (!isSaved) sayFailure(FAILED);
    else if (isOpen()) onClose();
  };

  return (
    <PageWrapper barTitle="Adicionar apelido" chevronDirection="down" onChevronPress={onClose}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <CreditCardSVG style={styles.picture} />
        <InputLine
          label="Apelido cartão"
          placeholder="Cartão pessoal"
          maxLength={30}
          value={nickname}
          onChangeText={setNickname}
        />
        <InputLine
          label="Número do cartão"
          placeholder="0000 0000 0000 0000"
          value={`**** **** **** ${card.lastNumber}`}
          editable={false}
        />
        <View style={styles.buttons}>
          <Button textOne="salvar" disabled={nickname === ''} loading={isSaving} onPress={() => send(save)} />
          <Button colorScheme="white" textOne="cancelar" loading={isSaving} onPress={onClose} />
        </View>
      </ScrollView>
      <DialogFailure visible={hasFailed} handleClose={closeWarning} description={FAILED} />
    </PageWrapper>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, padding: PAGE_EDGE },
  picture: { alignSelf: 'center', marginVertical: normalizeWidPx(12) },
  buttons: { flex: 1, justifyContent: 'flex-end', gap: normalizeWidPx(8), marginTop: normalizeWidPx(20) },
});
