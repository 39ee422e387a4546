import type { ComponentProps } from 'react';
import { ReloadLine } from './ReloadLine';

type RefreshFailureProps = Pick<ComponentProps<typeof ReloadLine>, 'onReload' | 'style'>;

/** Stands above older content that could not be refreshed. */
export const RefreshFailure = (props: RefreshFailureProps) => (
  <ReloadLine text="Não foi possível atualizar." {...props} />
);
