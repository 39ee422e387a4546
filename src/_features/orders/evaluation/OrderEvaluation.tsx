import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonIcon, DialogWarning, StarsRating, Text, Touchable } from '@/_components';
import { PlaceAvaliacaoStatus } from '@/config/constants';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import type { Avaliacao, Pedido } from '@/records';
import { useSending } from '@/services/hooks';
import { sendOnce } from '@/services/http/lostReply';
import { Requests } from '@/services/requests';
import { useAppDispatch } from '@/store';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import type { OrderActionProps } from '../orderOnShow';
import { OrderEvaluateAppModal } from './OrderEvaluateAppModal';
import { OrderEvaluationModal } from './OrderEvaluationModal';

type OrderEvaluationProps = { order: Pedido; refreshScreen: OrderActionProps['refreshScreen'] };

/** Orders below this amount are not rated. */
const LOWEST_TOTAL = 6;

/** Invites the person to rate the order, or shows how they did. The prompt that may follow stays whatever becomes of the order. */
export function OrderEvaluation(props: OrderEvaluationProps) {
  const [isPromptWanted, setIsPromptWanted] = useState(false);
  return (
    <>
      <Evaluation {...props} onHappy={() => setIsPromptWanted(true)} />
      <OrderEvaluateAppModal isVisible={isPromptWanted} handleClose={() => setIsPromptWanted(false)} />
    </>
  );
}

function Evaluation({ order, refreshScreen, onHappy }: OrderEvaluationProps & { onHappy: () => void }) {
  const { avaliacao, precoTotal, usuarioRecebeu } = order;
  const [isAsking, setIsAsking] = useState(false);
  if (!usuarioRecebeu || !avaliacao || precoTotal < LOWEST_TOTAL) return null;
  if (avaliacao.status === PlaceAvaliacaoStatus.AVALIACAO) {
    return <UserEvaluation evaluation={avaliacao} refreshScreen={refreshScreen} />;
  }
  if (avaliacao.status !== PlaceAvaliacaoStatus.TICKET) return null;
  return (
    <>
      <Touchable onPress={() => setIsAsking(true)} style={styles.invitation}>
        <Text look="name" color="brand20">
          Avalie o seu pedido
        </Text>
        <StarsRating starSize={14} starsFilled={0} />
      </Touchable>
      <OrderEvaluationModal
        order={order}
        visible={isAsking}
        onClose={() => setIsAsking(false)}
        refreshScreen={refreshScreen}
        openAppEvaluationModal={onHappy}
      />
    </>
  );
}

type UserEvaluationProps = { evaluation: Avaliacao; refreshScreen: OrderActionProps['refreshScreen'] };

function UserEvaluation({ evaluation, refreshScreen }: UserEvaluationProps) {
  const dispatch = useAppDispatch();
  const { _id, notaFinal, comentarioUsuario, isExcluida } = evaluation;
  const [isAsking, setIsAsking] = useState(false);
  const { isSending: isRemoving, send } = useSending();

  const removeEvaluation = async () => {
    try {
      const { r, errors } = await sendOnce(
        () => Requests.removeAvaliacaoFromPlace(_id),
        async () => (await refreshScreen())?.avaliacao?.isExcluida,
      );
      if (r) await refreshScreen();
      else dispatch(showGeneralErrorModal(errors?.join('\n')));
    } catch {
      dispatch(showGeneralErrorModal('Erro ao remover avaliação, por favor, tente novamente mais tarde.'));
    }
    setIsAsking(false);
  };

  return (
    <View style={styles.given}>
      <View style={styles.row}>
        <Text look="name">Avaliação</Text>
        <StarsRating starSize={20} starsFilled={notaFinal} />
      </View>
      {Boolean(comentarioUsuario) && (
        <>
          {!isExcluida && (
            <View style={styles.row}>
              <Text look="name">Comentário</Text>
              <ButtonIcon
                icon="delete-outline"
                iconSize={normalizeWidPx(20)}
                iconColor={colors.newBrandRed}
                aria-label="Remover avaliação"
                hitSlop={SLOP}
                onPress={() => setIsAsking(true)}
              />
            </View>
          )}
          <Text style={styles.comment}>{comentarioUsuario}</Text>
        </>
      )}
      <DialogWarning
        visible={isAsking}
        handleClose={() => setIsAsking(false)}
        isHandleCloseDisabled={isRemoving}
        title="Tem certeza que deseja remover sua avaliação?"
        primaryButton={{ textOne: 'sim', loading: isRemoving, onPress: () => send(removeEvaluation) }}
        secondaryButton={{ textOne: 'não', loading: isRemoving, onPress: () => setIsAsking(false) }}
      />
    </View>
  );
}

const SLOP = 20;

const styles = StyleSheet.create({
  invitation: { alignItems: 'center', alignSelf: 'center', gap: normalizeWidPx(6), padding: normalizeWidPx(10) },
  given: { gap: normalizeWidPx(8), paddingHorizontal: PAGE_EDGE },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  comment: { opacity: 0.7 },
});
