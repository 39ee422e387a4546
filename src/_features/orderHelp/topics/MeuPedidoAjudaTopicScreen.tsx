import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { DialogWarning, ImagePicker, InputTextArea, KeyboardFrame, RadioButton, Text } from '@/_components';
import { BottomButton } from '@/_features/account/BottomButton';
import { dataAddress } from '@/_features/account/support/feedbackMessage';
import { colors, normalizeWidPx, PAGE_EDGE, tipografy } from '@/config/theme';
import { BackButton, NavigationBarComponent, StatusBarComponent } from '@/legacy-components';
import type { PickedImage } from '@/platform/imagePicker/types';
import { keyboard } from '@/platform/keyboard';
import type { HelpSubOption, HelpTicket } from '@/records';
import { useSending } from '@/services/hooks';
import { openOrderAboveList, useRouteParams, useScreenNavigation } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { numberToCall } from '@/services/phoneCalls';
import { Requests } from '@/services/requests';
import { useAppDispatch } from '@/store';
import { failureText, sendError } from '@/store/actions/errorActions';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import { phoneNumberAction } from '@/store/actions/systemActions';
import { useSayFailure } from '@/store/useSayFailure';
import { CALL_REASONS } from './callReasons';
import { PedidoCard } from './PedidoCard';

const LONGEST_TEXT = 1000;
const MOST_IMAGES = 3;
const IMAGES_SIZE_LIMIT_IN_MB = 9.5;

const FAILED = 'Erro ao enviar pedido de ajuda, por favor, tente novamente mais tarde';

/** One thing that can be wrong with an order: the staff hears of it in writing, or the place in a call. */
export function MeuPedidoAjudaTopicScreen() {
  const { pedido, topic, updateOrder } = useRouteParams(Routes.meuPedidoAjudaTopic);
  const { title, description, placeholder, itensSelecionados, options, textArea, acceptsFiles, buttonType } = topic;
  const dispatch = useAppDispatch();
  const navigation = useScreenNavigation();
  const { isSending, send } = useSending();
  const [detalhes, setDetalhes] = useState('');
  const [subOpcao, setSubOpcao] = useState(options?.[0]?.value);
  const [images, setImages] = useState<PickedImage[]>([]);
  const [refusal, setRefusal] = useState('');
  const sayFailure = useSayFailure(setRefusal);

  const sendAjudaRequest = async () => {
    const ticket: HelpTicket = { opcao: topic.sigla, detalhes };
    if (subOpcao) ticket.subOpcao = subOpcao as HelpSubOption;
    if (images.length > 0) ticket.files = images.map(dataAddress);
    try {
      const { r, errors } = await Requests.sendAjudaPedidoTicket(pedido._id, ticket);
      if (!r) sayFailure(errors?.join('\n') || FAILED);
      // Takes the form's place, so that going back does not lead to a second ticket.
      else navigation.replace(Routes.successfulFlow, { title: 'AJUDA', message: THANKS, pedido });
    } catch (error) {
      dispatch(showGeneralErrorModal(FAILED));
      dispatch(sendError(`MeuPedidoAjudaTopicScreen.sendAjudaRequest(). ${failureText(error)} }`, 36));
    }
  };

  const ligarParaPlace = async () => {
    const number = numberToCall(pedido.place);
    if (!number) return;
    dispatch(phoneNumberAction(number));
    try {
      await Requests.registraLigarParaPlace(pedido.place._id, 'MeuPedidoAjudaTopicScreen', CALL_REASONS[topic.sigla]);
    } catch {
      const text = 'MeuPedidoAjudaTopicScreen Erro ao registrar motivo de ligação para o place no Analytics';
      dispatch(sendError(text, 42));
    }
  };

  const leave = () => {
    updateOrder();
    navigation.goBack();
  };

  return (
    <SafeAreaView edges={['bottom']} style={styles.screen}>
      <KeyboardFrame style={styles.screen}>
        <StatusBarComponent />
        <NavigationBarComponent title="AJUDA" left={<BackButton onPress={leave} />} />
        <ScrollView keyboardShouldPersistTaps="handled" style={styles.screen} contentContainerStyle={styles.content}>
          {itensSelecionados && (
            <>
              <Text look="title">{title}</Text>
              <PedidoCard pedido={pedido} />
            </>
          )}
          <Text look="title" accessibilityRole="header">
            {title}
          </Text>
          {options && (
            <View accessibilityRole="radiogroup">
              {options.map(({ key, label, value }) => (
                <RadioButton
                  key={key}
                  label={label}
                  checked={value === subOpcao}
                  onPress={() => setSubOpcao(value)}
                  style={styles.option}
                />
              ))}
            </View>
          )}
          {description && <Text style={styles.description}>{description}</Text>}
          {textArea && (
            <View>
              <InputTextArea
                placeholder={placeholder}
                value={detalhes}
                // A longer text is refused whole: cut to fit, it might say something else.
                onChangeText={(text) => text.length <= LONGEST_TEXT && setDetalhes(text)}
                height={normalizeWidPx(110)}
              />
              <Text look="small" style={styles.counter}>{`${detalhes.length}/${LONGEST_TEXT}`}</Text>
            </View>
          )}
          {acceptsFiles && (
            <ImagePicker
              images={images}
              selectionLimit={MOST_IMAGES}
              imagesSizeLimitInMB={IMAGES_SIZE_LIMIT_IN_MB}
              // A gallery may hand over as many pictures as there may be in all, whatever is chosen already.
              imagePickerCallback={({ assets = [] }) =>
                setImages((chosen) => [...chosen, ...assets].slice(0, MOST_IMAGES))
              }
              removeImageCallback={(position) => setImages((chosen) => chosen.filter((_, index) => index !== position))}
            />
          )}
        </ScrollView>
        {buttonType === 'FORMULARIO' ? (
          <BottomButton
            text="Enviar"
            disabled={detalhes.trim() === ''}
            loading={isSending}
            onPress={() => {
              keyboard.dismiss();
              send(sendAjudaRequest);
            }}
          />
        ) : (
          <BottomButton text="Ligar para o estabelecimento" onPress={ligarParaPlace} />
        )}
        <DialogWarning
          visible={refusal !== ''}
          position="center"
          handleClose={() => setRefusal('')}
          title="Ops!"
          description={refusal}
          primaryButton={{
            textOne: 'entendi',
            onPress: () => {
              setRefusal('');
              openOrderAboveList({ pedido, pedidoScreenMustReRender: true });
            },
          }}
        />
      </KeyboardFrame>
    </SafeAreaView>
  );
}

const THANKS = 'Obrigado meu TDlover, o nosso time de super lumecos já já entrará em contato, tá?! 💜';

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  content: { gap: normalizeWidPx(16), padding: PAGE_EDGE },
  option: { minHeight: 44, marginBottom: 0 },
  description: { lineHeight: tipografy.sizeSubTitle * 1.5 },
  counter: { marginTop: normalizeWidPx(6), textAlign: 'right' },
});
