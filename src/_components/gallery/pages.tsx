import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { colors } from '@/config/theme';
import { GeneralError, Refusal } from '../generalError';
import { Loader } from '../loader';
import { NextPage } from '../nextPage';
import { PageWrapper } from '../pageWrapper';
import { RefreshControl } from '../refreshControl';
import { RefreshFailure, ReloadLine } from '../reloadLine';
import { Skeleton } from '../skeleton';
import { Text } from '../text';
import { State } from './State';

const styles = StyleSheet.create({
  section: { gap: 12 },
  page: { height: 320, borderWidth: 1, borderColor: colors.lightGrayToBorder },
  tallPage: { height: 560, borderWidth: 1, borderColor: colors.lightGrayToBorder },
  spread: { justifyContent: 'space-between' },
  row: { flexDirection: 'row', gap: 12 },
  lines: { flex: 1, justifyContent: 'center', gap: 8 },
  line: { padding: 16 },
});

const doNothing = () => {};

export const pages = {
  loader: () => (
    <View style={[styles.row, { height: 80 }]}>
      <Loader />
      <Loader size="small" />
    </View>
  ),

  skeleton: () => (
    <View style={styles.section}>
      {[0, 1, 2].map((row) => (
        <View key={row} style={styles.row}>
          <Skeleton width={64} height={64} borderRadius={32} />
          <View style={styles.lines}>
            <Skeleton width="80%" height={14} />
            <Skeleton width="50%" height={12} />
          </View>
        </View>
      ))}
    </View>
  ),

  pageWrapper: () => (
    <View style={styles.section}>
      <State name="carregando">
        <View style={styles.page}>
          <PageWrapper barTitle="Formas de pagamento" chevronDirection="left" loading error />
        </View>
      </State>
      <State name="com erro">
        <View style={styles.tallPage}>
          <PageWrapper barTitle="Formas de pagamento" chevronDirection="left" error />
        </View>
      </State>
      <State name="sem barra, com o conteúdo distribuído">
        <View style={styles.page}>
          {/* biome-ignore lint/complexity/noUselessFragments: the empty element hides the bar */}
          <PageWrapper customNavigationBar={<></>} contentStyle={styles.spread} scrollable>
            <Text size="sizeBody" style={styles.line}>
              Em cima
            </Text>
            <Text size="sizeBody" style={styles.line}>
              Embaixo
            </Text>
          </PageWrapper>
        </View>
      </State>
      <State name="com conteúdo">
        <View style={styles.page}>
          <PageWrapper barTitle="Formas de pagamento" chevronDirection="down" scrollable>
            <Text size="sizeBody" style={styles.line}>
              O conteúdo da tela
            </Text>
          </PageWrapper>
        </View>
      </State>
    </View>
  ),

  generalError: () => (
    <View style={styles.tallPage}>
      <GeneralError buttonText="recarregar" />
    </View>
  ),

  reloadLine: () => (
    <View style={styles.section}>
      <State name="uma parte da tela não carregou">
        <ReloadLine text="Não foi possível carregar os horários." onReload={doNothing} />
      </State>
      <State name="o que já estava lá ficou">
        <RefreshFailure onReload={doNothing} />
      </State>
      <State name="a próxima página da lista">
        <NextPage isLoading hasFailed={false} onReload={doNothing} />
        <NextPage isLoading={false} hasFailed onReload={doNothing} />
      </State>
      <State name="o servidor diz por quê">
        <View style={styles.page}>
          <Refusal text="Pedido indisponível" onReload={doNothing} />
        </View>
      </State>
    </View>
  ),

  refreshControl: () => <RefreshedList />,
};

function RefreshedList() {
  const [refreshing, setRefreshing] = useState(false);
  const [times, setTimes] = useState(0);
  const refresh = () => {
    setRefreshing(true);
    setTimeout(() => {
      setRefreshing(false);
      setTimes(times + 1);
    }, 1500);
  };
  return (
    <View style={styles.page}>
      <ScrollView refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} />}>
        <Text size="sizeBody" style={styles.line}>
          Atualizada {times} vezes
        </Text>
        {Array.from({ length: 20 }, (_, index) => (
          <Text key={index} size="sizeBody" style={styles.line}>
            Linha {index + 1}
          </Text>
        ))}
      </ScrollView>
    </View>
  );
}
