import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Dialog, StarsRating, Text } from '@/_components';
import { usePromptTurn } from '@/_features/prompts/usePromptTurn';
import { normalizeWidPx } from '@/config/theme';
import { AnalyticsAdapter } from '@/services/analytics';
import { usePutHint } from '@/services/hooks';
import { openAppGoogleStore } from '@/services/storePage';
import { useAppSelector } from '@/store';
import { selectSignedInUsuario } from '@/store/selectors';
import { LikedPhoneSvg, StarredPhoneSvg } from '../drawings';

const STEPS = {
  STEP_ONE: {
    svg: LikedPhoneSvg,
    title: 'Queremos muito saber o que você achou do nosso app',
    description: 'Como tem sido sua experiência com o TarvoDelivery? Está aproveitando?',
    confirmButtonText: 'sim, estou gostando',
    refuseButtonText: 'pode ser melhorado',
    isStarsVisible: false,
  },
  STEP_TWO: {
    svg: StarredPhoneSvg,
    title: 'Quantas estrelas nosso app merece na sua avaliação?',
    description: 'Avalie nosso app e contribua para uma experiência ainda melhor!',
    confirmButtonText: 'avaliar agora',
    refuseButtonText: undefined,
    isStarsVisible: true,
  },
};

/** Asks for stars in the store when the server wants the person to be asked, and tells it what came of that. */
export function AppRatingModal() {
  const isWanted = useAppSelector((state) => selectSignedInUsuario(state)?.hints?.storeReview?.isVisible === true);
  const [isOpen, setIsOpen] = useState(isWanted);
  const [step, setStep] = useState<keyof typeof STEPS>('STEP_ONE');
  const [feedback, setFeedback] = useState('');
  const [nota, setNota] = useState(0);
  const { mutate: putHint } = usePutHint();
  const { svg: Drawing, title, description, confirmButtonText, refuseButtonText, isStarsVisible } = STEPS[step];

  const leave = (wasAppReviewAccepted: boolean) => {
    putHint({ wasAppReviewAccepted });
    setIsOpen(false);
  };
  const answer = (text: string) => {
    setFeedback(text);
    setStep('STEP_TWO');
  };
  const rate = () => {
    AnalyticsAdapter.registerEventOnDatabase('USUARIO_AVALIAR_APP', { feedback, nota });
    openAppGoogleStore();
    leave(true);
  };

  return (
    <Dialog visible={usePromptTurn(isOpen)} handleClose={() => leave(false)} position="center" aria-label={title}>
      <View style={styles.content}>
        <Drawing width={normalizeWidPx(200)} height={normalizeWidPx(150)} />
        <Text look="title" style={styles.centred}>
          {title}
        </Text>
        <Text style={styles.centred}>{description}</Text>
        {isStarsVisible && <StarsRating starSize={30} starsFilled={nota} onPress={setNota} />}
        <View style={styles.buttons}>
          <Button
            textOne={confirmButtonText}
            disabled={isStarsVisible && nota === 0}
            onPress={() => (isStarsVisible ? rate() : answer(confirmButtonText))}
          />
          {refuseButtonText && (
            <Button
              colorScheme="transparentPurple"
              textOne={refuseButtonText}
              onPress={() => answer(refuseButtonText)}
            />
          )}
        </View>
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  content: {
    alignItems: 'center',
    gap: normalizeWidPx(16),
  },
  centred: { textAlign: 'center' },
  buttons: { alignSelf: 'stretch', gap: normalizeWidPx(4) },
});
