import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { initialWindowMetrics, SafeAreaView } from 'react-native-safe-area-context';
import { ChatContextProvider, type ChatData } from './ChatContext';
import { colors } from './theme/theme';
import { ChatContent } from './views/ChatContent';
import { ChatFooter } from './views/ChatFooter';
import { ChatHeader } from './views/ChatHeader';
import { WarnToast } from './views/WarnToast';

/** The chat begins below the phone's status bar, while the keyboard says where it is on the whole screen. */
const ABOVE_CHAT = initialWindowMetrics?.insets.top ?? 0;

/** A whole chat, joined while it is on the screen. */
export const Chat = (data: ChatData) => (
  <ChatContextProvider data={data}>
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={ABOVE_CHAT} style={styles.screen}>
      <SafeAreaView style={styles.screen}>
        <ChatHeader />
        <ChatContent />
        <ChatFooter />
        <WarnToast />
      </SafeAreaView>
    </KeyboardAvoidingView>
  </ChatContextProvider>
);

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: colors.neutralColorHighLight },
});
