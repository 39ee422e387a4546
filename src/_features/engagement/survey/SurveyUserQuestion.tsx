/*
 * Draws one survey question with the input that its type asks for, and sends the answer. Text,
 * number, date and radio share one string, while checkboxes fill a list; the type decides which of
 * the two is sent. The parent sends the answer and turns the page, and a failure comes back here
 * as a text under the input. What was entered stays in place then, ready for another try.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Icon, Input, InputCheckbox, InputDate, InputRadio, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import type { SurveyAnswer, SurveyQuestion } from '@/records';
import { textForPerson } from '@/services/errors';
import { SurveyUserAbout } from './SurveyUserAbout';
import { pressOption } from './tickedOptions';

type SurveyUserQuestionProps = {
  question: SurveyQuestion;
  isFirstItem: boolean;
  isLastItem: boolean;
  isSendingReply: boolean;
  navigateToPage: (direction: 'previousPage' | 'nextPage') => void;
  /** Fails with what the person is to read; otherwise the next page is on show afterwards. */
  handleReply: (reply: SurveyAnswer) => Promise<void>;
};

/**
 * The parent keeps it mounted while other questions are on show, so its state outlives a turn of
 * the page.
 */
export function SurveyUserQuestion({
  question,
  isFirstItem,
  isLastItem,
  isSendingReply,
  navigateToPage,
  handleReply,
}: SurveyUserQuestionProps) {
  const { code, title, subtitle, inputType, inputObservation, previousReply } = question;
  // An earlier reply fills the state that suits its shape: a string goes here, a list into the
  // ticked options. Both read it on the first render only, so a survey that is loaded again
  // doesn't overwrite what the person has typed.
  const [text, setText] = useState(typeof previousReply === 'string' ? previousReply : '');
  const [ticked, setTicked] = useState(Array.isArray(previousReply) ? previousReply : []);
  // An empty string means no error, and the observation of the question is shown in its place.
  const [error, setError] = useState('');

  // Success and failure are two arguments of one then, so the promise settles either way and a
  // press leaves no unhandled rejection from a refused answer. An old error stays on show until
  // the new try succeeds or fails.
  const sendReply = () =>
    handleReply({ code, answer: inputType === ENUM_SURVEY_INPUT_TYPE.CHECKBOX ? ticked : text }).then(
      () => setError(''),
      (failure: Error) => setError(textForPerson(failure)),
    );

  // The button for the next page needs a text or at least one ticked option. Going back sends
  // nothing, so an answer that was only typed stays on this device.
  return (
    <View style={styles.page}>
      <View>
        <Text look="name" face="montserratBold">
          {title}
        </Text>
        {subtitle && <Text look="small">{subtitle}</Text>}
      </View>
      <AnswerInput question={question} text={text} onText={setText} ticked={ticked} onTicked={setTicked} />
      {(error || inputObservation) && (
        <Text look="small" color={error ? 'newBrandRed' : undefined} accessibilityLiveRegion="polite">
          {error || inputObservation}
        </Text>
      )}
      <View style={styles.steps}>
        {!isFirstItem && (
          <Touchable
            // An answer is on its way, and turns the page when it has been kept.
            disabled={isSendingReply}
            onPress={() => navigateToPage('previousPage')}
            style={styles.back}
          >
            <Icon name="chevron-left" size={normalizeWidPx(24)} color={colors.brand20} />
            <Text face="montserratBold" color="brand20">
              voltar
            </Text>
          </Touchable>
        )}
        <Button
          textOne={isLastItem ? 'enviar respostas' : 'próxima'}
          disabled={text === '' && ticked.length === 0}
          loading={isSendingReply}
          onPress={sendReply}
          style={styles.next}
        />
      </View>
      <SurveyUserAbout />
    </View>
  );
}

/**
 * Stands below the component that uses it. That works because the component reads it when it
 * renders, after the whole module has run.
 */
const ENUM_SURVEY_INPUT_TYPE = {
  RADIO: 'radio',
  CHECKBOX: 'checkbox',
  TEXT: 'text',
  DATE: 'date',
  NUMBER: 'number',
} as const;

type AnswerInputProps = {
  question: SurveyQuestion;
  text: string;
  onText: (text: string) => void;
  ticked: string[];
  onTicked: (ticked: string[]) => void;
};

/**
 * Controlled by the question through both pairs of value and handler; each type uses only one
 * pair. Missing options count as an empty list, so a choice without them draws an empty group
 * instead of failing.
 */
function AnswerInput({ question, text, onText, ticked, onTicked }: AnswerInputProps) {
  const { inputType, inputPlaceholder, title, options = [] } = question;
  switch (inputType) {
    // The two differ only in the keyboard. A number stays a string, so 42 is sent as '42'.
    case ENUM_SURVEY_INPUT_TYPE.TEXT:
    case ENUM_SURVEY_INPUT_TYPE.NUMBER:
      return (
        <Input
          accessibilityLabel={title}
          keyboardType={inputType === ENUM_SURVEY_INPUT_TYPE.NUMBER ? 'numeric' : 'default'}
          placeholder={inputPlaceholder}
          value={text}
          onChangeText={onText}
        />
      );
    case ENUM_SURVEY_INPUT_TYPE.DATE:
      return <InputDate placeholder={inputPlaceholder} value={text} setValue={onText} />;
    // The option's text is the answer itself and also its key, so the options of a question must
    // differ from each other.
    case ENUM_SURVEY_INPUT_TYPE.RADIO:
      return (
        <View role="radiogroup" aria-label={title} style={styles.options}>
          {options.map((option) => (
            <InputRadio
              key={option}
              hasBorder
              text={option}
              selected={option === text}
              onPress={() => onText(option)}
              style={styles.option}
            />
          ))}
        </View>
      );
    // The box and its label share one press handler. It passes on a whole new list, in which a
    // "none" option and the others exclude each other.
    case ENUM_SURVEY_INPUT_TYPE.CHECKBOX:
      return (
        <View role="group" aria-label={title} style={styles.boxes}>
          {options.map((option) => {
            const press = () => onTicked(pressOption(ticked, option));
            return (
              <View key={option} style={[styles.box, ticked.includes(option) && styles.tickedBox]}>
                <InputCheckbox size="sm" selected={ticked.includes(option)} onPress={press} aria-label={option} />
                <Text look="label" accessibilityRole="text" onPress={press} suppressHighlighting style={styles.boxText}>
                  {option}
                </Text>
              </View>
            );
          })}
        </View>
      );
    // A type that isn't known draws no input. The title and the buttons stay, and without an
    // earlier reply the next page can't be reached from here.
    default:
      return null;
  }
}

/**
 * Rows that can be pressed have an unscaled minimum height of 44. The label's padding belongs to
 * its press area.
 */
const styles = StyleSheet.create({
  page: { gap: normalizeWidPx(12), padding: normalizeWidPx(16), paddingBottom: normalizeWidPx(4) },
  options: { gap: normalizeWidPx(8) },
  option: { minHeight: 44 },
  boxes: { flexDirection: 'row', flexWrap: 'wrap', gap: normalizeWidPx(8) },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingLeft: normalizeWidPx(12),
    borderWidth: 1,
    borderColor: colors.defaultGray90,
    borderRadius: 8,
  },
  tickedBox: { borderColor: colors.brand20 },
  boxText: { flexShrink: 1, paddingVertical: 12, paddingHorizontal: normalizeWidPx(12) },
  steps: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(12) },
  back: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  next: { flex: 1 },
});
