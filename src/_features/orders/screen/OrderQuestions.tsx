import { useState } from 'react';
import { ModalFeatureFeedback } from '@/_features/engagement/featureFeedback/ModalFeatureFeedback';
import { OrderNotices } from '../notices/OrderNotices';
import type { OrderActionProps, OrderOnShow } from '../orderOnShow';

type OrderQuestionsProps = Omit<OrderActionProps, 'order'> & { order?: OrderOnShow };

/** Keeps a question while the thanks for its answer show: the order is loaded again then, and no longer brings it. */
function useKept<Value>(value: Value | undefined): Value | undefined {
  const [kept, setKept] = useState(value);
  if (value && !kept) setKept(value);
  return kept || value;
}

/**
 * What the app asks about the order, one question at a time, and then what it has to tell. What was closed stays closed, also
 * when the order is loaded from the start again.
 */
export function OrderQuestions({ order: arrived, refreshScreen, now }: OrderQuestionsProps) {
  const [order, setOrder] = useState(arrived);
  if (arrived && arrived !== order) setOrder(arrived);
  const [isMetricModalVisible, setIsMetricModalVisible] = useState(true);
  const [modalMarketFeedbackVisible, setModalMarketFeedbackVisible] = useState(true);
  const metric = useKept(order?.metric);
  const isMarketFeatureFeedbackAvailable = useKept(order?.isMarketFeatureFeedbackAvailable);
  if (!order) return null;
  const { codigo, status, place } = order;
  const isMetricAsked = isMetricModalVisible && Boolean(metric);
  const isMarketAsked = modalMarketFeedbackVisible && isMarketFeatureFeedbackAvailable === true;
  const handleSendMetricFeedback = () => ({
    customFields: { orderCode: codigo, orderStatus: status, placeId: place?._id ?? '' },
  });
  return (
    <>
      {metric && (
        <ModalFeatureFeedback
          visible={isMetricAsked}
          title={metric.title}
          description={metric.description}
          metricType={metric.type}
          metricName={metric.metricName}
          onSendFeedback={handleSendMetricFeedback}
          handleCloseModal={() => setIsMetricModalVisible(false)}
        />
      )}
      {isMarketFeatureFeedbackAvailable && (
        <ModalFeatureFeedback
          visible={isMarketAsked && !isMetricAsked}
          description="Conta pra gente: o que você achou de realizar esse pedido no nosso App?"
          metricName="MARKET"
          onSendFeedback={handleSendMetricFeedback}
          handleCloseModal={() => setModalMarketFeedbackVisible(false)}
        />
      )}
      <OrderNotices order={order} refreshScreen={refreshScreen} now={now} isHeld={isMetricAsked || isMarketAsked} />
    </>
  );
}
