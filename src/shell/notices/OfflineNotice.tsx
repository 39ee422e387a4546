import { useAppDispatch } from '@/store';
import { closeWithoutNetwork } from '@/store/actions/noticeActions';
import { ConnectionIcon } from './ConnectionIcon';
import { ServerNotice } from './ServerNotice';

export function OfflineNotice() {
  const dispatch = useAppDispatch();
  return (
    <ServerNotice
      picture={<ConnectionIcon name="signal-wifi-off" />}
      title="Ah não, você está sem internet?"
      text="Verifique sua conexão com a internet, por favor."
      buttonTitle="Fechar"
      onPress={() => dispatch(closeWithoutNetwork())}
    />
  );
}
