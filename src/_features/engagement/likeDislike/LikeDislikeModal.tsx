/*
 * Asks whether the person liked something, takes a written motive where the campaign wants one,
 * and hands the answer to the store. One card at the bottom of the screen shows the motive box,
 * the thanks or the question with its two thumbs, and flags in the store decide which. A thumb
 * either opens the motive box or sends at once. The pressed thumb and the typed words are kept in
 * the outer component, which passes them down to the motive box and takes them back for sending.
 * Leaving the question goes through the same action as an answer, with nulls in place of values.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Icon, InputTextArea, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx, WIDTH_SCREEN_PERCENT } from '@/config/theme';
import { ButtonMain } from '@/legacy-components';
import { useAppDispatch, useAppSelector } from '@/store';
import { sendLikeDislikeCampaingAnswer, setMotiveinputIsVisible } from '@/store/actions/eggLikeDislikeActions';
import { SmileLogoSvg } from '../drawings';

/**
 * Caps the typing in the box. The store can still report a length error after sending, so the cap
 * doesn't replace that check.
 */
const MOTIVE_LIMIT = 100;

/** Reads everything that it shows from the store. A press beside its controls, on its texts too, leaves the question. */
export function LikeDislikeModal() {
  const dispatch = useAppDispatch();
  // The flags that decide what is drawn are taken out by name. The rest, texts and sending state
  // included, stays together as the campaign.
  const { isObligated, motiveInputIsVisible, thanksForYourFeedbackModalIsVisible, ...campaign } = useAppSelector(
    ({ eggLikeDislike }) => eggLikeDislike,
  );
  // The thumb pressed last. It has a meaning only once a thumb has been pressed: the false at the
  // start is no dislike.
  const [isLike, setIsLike] = useState(false);
  const [motive, setMotive] = useState('');
  // Undefined until something has been sent, so that even an empty motive differs from it.
  const [sentMotive, setSentMotive] = useState<string>();

  // The motive goes into the place of its own kind and the other place stays empty: a like with
  // "good" sends (true, '', 'good'), a dislike with "slow" sends (false, 'slow', '').
  const send = (like: boolean) => {
    // The server's complaint about these very words is on show.
    if (campaign.isFeedbackCharSizeError && motive === sentMotive) return;
    // Kept at the moment of sending, so that an error that comes back is compared with the words
    // it is about. One changed character is enough to send again.
    setSentMotive(motive);
    dispatch(like ? sendLikeDislikeCampaingAnswer(true, '', motive) : sendLikeDislikeCampaingAnswer(false, motive, ''));
  };
  // The choice is handed to send as an argument, because isLike keeps its old value until the next
  // render.
  const choose = (like: boolean) => {
    setIsLike(like);
    const needsMotive = like ? campaign.needFeedbackLike : campaign.needFeedbackDislike;
    if (needsMotive) dispatch(setMotiveinputIsVisible(true));
    else send(like);
  };
  // Three nulls mean that the person left without an answer. During the thanks the answer has
  // already gone out, and a press must not send this on top of it.
  const dismiss = () => {
    if (!thanksForYourFeedbackModalIsVisible) dispatch(sendLikeDislikeCampaingAnswer(null, null, null));
  };

  // The layer claims a touch only if the question may be left. Otherwise the release handler
  // doesn't run, and that is the one place here where isObligated counts. The motive box comes
  // before the thanks if both flags are set. While an answer is being sent, the spinner has the
  // height of the thumbs, so the card keeps its size.
  return (
    <View
      // No button, which a screen reader would read out: there the back key leaves the question.
      onStartShouldSetResponder={() => !isObligated}
      onResponderRelease={dismiss}
      style={styles.layer}
    >
      <SafeAreaView edges={['bottom']} style={[styles.card, motiveInputIsVisible && styles.motiveCard]}>
        {motiveInputIsVisible ? (
          <Motive isLike={isLike} motive={motive} onChangeMotive={setMotive} onSendPress={() => send(isLike)} />
        ) : thanksForYourFeedbackModalIsVisible ? (
          <Thanks />
        ) : (
          <>
            <Text face="montserratBold" style={styles.centred}>
              {campaign.question}
            </Text>
            <Text style={styles.centred}>{campaign.description}</Text>
            {campaign.isSendingMotiveText ? (
              <ActivityIndicator color={colors.brand20} style={styles.waiting} />
            ) : (
              <View style={styles.thumbs}>
                <Touchable aria-label="Não gostei" onPress={() => choose(false)} style={styles.thumb}>
                  <Thumb size={28} color={colors.brand20} />
                </Touchable>
                <Touchable aria-label="Gostei" onPress={() => choose(true)} style={styles.thumb}>
                  <Thumb isUp size={28} color={colors.brand20} />
                </Touchable>
              </View>
            )}
          </>
        )}
      </SafeAreaView>
    </View>
  );
}

