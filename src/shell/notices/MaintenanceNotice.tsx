import { MaintenanceSvg } from '@/_components/svg';
import { restartApp } from '@/platform/restart';
import { ServerNotice } from './ServerNotice';

/** There is nothing to close it for: every request would end here again. */
export const MaintenanceNotice = () => (
  <ServerNotice
    isInverted
    picture={<MaintenanceSvg />}
    title="Ei lumeco, cadê tu?"
    text="Para melhorar ainda mais a experiência de uso dos nossos serviços, estamos realizando alguns ajustes. Não vai levar nem 2 minutos 😉"
    buttonTitle="Atualizar"
    onPress={restartApp}
  />
);
