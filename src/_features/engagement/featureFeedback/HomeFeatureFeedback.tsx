import { useState } from 'react';
import { usePromptTurn } from '@/_features/prompts/usePromptTurn';
import { usePutHint } from '@/services/hooks';
import { useAppSelector } from '@/store';
import { selectSignedInUsuario } from '@/store/selectors';
import { ModalFeatureFeedback } from './ModalFeatureFeedback';

/** The question about a part of the app that the server has put into the person's hints. */
export function HomeFeatureFeedback() {
  const asked = useAppSelector((state) => selectSignedInUsuario(state)?.hints?.metric);
  // The question on show stays the same when its answer, or a new record of the person, changes the hints.
  const [metric] = useState(asked);
  const [isOpen, setIsOpen] = useState(metric !== undefined);
  const isShown = usePromptTurn(isOpen);
  const { mutate: putHint } = usePutHint();
  if (!metric) return null;
  const ignore = () => {
    if (metric.metricName === 'FIDELITY_CARD_USER_IN_PROGRESS') putHint({ progressCardCsatIgnoredAt: true });
  };
  return (
    <ModalFeatureFeedback
      visible={isShown}
      title={metric.title}
      description={metric.description}
      metricType={metric.type}
      metricName={metric.metricName}
      handleIgnoreModal={ignore}
      handleCloseModal={() => setIsOpen(false)}
    />
  );
}
