import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ModalFeatureFeedback } from '@/_features/engagement/featureFeedback/ModalFeatureFeedback';
import { ENUM_PLACE_METRIC_NAME } from '@/catalogue/placeLayout';
import type { FeatureFeedbackMetric } from '@/records';
import appEventBus, { TD_EVENTS } from '@/services/events';

const DEFAULT_DESCRIPTION = 'Quão fácil está sendo para você navegar na página inicial desta loja?';

/** Asks once in a visit how easy a market's page is: after its end was reached, or an inner screen was left. */
export function PlaceUniqueBaseCes({ placeMetric }: { placeMetric?: FeatureFeedbackMetric }) {
  // A record that is loaded again meanwhile changes nothing about the question.
  const [metric] = useState(placeMetric);
  const [isRequested, setIsRequested] = useState(false);
  const [isClosed, setIsClosed] = useState(false);
  // The search may have been left for another inner screen, which the question is not about.
  const isOnShow = useIsFocused();

  useEffect(() => {
    if (!metric || !(metric.metricName in ENUM_PLACE_METRIC_NAME)) return;
    const subscription = appEventBus.addListener(TD_EVENTS.UNIQUE_BASE_CES, () => setIsRequested(true));
    return () => subscription.remove();
  }, [metric]);

  if (!metric) return null;
  return (
    <ModalFeatureFeedback
      visible={isRequested && !isClosed && isOnShow}
      title={metric.title}
      description={metric.description || DEFAULT_DESCRIPTION}
      metricType={metric.type}
      metricName={metric.metricName}
      handleCloseModal={() => setIsClosed(true)}
    />
  );
}
