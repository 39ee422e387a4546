import { StyleSheet, View } from 'react-native';
import { Icon, Picture, Touchable } from '@/_components';
import { opener } from '@/platform/opener';
import { useChatContext } from '../ChatContext';
import { ChatText } from '../theme/ChatText';
import { secureUrl } from '../theme/format';
import { colors, shadows, toPx } from '../theme/theme';

/** Names the place, leads back and calls the place. */
export function ChatHeader() {
  const { chat, onGoBack } = useChatContext();
  const { avatar, name, phone } = chat.orderDetails.place;
  return (
    <View style={styles.bar}>
      <Touchable aria-label="Voltar" onPress={onGoBack} style={styles.button}>
        <Icon name="chevron-left" size={toPx(26)} color={colors.primaryMedium} />
      </Touchable>
      <Picture source={secureUrl(avatar.src)} style={styles.avatar} />
      <ChatText role="heading" size="title" family="bold" numberOfLines={1} style={styles.name}>
        {name}
      </ChatText>
      {phone && (
        <Touchable
          aria-label="Ligar para o estabelecimento"
          // A tablet without a dialler opens nothing.
          onPress={() => opener.openURL(`tel:${phone}`).catch(() => {})}
          style={styles.button}
        >
          <Icon name="phone" size={toPx(18)} color={colors.primaryMedium} />
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    zIndex: 1,
    height: toPx(42),
    borderBottomLeftRadius: toPx(12),
    borderBottomRightRadius: toPx(12),
    backgroundColor: colors.neutralColorHighLightest,
    ...shadows.medium,
  },
  button: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  avatar: { width: toPx(26), height: toPx(26), borderRadius: toPx(13) },
  name: { flex: 1, marginHorizontal: toPx(8) },
});
