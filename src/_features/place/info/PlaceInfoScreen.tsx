import { useEffect, useState } from 'react';
import { PageWrapper, TopTabsToggle } from '@/_components';
import { AnalyticsAdapter } from '@/services/analytics';
import { useRouteParams } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { ModalPixInfo } from './ModalPixInfo';
import { PlaceInfoTabAboutPlace } from './PlaceInfoTabAboutPlace';
import { PlaceInfoTabPaymentMethods } from './PlaceInfoTabPaymentMethods';

/** What a person may want to know of a place before ordering there. */
export function PlaceInfoScreen() {
  const { place } = useRouteParams(Routes.placeInfo);
  const [isPixExplained, setIsPixExplained] = useState(false);
  useEffect(() => AnalyticsAdapter.registerScreenView('PlaceInfoScreen'), []);
  return (
    <PageWrapper barTitle="Sobre o estabelecimento" chevronDirection="left">
      <TopTabsToggle
        firstTabName="sobre"
        secondTabName="pagamento"
        toggleTabsBackground="gray"
        firstTab={<PlaceInfoTabAboutPlace place={place} />}
        secondTab={
          <PlaceInfoTabPaymentMethods place={place} handleKnowMoreAboutPixPress={() => setIsPixExplained(true)} />
        }
      />
      <ModalPixInfo visible={isPixExplained} onClose={() => setIsPixExplained(false)} />
    </PageWrapper>
  );
}
