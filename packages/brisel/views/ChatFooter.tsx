import { useState } from 'react';
import { Platform, StyleSheet, TextInput, type TextInputKeyPressEvent, View } from 'react-native';
import { Icon, Touchable } from '@/_components';
import { useChatContext } from '../ChatContext';
import { ChatText } from '../theme/ChatText';
import { colors, fontFamilies, fontSizes, shadows, toPx } from '../theme/theme';

export function ChatFooter() {
  const { isChatEnded } = useChatContext();
  return isChatEnded ? <EndedChatWarn /> : <ChatInput />;
}

const EndedChatWarn = () => (
  <View style={styles.ended}>
    <ChatText size="caption" style={styles.endedBox}>
      Conversa finalizada
    </ChatText>
  </View>
);

function ChatInput() {
  const { onChangeMessage, handleSendMessage, scrollMessageList } = useChatContext();
  const [text, setText] = useState('');
  const message = text.trim();

  const handleChange = (typed: string) => {
    setText(typed);
    onChangeMessage(typed);
  };

  const send = () => {
    if (!message || !handleSendMessage(message)) return;
    setText('');
    // Waits until the list has the message.
    setTimeout(() => scrollMessageList(0));
  };

  /** In a browser Enter would begin a new line, since the field has several. */
  const sendOnEnter = (event: TextInputKeyPressEvent) => {
    const { key, shiftKey, isComposing } = event.nativeEvent as unknown as KeyboardEvent;
    if (key !== 'Enter' || shiftKey || isComposing) return;
    event.preventDefault();
    send();
  };

  return (
    <View style={styles.row}>
      <TextInput
        allowFontScaling={false}
        accessibilityLabel="Mensagem"
        multiline
        maxLength={1000}
        placeholder="Escreva sua mensagem aqui"
        placeholderTextColor={colors.neutralColorLowLightest}
        returnKeyType="done"
        submitBehavior="submit"
        value={text}
        onChangeText={handleChange}
        onSubmitEditing={send}
        onKeyPress={Platform.OS === 'web' ? sendOnEnter : undefined}
        style={[styles.field, { fontFamily: fontFamilies.medium }, Platform.OS === 'web' && growing]}
      />
      <Touchable
        aria-label="Enviar"
        disabled={!message}
        onPress={send}
        style={[styles.send, !message && styles.disabled]}
      >
        <Icon name="send" size={toPx(20)} color={colors.neutralColorHighLightest} />
      </Touchable>
    </View>
  );
}

/** Phones let the field grow with its text by themselves. */
const growing = { fieldSizing: 'content', outlineStyle: 'none' } as object;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: toPx(8),
    padding: toPx(8),
    backgroundColor: colors.neutralColorHighLight,
  },
  field: {
    flex: 1,
    minHeight: toPx(44),
    maxHeight: toPx(120),
    paddingVertical: toPx(14),
    paddingHorizontal: toPx(12),
    borderRadius: toPx(12),
    backgroundColor: colors.neutralColorHighLightest,
    color: colors.neutralColorLowLightest,
    fontSize: toPx(fontSizes.body),
    fontWeight: '500',
    ...shadows.medium,
  },
  send: {
    alignItems: 'center',
    justifyContent: 'center',
    width: toPx(44),
    height: toPx(44),
    borderRadius: toPx(12),
    backgroundColor: colors.primaryMedium,
  },
  disabled: { opacity: 0.5 },
  ended: { alignItems: 'center', padding: toPx(12) },
  endedBox: {
    paddingVertical: toPx(6),
    paddingHorizontal: toPx(12),
    borderRadius: toPx(8),
    backgroundColor: colors.neutralColorHighLightest,
  },
});
