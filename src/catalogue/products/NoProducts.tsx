import { EmptyState } from '../EmptyState';

export const NoProducts = () => <EmptyState icon="shopping-basket" text="Nenhum produto por aqui" isBelowContent />;
