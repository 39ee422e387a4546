import { StyleSheet, View } from 'react-native';
import { Picture, Text } from '@/_components';
import { useImageOrDefault } from '@/catalogue/useImageOrDefault';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import { dateTimeFormat, moneyLabel } from '@/helpers';
import type { OrderProductLine, Pedido } from '@/records';
import { AvatarPlaceThumb } from '@/services/images';
import { useAppSelector } from '@/store';
import { selectSignedInUsuario } from '@/store/selectors';

type PedidoCardProps = {
  pedido: Pedido;
  /** Also shows the place, the total and how far the order is. */
  additionalInformation?: boolean;
};

/** What an order holds, in short. */
export function PedidoCard({ pedido, additionalInformation = false }: PedidoCardProps) {
  const { place, produtos, precoTotal } = pedido;
  const nome = useAppSelector(selectSignedInUsuario)?.nome;
  const avatar = useImageOrDefault(place?.avatar);
  const sentence = statusSentence(pedido, nome);
  return (
    <View style={styles.card}>
      <View style={styles.top}>
        <View style={styles.column}>
          <Text look="name" numberOfLines={2}>
            {additionalInformation ? place?.nomeExibicao : 'Itens selecionados'}
          </Text>
          {produtos?.map((line) => (
            <Text key={line._id} look="small" numberOfLines={2}>
              {lineText(line)}
            </Text>
          ))}
        </View>
        {additionalInformation && (
          <Picture source={AvatarPlaceThumb(avatar?.publicId, avatar?.version)} style={styles.avatar} />
        )}
      </View>
      {additionalInformation && (
        <>
          <View style={styles.total}>
            <Text look="small">Total</Text>
            <Text look="name">{moneyLabel(precoTotal)}</Text>
          </View>
          {sentence && <Text style={styles.sentence}>{sentence}</Text>}
        </>
      )}
    </View>
  );
}

const lineText = ({ quantidade, isPesavel, nome }: OrderProductLine) =>
  `${isPesavel ? `${String(quantidade).replace('.', ',')}kg` : quantidade} x ${nome}`;

/** How the order stands, in a sentence. It begins with the person's name, where they have told it. */
function statusSentence(
  { status, entregueAt, horarioEntregue }: Pick<Pedido, 'status' | 'entregueAt' | 'horarioEntregue'>,
  nome: string | undefined,
): string | undefined {
  const greeted = (text: string) => (nome ? `${nome}, ${text}` : text.charAt(0).toUpperCase() + text.slice(1));
  const deliveredAt = entregueAt || horarioEntregue;
  switch (status) {
    case 'APROVADO':
      return greeted('seu pedido foi aprovado e\n logo entrará em produção');
    case 'AGUARDANDO_APROVACAO':
      return greeted('seu pedido está pendente e\n logo entrará em produção');
    case 'EM_PRODUCAO':
    case 'EM_SEPARACAO':
      return greeted('seu pedido está sendo preparado');
    case 'A_CAMINHO':
      return 'O entregador já saiu com o seu pedido';
    case 'ENTREGUE':
      return `Entregue ${deliveredAt ? dateTimeFormat(deliveredAt).toLowerCase() : ''}`;
    case 'CANCELADO':
      return 'Oops, esse pedido foi cancelado';
    case 'REJEITADO':
      return 'Oops, esse pedido foi rejeitado';
    case 'PRONTO':
      return 'A espera acabou! seu pedido está te aguardando';
    case 'PAGAMENTO_PENDENTE':
    case 'ALTERACAO_PENDENTE_PAGAMENTO':
    case 'PROCESSANDO_PAGAMENTO':
    case 'CANCELADO_PAGAMENTO_EXPIRADO':
      return undefined;
    default:
      status satisfies never;
      return undefined;
  }
}

const AVATAR = normalizeWidPx(70);

const styles = StyleSheet.create({
  card: {
    gap: normalizeWidPx(12),
    padding: normalizeWidPx(16),
    borderWidth: 1,
    borderColor: colors.defaultGray90,
    borderRadius: normalizeWidPx(12),
  },
  top: { flexDirection: 'row', gap: normalizeWidPx(12) },
  column: { flex: 1, gap: normalizeWidPx(6) },
  avatar: { width: AVATAR, height: AVATAR, borderRadius: AVATAR / 2, backgroundColor: colors.sutil },
  total: { paddingTop: normalizeWidPx(12), borderTopWidth: 1, borderTopColor: colors.defaultGray90 },
  sentence: { lineHeight: tipografy.sizeSubTitle * 1.5 },
});
