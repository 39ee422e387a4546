import { StyleSheet } from 'react-native';
import { Text, Touchable } from '@/_components';
import { DadosBasicosScreen } from '@/_features/basicData/DadosBasicosScreen';
import { useMissingBasicData } from '@/_features/basicData/useMissingBasicData';
import { ENUM_ORDER_STATUSES } from '@/catalogue/orders/orderStatus';
import { dayjs } from '@/config/dates';
import { normalizeWidPx } from '@/config/theme';
import { BackButton, NavigationBarComponent, NavigationButton, StatusBarComponent } from '@/legacy-components';
import type { Pedido } from '@/records';
import { useSending } from '@/services/hooks';
import { useRouteParams, useScreenNavigation } from '@/services/navigation';
import { ORDERS_STACK_ROUTES } from '@/services/navigation/routes';
import { useAppDispatch } from '@/store';
import { setUsuarioName } from '@/store/actions/authActions';
import { tellFailure } from '@/store/actions/noticeActions';

type OrderNavigationBarProps = {
  /** Missing until it has arrived. */
  order?: Pedido;
  refreshScreen: () => Promise<unknown>;
  handleRefresh: () => void;
  /** The time of the last redraw by the server's clock, in milliseconds. */
  now: number;
};

const DAYS_OF_HELP = 2;

const canBeHelped = ({ place, status, entregueAt }: Pedido, now: number): boolean => {
  const { CANCELADO, REJEITADO, ENTREGUE } = ENUM_ORDER_STATUSES;
  if (!place?.endereco || status === CANCELADO || status === REJEITADO) return false;
  return status !== ENTREGUE || dayjs(now).diff(entregueAt, 'day') < DAYS_OF_HELP;
};

export function OrderNavigationBar({ order, refreshScreen, handleRefresh, now }: OrderNavigationBarProps) {
  const navigation = useScreenNavigation();
  const { pedido } = useRouteParams(ORDERS_STACK_ROUTES.ORDER_DETAILS);
  const isPaymentPending = (order ?? pedido).status === ENUM_ORDER_STATUSES.PAGAMENTO_PENDENTE;
  return (
    <>
      <StatusBarComponent />
      <NavigationBarComponent
        title={isPaymentPending ? '' : pedido.codigo}
        left={<BackButton onPress={navigation.goBack} />}
        right={
          order && canBeHelped(order, now) ? (
            <Help order={order} refreshScreen={refreshScreen} />
          ) : (
            <NavigationButton name="refresh" aria-label="Atualizar" onPress={handleRefresh} />
          )
        }
      />
    </>
  );
}

const SHORT_TIME = 'Coisa bem rápida, assim como eu hahaha 💜';

/**
 * The button for help. Questions about a delivered order are answered by e-mail, so the person's data are asked for
 * first.
 */
function Help({ order, refreshScreen }: { order: Pedido; refreshScreen: () => Promise<unknown> }) {
  const dispatch = useAppDispatch();
  const navigation = useScreenNavigation();
  const { find, ask, sheet } = useMissingBasicData();
  const { send } = useSending();

  const openHelp = () =>
    navigation.navigate(ORDERS_STACK_ROUTES.ORDER_DETAILS_HELP, { pedido: order, updateOrder: refreshScreen });

  const openOrAsk = async () => {
    try {
      const missing = await find();
      if (!navigation.isFocused()) return;
      if (missing) ask(missing);
      else openHelp();
    } catch {
      dispatch(tellFailure());
    }
  };
  const handleHelpPress = () => (order.status === ENUM_ORDER_STATUSES.ENTREGUE ? send(openOrAsk) : openHelp());

  return (
    <>
      <Touchable onPress={handleHelpPress} style={styles.help}>
        <Text color="white">Ajuda</Text>
      </Touchable>
      <DadosBasicosScreen
        {...sheet}
        titleText={`Pra você falar com o nosso super time, vou precisar ${
          sheet.emailIsRequired ? 'do seu e-mail' : 'te conhecer melhor'
        }, tá?!\n${SHORT_TIME}`}
        onSuccess={(saved) => {
          sheet.onCancel();
          openHelp();
          if (saved?.nome) dispatch(setUsuarioName(saved.nome));
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  help: { width: normalizeWidPx(80), minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
