/*
 * Leads a person through a survey: an opening page, a page for each question and a closing page.
 * One page number drives it, where -1 is the opening and the number of questions is the end. A
 * question hands its answer up, it is sent, and the page turns once the server has kept it.
 * Answers known from before decide where the person starts, also when the survey is loaded again.
 * Reaching the end tells the store that the survey is finished.
 */
import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Button, Text } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import type { SurveyAnswer, SurveyQuestion } from '@/records';
import { useAppDispatch, useAppSelector } from '@/store';
import { finishSurvey } from '@/store/actions/eggActions';
import { selectDeliveryAddress, selectSignedInUsuario } from '@/store/selectors';
import { ConversationSvg } from '../drawings';
import { usePostSurveyReply } from '../queries/survey';
import { SurveyUserAbout } from './SurveyUserAbout';
import { SurveyUserQuestion } from './SurveyUserQuestion';

/**
 * Stands before the first question. The search below adds 1 to the index of the last answered
 * question: with 0 and 2 answered out of 5 it gives page 3, with 4 answered it gives 5, the end.
 * With none it gives -1 + 1 = 0, which falls back to this value. An empty reply counts as none.
 */
const START = -1;

/** The page after the last question that has an answer already. */
const pageToResume = (survey: SurveyQuestion[]): number =>
  survey.findLastIndex(({ previousReply }) => previousReply?.length) + 1 || START;

type SurveyUserProps = { style?: StyleProp<ViewStyle> };

/**
 * The questions of the survey on show, a page each. Every answer is sent on its own, so that a person who leaves
 * half-way can go on later.
 */
export function SurveyUser({ style }: SurveyUserProps) {
  const campaign = useAppSelector(({ egg }) => egg.askingCampaigns.SURVEY);
  // Another campaign mounts the pages anew, so neither the page number nor typed answers carry
  // over to it.
  return <SurveyPages key={campaign} style={style} />;
}

function SurveyPages({ style }: SurveyUserProps) {
  const dispatch = useAppDispatch();
  const { survey, surveyFlags, askingCampaigns } = useAppSelector(({ egg }) => egg);
  const usuarioId = useAppSelector(selectSignedInUsuario)?._id ?? '';
  const municipioId = useAppSelector(selectDeliveryAddress)?.municipio?._id ?? '';
  const { isSendingReply, sendReply } = usePostSurveyReply();
  // The survey for which the page was last worked out. It is compared by reference, so a newly
  // loaded array counts as a new one even with equal content.
  const [resumed, setResumed] = useState(survey);
  const [page, setPage] = useState(() => pageToResume(survey));
  // Setting state during the render makes React render again before it draws the children, so the
  // outdated page isn't shown. Without the update of resumed, the condition would stay true and
  // the render would repeat without end.
  if (survey !== resumed) {
    // The survey was loaded again, with the answers that the server knows by now.
    setResumed(survey);
    // If no answer is known, the person stays where they are and isn't thrown back to the opening
    // page.
    setPage((current) => (pageToResume(survey) === START ? current : pageToResume(survey)));
  }
  const isFinished = page === survey.length;

  // In an effect, because a render must not dispatch.
  useEffect(() => {
    if (isFinished) dispatch(finishSurvey());
  }, [isFinished, dispatch]);

  // Works from the current page, not from the one at the time of the press, since it may run long
  // after that. Going back stops at the first question: from 0 it gives max(0, -1) = 0, not the
  // opening page.
  const navigateToPage = (direction: 'previousPage' | 'nextPage') =>
    setPage((current) => (direction === 'nextPage' ? current + 1 : Math.max(0, current - 1)));
  // The promise is returned so that the question can show a failure. The page turns only in the
  // callback for a kept answer.
  const handleReply = (respostas: SurveyAnswer) =>
    sendReply(
      { campanhaId: askingCampaigns.SURVEY ?? '', campanhaTipo: 'SURVEY', usuarioId, municipioId, respostas },
      () => navigateToPage('nextPage'),
    );

  // The store can also declare the survey answered while the page number is still short of the
  // end.
  if (isFinished || surveyFlags.isSurveyReplied) {
    return (
      <View style={[styles.card, style]}>
        <SurveyUserFinished />
      </View>
    );
  }
  // All the questions are mounted together and only the current one is displayed. Mounting just
  // that one would lose the typed text at each turn of the page.
  return (
    <View style={[styles.card, style]}>
      {page === START ? (
        <SurveyUserStart onStartPress={() => setPage(0)} />
      ) : (
        survey.map((question, index) => (
          // What was typed on a page is still there when the person comes back to it.
          <View key={question.code} style={index !== page && styles.away}>
            <SurveyUserQuestion
              question={question}
              isFirstItem={index === 0}
              isLastItem={index === survey.length - 1}
              isSendingReply={isSendingReply}
              navigateToPage={navigateToPage}
              handleReply={handleReply}
            />
          </View>
        ))
      )}
    </View>
  );
}

type SurveyUserStartProps = { onStartPress: () => void };

/**
 * Without a signed-in person the greeting has an empty name.
 */
function SurveyUserStart({ onStartPress }: SurveyUserStartProps) {
  const nome = useAppSelector(selectSignedInUsuario)?.nome ?? '';
  return (
    <View style={styles.page}>
      <Text look="name">{`Olá, ${nome}\nVamos nos conhecer melhor? 🥰`}</Text>
      <Text>Topa responder umas perguntinhas bem rápidas?</Text>
      <View style={styles.row}>
        <Text look="small" style={styles.lines}>
          {'Nossa relação pode ficar\nainda melhor quando\ncompartilhamos mais sobre\nnós mesmos!'}
        </Text>
        <ConversationSvg width={normalizeWidPx(120)} height={normalizeWidPx(90)} />
      </View>
      <View style={styles.row}>
        <Button textOne="responder agora" onPress={onStartPress} style={styles.start} />
        <SurveyUserAbout />
      </View>
    </View>
  );
}

/**
 * Announced by a screen reader, as it takes the place of the last question without a move of the
 * focus.
 */
const SurveyUserFinished = () => (
  <View accessibilityLiveRegion="polite" style={[styles.page, styles.finished]}>
    <Text face="montserratBold" color="brand20">
      Obrigado por responder!
    </Text>
    <Text style={styles.centred}>
      Agora que nos conhecemos melhor, bora fazer um pedido pra fechar o date de hoje? 😍
    </Text>
    <ConversationSvg width={normalizeWidPx(200)} height={normalizeWidPx(150)} />
  </View>
);

/**
 * A page that is away takes no room, so the card's height follows the current question.
 */
const styles = StyleSheet.create({
  card: {
    minHeight: normalizeWidPx(300),
    marginHorizontal: normalizeWidPx(4),
    borderWidth: 1,
    borderColor: colors.defaultGray90,
    borderRadius: 12,
    backgroundColor: colors.sutil,
    overflow: 'hidden',
  },
  away: { display: 'none' },
  page: { flexGrow: 1, justifyContent: 'space-between', gap: normalizeWidPx(12), padding: normalizeWidPx(16) },
  row: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(12) },
  lines: { flex: 1, lineHeight: normalizeWidPx(20) },
  start: { flex: 1 },
  finished: { alignItems: 'center' },
  centred: { textAlign: 'center' },
});
