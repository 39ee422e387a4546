import { useState } from 'react';
import { DialogFailure, DialogWarning, Text } from '@/_components';
import { useSending } from '@/services/hooks';
import { openOrdersList, useScreenNavigation } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { Requests } from '@/services/requests';
import { useAppDispatch, useAppSelector } from '@/store';
import { followUsuario } from '@/store/actions/authActions';
import { selectSignedInUsuario } from '@/store/selectors';
import { DeleteAccountButton } from './DeleteAccountButton';
import { DeleteAccountStep } from './DeleteAccountStep';

/** Says what deleting the account means. It can't be deleted while an order is under way. */
export function DeleteAccountWarningScreen() {
  const dispatch = useAppDispatch();
  const usuarioId = useAppSelector(selectSignedInUsuario)?._id ?? '';
  const navigation = useScreenNavigation();
  const [obstacle, setObstacle] = useState<'order' | 'failure'>();
  const { isSending, send } = useSending();
  const closeObstacle = () => setObstacle(undefined);

  const verifyUserHasAnOpenOrder = async () => {
    // The code goes to the number of the account, which another phone may have changed.
    dispatch(followUsuario());
    const found = await Requests.verifyUserHasAnOpenOrder(usuarioId)
      .then(({ r, data }) => (r && data !== true ? undefined : 'order'))
      .catch(() => 'failure' as const);
    if (!navigation.isFocused()) return;
    if (found) setObstacle(found);
    else navigation.navigate(Routes.deleteAccountReason);
  };

  return (
    <DeleteAccountStep
      step={1}
      title="É uma pena saber que você não quer mais continuar com o lumeco!"
      footer={
        <DeleteAccountButton
          textOne="iniciar"
          textTwo="exclusão de conta"
          loading={isSending}
          onPress={() => send(verifyUserHasAnOpenOrder)}
        />
      }
    >
      <Text>Para dar continuidade com a exclusão de sua conta, leia atentamente as informações abaixo:</Text>
      <Text>
        Esta <Text face="montserratBold">ação não poderá ser desfeita.</Text>
      </Text>
      <Text>
        Você não poderá recuperar seus histórico de pedidos nem qualquer outro dado não sujeito a prazo de retenção.
      </Text>
      <Text>
        A LGPD (Lei 13.709/2018) autoriza, em seu artigo 16, a conservação de dados mesmo após exclusão da conta
        (término do tratamento). Podemos armazenar os seus dados por períodos adicionais para fins de auditoria,
        cumprimento de obrigações legais e/ou regulatórias e preservação de nossos direitos, conforme o artigo 7, II e
        VI, da LGPD, e nossa Política de Privacidade.
      </Text>
      <Text>
        Mas não se preocupe, caso decida criar novamente uma conta com o mesmo número, não tem problema. Estaremos
        esperando você de braços abertos!
      </Text>
      <DialogWarning
        testID="user-has-open-order-modal"
        visible={obstacle === 'order'}
        position="center"
        handleClose={closeObstacle}
        title="Ops!"
        description={
          <Text>
            {'Não podemos prosseguir com a sua solicitação de exclusão de conta, pois você ainda '}
            <Text face="montserratBold">possui pedidos em andamento.</Text>
            {'\n\nAguarde a finalização do pedido para realizar a exclusão.'}
          </Text>
        }
        primaryButton={{
          textOne: 'ir para a aba de pedidos',
          onPress() {
            closeObstacle();
            openOrdersList();
          },
        }}
      />
      <DialogFailure
        testID="error-modal"
        visible={obstacle === 'failure'}
        handleClose={closeObstacle}
        description="Um erro inesperado ocorreu. Por favor, tente novamente mais tarde."
      />
    </DeleteAccountStep>
  );
}
