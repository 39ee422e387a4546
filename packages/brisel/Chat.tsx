import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { KeyboardFrame } from '@/_components';
import { ChatContextProvider, type ChatData } from './ChatContext';
import { colors } from './theme/theme';
import { ChatContent } from './views/ChatContent';
import { ChatFooter } from './views/ChatFooter';
import { ChatHeader } from './views/ChatHeader';
import { WarnToast } from './views/WarnToast';

/** A whole chat, joined while it is on the screen. */
export const Chat = (data: ChatData) => (
  <ChatContextProvider data={data}>
    <KeyboardFrame style={styles.screen}>
      <SafeAreaView style={styles.screen}>
        <ChatHeader />
        <ChatContent />
        <ChatFooter />
        <WarnToast />
      </SafeAreaView>
    </KeyboardFrame>
  </ChatContextProvider>
);

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: colors.neutralColorHighLight },
});
