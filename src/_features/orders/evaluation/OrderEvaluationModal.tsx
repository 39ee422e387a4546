import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, ButtonIcon, Dialog, InputTextArea, StarsRating, Text } from '@/_components';
import { TIPO_QUESITO_AVALIACAO } from '@/config/constants';
import { colors, normalizeWidPx } from '@/config/theme';
import { capitalizeFirstLetter, dateTimeFormat, fromNow } from '@/helpers';
import type { AvaliacaoQuesito, EvaluationAnswer, Pedido } from '@/records';
import type { OrderActionProps } from '../orderOnShow';
import { type Grades, usePostOrderAvaliation } from './usePostOrderAvaliation';

type OrderEvaluationModalProps = {
  order: Pedido;
  visible: boolean;
  onClose: () => void;
  refreshScreen: OrderActionProps['refreshScreen'];
  /** Called when the person is fully happy, and may say so in the app's store too. */
  openAppEvaluationModal: () => void;
};

const COMMENT_LENGTH = 100;

/** The place's questions about an order. What was answered stays while the sheet is closed. */
export function OrderEvaluationModal({
  order,
  visible,
  onClose,
  refreshScreen,
  openAppEvaluationModal,
}: OrderEvaluationModalProps) {
  const [grades, setGrades] = useState<Grades>([]);
  const [comment, setComment] = useState('');
  const { sendAvaliation, wasAnswerMissed, avaliacaoRequired, sendAvaliationLoading } = usePostOrderAvaliation({
    comment,
    grades,
    order,
    refreshScreen,
    openAppEvaluationModal,
    closeModal: onClose,
  });

  const setGrade = (index: number, value: EvaluationAnswer) => setGrades((given) => withGrade(given, index, value));

  return (
    <Dialog
      visible={visible}
      handleClose={onClose}
      position="center"
      aria-label={TITLE}
      contentContainerStyle={styles.content}
    >
      <Text look="title" color="newBrandRed" style={styles.centred}>
        {TITLE}
      </Text>
      <Text look="small" style={styles.centred}>
        {describe(order)}
      </Text>
      {order.avaliacao?.quesitos.map((question, index) => {
        const Rate = RATES[question.tipoResposta];
        return (
          Rate && (
            <Rate
              key={question.questao}
              question={question}
              grade={grades[index]}
              isMissed={wasAnswerMissed && grades[index] === undefined}
              setGrade={setGrade}
              index={index}
            />
          )
        );
      })}
      <Text look="name" numberOfLines={5}>
        Deixe um comentário sobre o pedido
      </Text>
      <InputTextArea
        height={normalizeWidPx(90)}
        maxLength={COMMENT_LENGTH}
        placeholder="Exemplo: A comida estava muito saborosa."
        value={comment}
        onChangeText={setComment}
      />
      {avaliacaoRequired && (
        <Text look="small" color="newBrandRed" accessibilityLiveRegion="polite">
          Opa, você deu uma nota abaixo de 3 em algum dos quesitos. Por favor, deixa um comentário para que o parceiro
          saiba onde melhorar?
        </Text>
      )}
      <Button
        textOne="enviar avaliação"
        disabled={avaliacaoRequired}
        loading={sendAvaliationLoading}
        onPress={sendAvaliation}
      />
    </Dialog>
  );
}

const TITLE = 'Avalie o seu pedido';

const withGrade = (grades: Grades, index: number, value: EvaluationAnswer): Grades => {
  const changed = [...grades];
  changed[index] = value;
  return changed;
};

const describe = ({ codigo, place, createdAt }: Pedido): string =>
  `Pedido ${codigo} ${capitalizeFirstLetter(place?.nomeExibicao ?? '')} realizado ${
    createdAt ? dateTimeFormat(createdAt).toLowerCase() : ''
  } - ${fromNow(createdAt).trim()}`;

type RateProps = {
  question: AvaliacaoQuesito;
  grade?: EvaluationAnswer;
  /** The person wanted to send without an answer to this question. */
  isMissed: boolean;
  setGrade: (index: number, value: EvaluationAnswer) => void;
  index: number;
};

const Question = ({ question, isMissed }: Pick<RateProps, 'question' | 'isMissed'>) => (
  <Text
    look="name"
    color={isMissed ? 'newBrandRed' : undefined}
    numberOfLines={5}
    accessibilityLiveRegion="polite"
    style={styles.centred}
  >
    {question.questao}
  </Text>
);

const StarsRate = ({ question, grade, isMissed, setGrade, index }: RateProps) => (
  <View style={styles.question}>
    <Question question={question} isMissed={isMissed} />
    <Text look="small" style={styles.centred}>
      Avalie de 1 a 5 estrelas, sendo 5 muito bom e 1 muito ruim.
    </Text>
    <StarsRating
      starSize={25}
      marginHorizontal={10}
      starsFilled={Number(grade ?? 0)}
      onPress={(value) => setGrade(index, value)}
    />
  </View>
);

const LikeDislikeRate = ({ question, grade, isMissed, setGrade, index }: RateProps) => (
  <View style={styles.question}>
    <Question question={question} isMissed={isMissed} />
    <View style={styles.thumbs}>
      <Thumb isUp isChosen={grade === true} onPress={() => setGrade(index, true)} />
      <Thumb isUp={false} isChosen={grade === false} onPress={() => setGrade(index, false)} />
    </View>
  </View>
);

type ThumbProps = { isUp: boolean; isChosen: boolean; onPress: () => void };

const Thumb = ({ isUp, isChosen, onPress }: ThumbProps) => (
  <ButtonIcon
    icon={isUp ? 'thumb-up' : 'thumb-down'}
    iconSize={normalizeWidPx(isChosen ? 44 : 30)}
    iconColor={isUp ? colors.midGreen : colors.newBrandRed}
    aria-label={isUp ? 'Sim' : 'Não'}
    aria-selected={isChosen}
    onPress={onPress}
    style={[
      styles.thumb,
      { padding: normalizeWidPx(isChosen ? 16 : 10), backgroundColor: isUp ? LIGHT_GREEN : colors.pinkLight },
    ]}
  />
);

const LIGHT_GREEN = '#E6F4E6';

const RATES: Partial<Record<string, typeof StarsRate>> = {
  [TIPO_QUESITO_AVALIACAO.ESTRELAS]: StarsRate,
  [TIPO_QUESITO_AVALIACAO.SIMNAO]: LikeDislikeRate,
};

const styles = StyleSheet.create({
  content: { gap: normalizeWidPx(14) },
  centred: { textAlign: 'center' },
  question: { alignItems: 'center', gap: normalizeWidPx(8) },
  thumbs: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(24), minHeight: normalizeWidPx(76) },
  thumb: { borderRadius: normalizeWidPx(40) },
});
