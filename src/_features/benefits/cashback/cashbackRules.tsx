import { Text, type TextProps } from '@/_components';

const Strong = ({ text }: { text: string }) => (
  <Text face="montserratBold" color="brand20">
    {text}
  </Text>
);

export const HowToEarn = (props: TextProps) => (
  <Text {...props}>
    {'Você paga pelo PIX e acumula '}
    <Strong text="cashback" />
    {'. Use seu saldo acumulado para finalizar um pedido ou se prefirir acumule para futuras compras.'}
  </Text>
);

export const HowToPay = (props: TextProps) => (
  <Text {...props}>
    {'Na etapa de finalização do pedido você terá que realizar o pagamento pelo app com '}
    <Strong text="PIX" />
    {'. O resto pode deixar que eu entrego pra você! Seu saldo vai estar disponível 12h após a finalização do pedido.'}
  </Text>
);
