import { useAppDispatch, useAppSelector } from '@/store';
import { closeApiConnectionError } from '@/store/actions/noticeActions';
import { ConnectionIcon } from './ConnectionIcon';
import { ServerNotice } from './ServerNotice';

export function ConnectionErrorNotice() {
  const dispatch = useAppDispatch();
  const { btnTitle, fn } = useAppSelector(({ notification }) => notification.apiConnectionErrorOptions) ?? {};
  return (
    <ServerNotice
      picture={<ConnectionIcon name="cloud-off" />}
      title="Hmmm..."
      text="Detectamos uma instabilidade na rede, tente novamente em instantes."
      buttonTitle={btnTitle || 'Fechar'}
      onPress={fn ?? (() => dispatch(closeApiConnectionError()))}
    />
  );
}
