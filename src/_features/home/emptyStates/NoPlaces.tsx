import { Icon } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import { ButtonMain } from '@/legacy-components';
import { EmptyState } from './EmptyState';

type NoPlacesProps = { onSuggestPress: () => void };

export const NoPlaces = ({ onSuggestPress }: NoPlacesProps) => (
  <EmptyState
    drawing={<Icon name="store" size={normalizeWidPx(65)} color={colors.lightVioletTwo} />}
    title="Que pena! Ainda não temos parceiros que entregam na sua região"
    text={'Mas você pode enviar uma\nsugestão para nós!'}
  >
    <ButtonMain strong secundary textFirst="enviar sugestão" onPress={onSuggestPress} />
  </EmptyState>
);
