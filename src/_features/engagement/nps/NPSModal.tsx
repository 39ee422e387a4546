/*
 * Draws the form for a score and a motive, with texts and handlers from its parent. The score and
 * the motive are kept here until the answer button hands over both together. Choosing a score
 * brings up the motive field, moves the focus there and enables the button. Whether an answer is
 * on its way comes in as a prop, and the form doesn't close itself.
 */
import { type ReactElement, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, type TextInputInstance, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Text, TextField } from '@/_components';
import { colors, HEIGHT_SCREEN_PERCENT, normalizeWidPx, tipografy, WIDTH_SCREEN_PERCENT } from '@/config/theme';
import { ButtonMain, RoundedNumbersEvaluation } from '@/legacy-components';

const SCORES = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;

/**
 * Both questions may be undefined, in which case their texts are drawn empty.
 */
type NPSModalProps = {
  mainTitleRegularText: string;
  mainTitleBoldText: string;
  titleImage: ReactElement;
  scaleQuestion?: string;
  motiveQuestion?: string;
  motiveCharLimit: number;
  closeButtonMustAppear: boolean;
  isSendingNPSAnswer: boolean;
  onPressAnswer: (score: number, motive: string) => void;
  onPressClose: () => void;
};

/** Asks for a score from 0 to 10 and, once there is one, for what led to it. */
export function NPSModal({
  mainTitleRegularText,
  mainTitleBoldText,
  titleImage,
  scaleQuestion,
  motiveQuestion,
  motiveCharLimit,
  closeButtonMustAppear,
  isSendingNPSAnswer,
  onPressAnswer,
  onPressClose,
}: NPSModalProps) {
  // Undefined means that no score has been chosen. Since 0 is a score too, the checks compare with
  // undefined: a plain truth test would hide the motive field for a 0.
  const [score, setScore] = useState<number>();
  const [motive, setMotive] = useState('');
  // Null until a score is chosen, as the field isn't mounted before.
  const box = useRef<TextInputInstance>(null);
  // Gives the answer button's text and border one colour, grey until there is a score.
  const color = score === undefined ? colors.defaultGray70 : colors.newBrand;

  // Runs after the render that mounted the field, so the ref is filled by then; focusing in the
  // press handler would find null at the first score. Going from 7 to 8 focuses the field again,
  // while a second press on 8 changes nothing.
  useEffect(() => {
    if (score !== undefined) box.current?.focus();
  }, [score]);

  // The layer lets touches beside the sheet through to what lies behind. With the keyboard open, a
  // press on a button counts at once instead of only closing the keyboard. The close button is
  // gone while an answer is being sent.
  return (
    <View pointerEvents="box-none" style={styles.layer}>
      <SafeAreaView edges={['bottom']} style={styles.sheet}>
        <ScrollView bounces={false} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          <View style={styles.title}>
            <Text look="title" face="montserratRegular" style={styles.titleText}>
              {mainTitleRegularText}
              <Text face="montserratBold">{mainTitleBoldText}</Text>
            </Text>
            {titleImage}
          </View>
          <Text>{scaleQuestion}</Text>
          <RoundedNumbersEvaluation numberScale={SCORES} onPress={setScore} />
          {score !== undefined && (
            <View>
              <Text>{motiveQuestion}</Text>
              <TextField
                ref={box}
                multiline
                textAlignVertical="top"
                maxLength={motiveCharLimit}
                accessibilityLabel={motiveQuestion}
                placeholder="Como podemos melhorar?"
                placeholderTextColor={colors.defaultGray20}
                value={motive}
                onChangeText={setMotive}
                style={styles.motive}
              />
            </View>
          )}
          <ButtonMain
            textFirst="responder"
            secundary
            disabled={score === undefined}
            loading={isSendingNPSAnswer}
            onPress={() => score !== undefined && onPressAnswer(score, motive)}
            customStyleTextFirst={{ color }}
            style={{ borderColor: color }}
          />
          {closeButtonMustAppear && !isSendingNPSAnswer && (
            <ButtonMain textFirst="fechar" noBorder onPress={onPressClose} />
          )}
        </ScrollView>
      </SafeAreaView>
    </View>
  );
}

/**
 * The sheet wants 90 percent of the screen's height but may shrink where there is less room, and
 * its content scrolls then.
 */
const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  sheet: {
    flexShrink: 1,
    width: WIDTH_SCREEN_PERCENT(95),
    height: HEIGHT_SCREEN_PERCENT(90),
    borderTopLeftRadius: normalizeWidPx(15),
    borderTopRightRadius: normalizeWidPx(15),
    backgroundColor: colors.white,
  },
  content: { gap: normalizeWidPx(20), padding: normalizeWidPx(20) },
  title: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(20) },
  titleText: { flexShrink: 1 },
  motive: {
    height: normalizeWidPx(70),
    marginTop: normalizeWidPx(12),
    borderBottomWidth: 1,
    borderColor: colors.defaultGray10,
    color: colors.newBrand,
    fontFamily: tipografy.fontFamilies.montserratRegular,
    fontSize: tipografy.sizeBody,
  },
});
