import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Dialog, InputTextArea, Text, Touchable } from '@/_components';
import { type ColorName, colors, normalizeWidPx } from '@/config/theme';
import type { FeatureFeedbackAnswer } from '@/records';
import { usePostFeatureFeedback } from '../queries/featureFeedback';

const ENUM_METRIC_TYPE = { CES: 'CES', CSAT: 'CSAT' } as const;

type MetricType = keyof typeof ENUM_METRIC_TYPE;
type Scale = { scaleValue: number; activeColor: ColorName };

const scaleOf = (...activeColors: ColorName[]): Scale[] =>
  activeColors.map((activeColor, index) => ({ scaleValue: index + 1, activeColor }));

const RED = 'newBrandRed';
const YELLOW = 'newBrandDarkYellow';
const GREEN = 'success20';

const FEEDBACK_CES_SCALES = scaleOf(RED, RED, YELLOW, YELLOW, YELLOW, GREEN, GREEN);
const FEEDBACK_CSAT_SCALES = scaleOf(RED, RED, YELLOW, GREEN, GREEN);

type Status = 'idle' | 'loading' | 'success' | 'error';

type ModalFeatureFeedbackProps = {
  visible: boolean;
  title?: string;
  description?: string;
  /** How easy something was, from 1 to 7, or how satisfied the person is, from 1 to 5. */
  metricType?: MetricType;
  /** The server's name for the question. */
  metricName: string;
  /** Gives the `customFields` that go with the answer. */
  onSendFeedback?: () => Pick<FeatureFeedbackAnswer, 'customFields'>;
  handleCloseModal: () => void;
  /** Called when the person leaves without an answer, before `handleCloseModal`. */
  handleIgnoreModal?: () => void;
};

/**
 * One question about a part of the app, which the server attached to a record. When to ask is the host's business. An
 * answered question stays answered for as long as the host keeps it, also while it is hidden.
 */
export function ModalFeatureFeedback({
  visible,
  title,
  description = '',
  metricType = ENUM_METRIC_TYPE.CES,
  metricName,
  onSendFeedback,
  handleCloseModal,
  handleIgnoreModal,
}: ModalFeatureFeedbackProps) {
  const { mutate } = usePostFeatureFeedback();
  const [selectedScale, setSelectedScale] = useState<number>();
  const [status, setStatus] = useState<Status>('idle');
  const [inputText, setInputText] = useState('');

  const onClose = () => {
    if (status === 'idle') handleIgnoreModal?.();
    handleCloseModal();
  };

  const handleSendFeedback = () => {
    const { customFields } = onSendFeedback?.() ?? {};
    if (!selectedScale || status !== 'idle') return;
    setStatus('loading');
    mutate(
      {
        feedbackRate: selectedScale,
        metricName,
        type: metricType,
        ...(customFields && { customFields }),
        ...(inputText && { feedbackText: inputText }),
      },
      { onSuccess: (isKept) => setStatus(isKept ? 'success' : 'error'), onError: () => setStatus('error') },
    );
  };

  return (
    <Dialog
      visible={visible}
      handleClose={onClose}
      scrollEnabled={status === 'loading'}
      aria-label={title || DEFAULT_TITLE}
    >
      {status === 'idle' || status === 'loading' ? (
        <ModalFeatureFeedbackStatusIdle
          title={title}
          description={description}
          metricType={metricType}
          selectedScale={selectedScale}
          sendFeedbackStatus={status}
          handleSelectScale={setSelectedScale}
          handleSendFeedback={handleSendFeedback}
          inputText={inputText}
          onChangeInputText={setInputText}
        />
      ) : (
        <ModalFeatureFeedbackResponse responseStatus={status} handleCloseModal={onClose} />
      )}
    </Dialog>
  );
}

const DEFAULT_TITLE = 'Oi, estamos curiosos... 👀';

