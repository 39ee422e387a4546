import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { DialogWarning, ImagePicker, KeyboardFrame, PageWrapper, Text, TextField } from '@/_components';
import { FeedbackLimitSvg } from '@/_components/svg';
import { colors, normalizeWidPx, PAGE_EDGE, tipografy } from '@/config/theme';
import { alerts } from '@/platform/alerts';
import type { PickedImage } from '@/platform/imagePicker/types';
import { keyboard } from '@/platform/keyboard';
import { useSending } from '@/services/hooks';
import { whileSignedIn } from '@/services/http/client';
import { navigate, useRouteParams, useScreenNavigation } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { Requests } from '@/services/requests';
import { useAppSelector } from '@/store';
import { selectSignedInUsuario } from '@/store/selectors';
import { BottomButton } from '../BottomButton';
import { feedbackMessageOf } from './feedbackMessage';

const LONGEST_MESSAGE = 1000;
const MOST_IMAGES = 3;
const IMAGES_SIZE_LIMIT_IN_MB = 9.5;

const BAR_TITLE = 'Falar com o time lumeco';

/** A message to the staff about one topic, with pictures if they help. */
export function TypeFeedbackText() {
  const { topic } = useRouteParams(Routes.typeFeedbackText);
  const navigation = useScreenNavigation();
  const usuarioId = useAppSelector(selectSignedInUsuario)?._id;
  const [message, setMessage] = useState('');
  const [error, setError] = useState('');
  const [images, setImages] = useState<PickedImage[]>([]);
  const [hasReachedLimit, setHasReachedLimit] = useState(false);
  const { isSending, send } = useSending();

  const type = (text: string) => {
    setError('');
    // A longer text is refused whole: cut to fit, it might say something else.
    if (text.length <= LONGEST_MESSAGE) setMessage(text);
  };

  const sendFeedback = async () => {
    try {
      // Finding the phone's position takes time: if somebody else has signed in by then, nothing is sent in their name.
      const feedback = await whileSignedIn(feedbackMessageOf({ message, topic, images, usuarioId }));
      const { r } = await Requests.sendUserFeedback(feedback);
      if (r) navigation.replace(Routes.successfulFlow, { title: BAR_TITLE, message: 'Obrigado pela sua mensagem!' });
      else setHasReachedLimit(true);
    } catch {
      alerts.alert('Erro ao enviar o feedback, por favor, tente novamente mais tarde');
    }
  };

  const handleSendPress = () => {
    if (message.trim() === '') {
      setError('Por favor, preencha o campo de mensagem');
      return;
    }
    keyboard.dismiss();
    send(sendFeedback);
  };

  return (
    <KeyboardFrame style={styles.screen}>
      <PageWrapper barTitle={BAR_TITLE} capitalizeBarTitle={false} chevronDirection="left">
        <ScrollView keyboardShouldPersistTaps="handled" style={styles.screen} contentContainerStyle={styles.content}>
          <Text look="title" accessibilityRole="header">
            {topic.text}
          </Text>
          <Text>{topic.description}</Text>
          <View>
            <TextField
              aria-label="Mensagem"
              placeholder={topic.placeholder}
              placeholderTextColor={colors.defaultGray20}
              autoFocus
              multiline
              textAlignVertical="top"
              value={message}
              onChangeText={type}
              style={[styles.box, error !== '' && styles.boxWithError]}
            />
            <View style={styles.below}>
              <Text look="small" color="newBrandRed" accessibilityLiveRegion="polite" style={styles.error}>
                {error}
              </Text>
              <Text look="small">{`${message.length}/${LONGEST_MESSAGE}`}</Text>
            </View>
          </View>
          <ImagePicker
            images={images}
            selectionLimit={MOST_IMAGES}
            imagesSizeLimitInMB={IMAGES_SIZE_LIMIT_IN_MB}
            imagePickerCallback={({ assets = [] }) => setImages((chosen) => [...chosen, ...assets])}
            removeImageCallback={(position) => setImages((chosen) => chosen.filter((_, index) => index !== position))}
          />
        </ScrollView>
        <BottomButton text="Enviar" loading={isSending} onPress={handleSendPress} />
      </PageWrapper>
      <DailyLimitNotice visible={hasReachedLimit} />
    </KeyboardFrame>
  );
}

const openMenu = () => navigate(Routes.usuarioFlow, { screen: Routes.usuarioMenu });

const DailyLimitNotice = ({ visible }: { visible: boolean }) => (
  <DialogWarning
    visible={visible}
    position="center"
    handleClose={openMenu}
    svg={<FeedbackLimitSvg width={normalizeWidPx(120)} height={normalizeWidPx(85)} />}
    title="Ops!"
    titleColor="purple"
    description={
      <Text>
        <Text face="montserratBold">Você atingiu o limite de Feedback do dia.</Text>
        {'\nEnvie um novo feedback após '}
        <Text face="montserratBold">24h</Text>
      </Text>
    }
  />
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  content: { gap: normalizeWidPx(12), padding: PAGE_EDGE },
  box: {
    height: normalizeWidPx(160),
    padding: normalizeWidPx(12),
    borderWidth: 1,
    borderColor: colors.defaultGray40,
    borderRadius: normalizeWidPx(10),
    color: colors.defaultGray70,
    fontFamily: tipografy.fontFamilies.montserratRegular,
    fontSize: tipografy.sizeSubTitle,
  },
  boxWithError: { borderColor: colors.newBrandRed },
  below: { flexDirection: 'row', gap: normalizeWidPx(8), marginTop: normalizeWidPx(6) },
  error: { flex: 1 },
});
