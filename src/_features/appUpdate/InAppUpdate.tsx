import { useState } from 'react';
import { AnalyticsAdapter } from '@/services/analytics';
import { usePutHint } from '@/services/hooks';
import { useAppSelector } from '@/store';
import { startAppUpdate } from './appUpdateService';
import { BlockingUpdate } from './BlockingUpdate';
import { UpdateDetails } from './UpdateDetails';
import { UpdateWarning } from './UpdateWarning';
import { useStoreOffer } from './useStoreOffer';

/** Offers the store's newer version, or insists on it, as the server says. */
export function InAppUpdate() {
  const appUpdate = useAppSelector(({ auth }) => auth.usuario?.hints?.appUpdate);
  const { isOffered, withdrawOffer } = useStoreOffer(appUpdate);
  const [areDetailsShown, setAreDetailsShown] = useState(false);
  const { mutate: putHint } = usePutHint();
  if (!appUpdate) return null;
  const { type, news = [] } = appUpdate;

  const handleUpdateApp = () => {
    const event =
      type === 'warn' ? 'USUARIO_ATUALIZACAO_DE_VERSAO_ACIONADA' : 'USUARIO_ATUALIZACAO_DE_VERSAO_TELA_BLOQUEADA';
    AnalyticsAdapter.registerEventOnDatabase(event);
    startAppUpdate();
  };

  const handleClose = () => {
    if (type === 'force') return;
    withdrawOffer();
    putHint({ wasInAppUpdateAccepted: false });
  };

  const showDetails = () => {
    AnalyticsAdapter.registerEventOnDatabase('USUARIO_ATUALIZACAO_DE_VERSAO_DETALHES_LIDOS');
    setAreDetailsShown(true);
  };

  const actions = { visible: isOffered, handleClose, handleUpdateApp };
  if (areDetailsShown) return <UpdateDetails {...actions} news={news} />;
  if (type !== 'warn') return <BlockingUpdate visible={isOffered} handleUpdateApp={handleUpdateApp} />;
  return <UpdateWarning {...actions} onDetailsPress={news.length > 0 ? showDetails : undefined} />;
}
