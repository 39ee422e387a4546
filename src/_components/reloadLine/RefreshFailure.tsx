import type { ComponentProps } from 'react';
import { ReloadLine } from './ReloadLine';

type RefreshFailureProps = Pick<ComponentProps<typeof ReloadLine>, 'onReload' | 'style'>;

/** Above what stood before a refresh that failed. */
export const RefreshFailure = (props: RefreshFailureProps) => (
  <ReloadLine text="Não foi possível atualizar." {...props} />
);