type StatusIdleProps = {
  title?: string;
  description: string;
  metricType: MetricType;
  selectedScale?: number;
  sendFeedbackStatus: Status;
  handleSelectScale: (scaleValue: number) => void;
  handleSendFeedback: () => void;
  inputText: string;
  onChangeInputText: (text: string) => void;
};

function ModalFeatureFeedbackStatusIdle({
  title,
  description,
  metricType,
  selectedScale,
  sendFeedbackStatus,
  handleSelectScale,
  handleSendFeedback,
  inputText,
  onChangeInputText,
}: StatusIdleProps) {
  const scales = metricType === ENUM_METRIC_TYPE.CSAT ? FEEDBACK_CSAT_SCALES : FEEDBACK_CES_SCALES;
  return (
    <View style={styles.content}>
      <Text look="title" style={styles.centred}>
        {title || DEFAULT_TITLE}
      </Text>
      <Text style={styles.centred}>{description}</Text>
      <View>
        <View role="radiogroup" style={styles.scale}>
          {scales.map((scale) => (
            <ModalFeatureFeedbackScaleButton
              key={scale.scaleValue}
              {...scale}
              selectedScale={selectedScale}
              onPress={handleSelectScale}
            />
          ))}
        </View>
        <View style={styles.scale}>
          <Text look="small">(1) Muito difícil</Text>
          <Text look="small">({scales.length}) Muito fácil</Text>
        </View>
      </View>
      <InputTextArea
        height={normalizeWidPx(90)}
        placeholder="Sinta-se à vontade para nos contar os motivos da sua avaliação."
        value={inputText}
        onChangeText={onChangeInputText}
      />
      <Button
        textOne="confirmar"
        disabled={!selectedScale}
        loading={sendFeedbackStatus === 'loading'}
        onPress={handleSendFeedback}
      />
    </View>
  );
}

type ScaleButtonProps = Scale & { selectedScale?: number; onPress: (scaleValue: number) => void };

function ModalFeatureFeedbackScaleButton({ scaleValue, activeColor, selectedScale, onPress }: ScaleButtonProps) {
  const isSelected = scaleValue === selectedScale;
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={isSelected}
      onPress={() => onPress(scaleValue)}
      hitSlop={{ top: SLOP, bottom: SLOP, left: 2, right: 2 }}
      style={[styles.button, isSelected && { backgroundColor: colors[activeColor] }]}
    >
      <Text face="montserratBold" color={isSelected ? 'white' : 'defaultGray70'}>
        {scaleValue}
      </Text>
    </Touchable>
  );
}

const RESPONSES = {
  success: {
    title: 'Prontinho! 😉',
    text: 'Sua resposta já foi registrada e será avaliada com muito carinho pelo nosso time. Agradecemos a colaboração!',
  },
  error: {
    title: 'Ops! 😵',
    text: 'Mil desculpas! Devido a um erro inesperado não conseguimos registrar sua resposta. Tente de novo mais tarde.',
  },
};

type ResponseProps = { responseStatus: keyof typeof RESPONSES; handleCloseModal: () => void };

const ModalFeatureFeedbackResponse = ({ responseStatus, handleCloseModal }: ResponseProps) => (
  <View accessibilityLiveRegion="polite" style={styles.content}>
    <Text look="title" style={styles.centred}>
      {RESPONSES[responseStatus].title}
    </Text>
    <Text style={styles.centred}>{RESPONSES[responseStatus].text}</Text>
    <Button textOne="entendi" onPress={handleCloseModal} />
  </View>
);

const BUTTON = normalizeWidPx(38);
const SLOP = Math.max(0, (44 - BUTTON) / 2);

const styles = StyleSheet.create({
  content: { gap: normalizeWidPx(16) },
  centred: { textAlign: 'center' },
  scale: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: normalizeWidPx(8) },
  button: {
    width: BUTTON,
    height: BUTTON,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BUTTON / 2,
    backgroundColor: colors.veryLightPink,
  },
});