/**
 * The size is given unscaled, as Thumb scales it itself. Scaling it at the call too would apply
 * the factor twice.
 */
type ThumbProps = { isUp?: boolean; size: number; color: string };

/**
 * One icon serves both ways: the thumb down is the same drawing turned by half a circle.
 */
const Thumb = ({ isUp = false, size, color }: ThumbProps) => (
  <Icon name="thumb-up" size={normalizeWidPx(size)} color={color} style={!isUp && styles.turned} />
);

type MotiveProps = {
  isLike: boolean;
  motive: string;
  onChangeMotive: (motive: string) => void;
  onSendPress: () => void;
};

/**
 * Holds no state of its own: each change of the text goes up and comes back as a prop. Sending
 * doesn't clear the words, so after a length error they are still there to be shortened.
 */
function Motive({ isLike, motive, onChangeMotive, onSendPress }: MotiveProps) {
  const campaign = useAppSelector(({ eggLikeDislike }) => eggLikeDislike);
  // The colour of the badge, which follows the pressed thumb just as the question and the
  // placeholder do.
  const color = isLike ? colors.midGreen : colors.newBrandRed;
  return (
    <>
      <View style={styles.question}>
        <View style={[styles.badge, { borderColor: color }]}>
          <Thumb isUp={isLike} size={22} color={color} />
        </View>
        <Text face="montserratBold" numberOfLines={2} style={styles.questionText}>
          {isLike ? campaign.likeQuestion : campaign.dislikeQuestion}
        </Text>
      </View>
      {/* Keeps a press into the box from leaving the question. */}
      <View onStartShouldSetResponder={() => true} style={styles.box}>
        <InputTextArea
          height={normalizeWidPx(110)}
          maxLength={MOTIVE_LIMIT}
          placeholder={isLike ? campaign.placeholderInputLike : campaign.placeholderInputDislike}
          value={motive}
          onChangeText={onChangeMotive}
        />
      </View>
      {campaign.isFeedbackCharSizeError && (
        <Text
          look="small"
          face="montserratBold"
          color="newBrandRed"
          accessibilityLiveRegion="polite"
          style={styles.centred}
        >
          {campaign.likeDislikeError}
        </Text>
      )}
      <ButtonMain
        textFirst="enviar"
        firstStrong
        secundary
        loading={campaign.isSendingMotiveText}
        onPress={onSendPress}
        customStyleTextFirst={{ color: colors.brand20 }}
        style={styles.button}
      />
    </>
  );
}

/**
 * Has no button, and a press beside it dispatches nothing, so it stays until the store takes its
 * flag back.
 */
const Thanks = () => (
  <View accessibilityLiveRegion="polite" style={styles.thanks}>
    <SmileLogoSvg width={normalizeWidPx(100)} height={normalizeWidPx(100)} />
    <Text face="montserratBold" style={styles.centred}>
      {'Muuuito obrigado \npelo seu feedback!'}
    </Text>
  </View>
);

/**
 * The card sits at the lower edge, hence the round corners at its top only. The thumbs and the
 * badge are circles because their radius is half their side, 30 of 60 and 22 of 44.
 */
const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(16),
    width: normalizeWidPx(350),
    maxWidth: '100%',
    minHeight: normalizeWidPx(250),
    padding: normalizeWidPx(20),
    borderTopLeftRadius: normalizeWidPx(20),
    borderTopRightRadius: normalizeWidPx(20),
    backgroundColor: colors.white,
  },
  motiveCard: { minHeight: normalizeWidPx(350) },
  centred: { textAlign: 'center' },
  waiting: { height: normalizeWidPx(60) },
  thumbs: { flexDirection: 'row', gap: normalizeWidPx(40) },
  thumb: {
    alignItems: 'center',
    justifyContent: 'center',
    width: normalizeWidPx(60),
    height: normalizeWidPx(60),
    borderWidth: 1,
    borderColor: colors.brand20,
    borderRadius: normalizeWidPx(30),
  },
  turned: { transform: [{ rotate: '180deg' }] },
  question: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap: normalizeWidPx(12) },
  questionText: { flex: 1 },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: normalizeWidPx(44),
    height: normalizeWidPx(44),
    borderWidth: 1,
    borderRadius: normalizeWidPx(22),
  },
  box: { alignSelf: 'stretch' },
  button: { width: WIDTH_SCREEN_PERCENT(85), maxWidth: '100%', borderColor: colors.brand20 },
  thanks: { alignItems: 'center', gap: normalizeWidPx(12) },
});
