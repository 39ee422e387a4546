import { useLayoutEffect, useState } from 'react';
import { ModalFeatureFeedback } from '@/_features/engagement/featureFeedback/ModalFeatureFeedback';
import { ENUM_PLACE_METRIC_NAME } from '@/catalogue/placeLayout';
import type { FeatureFeedbackMetric } from '@/records';
import appEventBus, { TD_EVENTS } from '@/services/events';

const DEFAULT_DESCRIPTION = 'Quão fácil está sendo para você navegar na página inicial desta loja?';

/** Asks once in a visit how easy a market's page is: after its end was reached, or an inner screen was left. */
export function PlaceUniqueBaseCes({ placeMetric }: { placeMetric?: FeatureFeedbackMetric }) {
  // The question stays the same when the place's record is loaded again.
  const [metric] = useState(placeMetric);
  const [isRequested, setIsRequested] = useState(false);
  const [isClosed, setIsClosed] = useState(false);

  // A page that fits the screen reports its end as soon as it is laid out.
  useLayoutEffect(() => {
    if (!metric || !(metric.metricName in ENUM_PLACE_METRIC_NAME)) return;
    const subscription = appEventBus.addListener(TD_EVENTS.UNIQUE_BASE_CES, () => setIsRequested(true));
    return () => subscription.remove();
  }, [metric]);

  if (!metric) return null;
  return (
    <ModalFeatureFeedback
      visible={isRequested && !isClosed}
      title={metric.title}
      description={metric.description || DEFAULT_DESCRIPTION}
      metricType={metric.type}
      metricName={metric.metricName}
      handleCloseModal={() => setIsClosed(true)}
    />
  );
}
