import { MaintenanceSvg } from '@/_components/svg';
import { restartApp } from '@/platform/restart';
import { ServerNotice } from './ServerNotice';

/** It cannot be closed: every request behind it would open it again. */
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
