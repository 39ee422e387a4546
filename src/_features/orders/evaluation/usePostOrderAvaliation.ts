import { useState } from 'react';
import { PlaceAvaliacaoStatus } from '@/config/constants';
import type { ApiResponse, EvaluationAnswer, Pedido } from '@/records';
import { useSending } from '@/services/hooks';
import { sendOnce } from '@/services/http/lostReply';
import { Requests } from '@/services/requests';
import { useAppDispatch } from '@/store';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import type { OrderActionProps } from '../orderOnShow';
import { checkIfEvaluateModalMustAppearWithQuesitos } from './storePromptRule';

/** Letters in the comment that has to explain a low grade. */
const SHORTEST_COMMENT = 6;
const HIGHEST_LOW_GRADE = 2;

const isLow = (answer: EvaluationAnswer | undefined) => typeof answer === 'number' && answer <= HIGHEST_LOW_GRADE;

/** By the position of the question; a question that was not touched has none. */
export type Grades = (EvaluationAnswer | undefined)[];

type PostOrderAvaliation = {
  comment: string;
  grades: Grades;
  order: Pedido;
  refreshScreen: OrderActionProps['refreshScreen'];
  openAppEvaluationModal: () => void;
  closeModal: () => void;
};

export function usePostOrderAvaliation({
  comment,
  grades,
  order,
  refreshScreen,
  openAppEvaluationModal,
  closeModal,
}: PostOrderAvaliation) {
  const dispatch = useAppDispatch();
  const [wasAnswerMissed, setWasAnswerMissed] = useState(false);
  const [wasCommentMissed, setWasCommentMissed] = useState(false);
  const { isSending: sendAvaliationLoading, send } = useSending();
  const { _id = '', quesitos = [] } = order.avaliacao ?? {};
  const hasLowGrade = grades.some(isLow);

  const post = async (answers: EvaluationAnswer[]) => {
    const find = async () => {
      const status = (await refreshScreen())?.avaliacao?.status;
      return Boolean(status) && status !== PlaceAvaliacaoStatus.TICKET;
    };
    try {
      const { r, data, errors } = await sendOnce<ApiResponse<{ avaliacaoLojaApp: boolean }>>(
        () => Requests.responderAvaliacao(_id, answers, comment),
        find,
      );
      await refreshScreen();
      if (!r) dispatch(showGeneralErrorModal(errors?.join('-')));
      else if (data?.avaliacaoLojaApp === false && checkIfEvaluateModalMustAppearWithQuesitos(quesitos, answers)) {
        openAppEvaluationModal();
      }
    } catch {
      dispatch(showGeneralErrorModal('Por favor, tente novamente mais tarde'));
    }
  };

  const sendAvaliation = async () => {
    const answers = quesitos.map((_question, index) => grades[index]);
    // "No" is an answer too.
    const isAnswerMissing = answers.includes(undefined);
    setWasAnswerMissed(isAnswerMissing);
    if (isAnswerMissing) return;
    const isCommentMissing = hasLowGrade && comment.length < SHORTEST_COMMENT;
    setWasCommentMissed(isCommentMissing);
    if (isCommentMissing) return;
    await send(async () => {
      await post(answers as EvaluationAnswer[]);
      closeModal();
    });
  };

  return {
    sendAvaliation,
    /** The person wanted to send before every question had an answer. */
    wasAnswerMissed,
    /** A better grade needs no comment any more. */
    avaliacaoRequired: wasCommentMissed && hasLowGrade && comment.length < SHORTEST_COMMENT,
    sendAvaliationLoading,
  };
}
