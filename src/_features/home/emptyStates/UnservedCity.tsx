import { UnservedCitySvg } from '@/_components/svg';
import { ButtonMain } from '@/legacy-components';
import { EmptyState } from './EmptyState';
import { useCityInterest } from './useCityInterest';

export function UnservedCity() {
  const { isSent, isSending, sendInterest } = useCityInterest();
  if (isSent) {
    return (
      <EmptyState
        drawing={<UnservedCitySvg />}
        title="Você será o primeiro a saber que chegamos na sua cidade!"
        text="Avisaremos assim que chegarmos! 😉"
      />
    );
  }
  return (
    <EmptyState
      drawing={<UnservedCitySvg />}
      title="Em breve estaremos atuando na sua cidade!"
      text="Quer o lumeco na sua cidade?"
    >
      <ButtonMain strong secundary textFirst="sim" loading={isSending} disabled={isSending} onPress={sendInterest} />
    </EmptyState>
  );
}
