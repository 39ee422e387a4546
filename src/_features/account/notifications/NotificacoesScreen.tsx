import { StyleSheet } from 'react-native';
import { PageWrapper, ReloadLine, Text } from '@/_components';
import { normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { useAppSelector } from '@/store';
import { selectSignedInUsuario } from '@/store/selectors';
import { type Channel, useNotificationOptIn } from '../queries/notificationOptIn';
import { SwitchRow } from '../SwitchRow';

const CHANNELS: { label: string; channel: Channel }[] = [
  { label: 'E-mail', channel: 'email' },
  { label: 'Whatsapp', channel: 'whatsapp' },
  { label: 'SMS', channel: 'sms' },
];

export function NotificacoesScreen() {
  const usuarioId = useAppSelector(selectSignedInUsuario)?._id ?? '';
  const { optIn, isError, reload, changing, change } = useNotificationOptIn(usuarioId);
  return (
    <PageWrapper barTitle="Notificações" chevronDirection="left" scrollable contentStyle={styles.content}>
      <Text look="name" style={styles.question}>
        Como podemos te enviar novidades e promoções do lumeco?
      </Text>
      {CHANNELS.map(({ label, channel }) => (
        <SwitchRow
          key={channel}
          label={label}
          value={optIn?.[channel] ?? false}
          isUnknown={!optIn}
          disabled={changing.includes(channel)}
          onValueChange={(isWanted) => change(channel, isWanted)}
        />
      ))}
      {isError && !optIn && (
        <ReloadLine text="Não foi possível carregar as suas escolhas." onReload={reload} style={styles.reload} />
      )}
    </PageWrapper>
  );
}

const styles = StyleSheet.create({
  content: { padding: PAGE_EDGE },
  question: { marginBottom: normalizeWidPx(16), textAlign: 'center' },
  reload: { marginTop: normalizeWidPx(16) },
});
