import { StyleSheet, View } from 'react-native';
import { Icon, Text } from '@/_components';
import { ENV } from '@/config/constants';
import { APP_VERSION } from '@/config/environment';
import { colors, normalizeWidPx } from '@/config/theme';
import { ButtonBlock } from '@/legacy-components';
import { useAppDispatch } from '@/store';
import { logOut } from '@/store/actions/authActions';

/** What a guest sees in place of the account's menu: a button to the sign-in. */
export function GuestMenu() {
  const dispatch = useAppDispatch();
  return (
    <View style={styles.panel}>
      <Icon name="person" size={normalizeWidPx(80)} color={colors.lightPurple} />
      <Text look="title" accessibilityRole="header">
        Olá visitante!
      </Text>
      <Text style={styles.text}>
        Você entrou como visitante, esperamos que esteja gostando do nosso aplicativo, não perca tempo, realize seu
        login e faça seu pedido agora mesmo.
      </Text>
      <ButtonBlock text="Realizar Login" backgroundColor={colors.success20} onPress={() => dispatch(logOut())} />
      <Text look="small">{`${ENV === 'PROD' ? '' : (ENV ?? '')}${APP_VERSION}`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(12),
    padding: normalizeWidPx(24),
    backgroundColor: colors.white,
  },
  text: { textAlign: 'center' },
});
