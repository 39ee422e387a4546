import { DialogWarning } from '@/_components';
import { FullAgendaSvg } from '@/_components/svg';

type NoScheduledDeliverySlotsWarningModalProps = {
  visible: boolean;
  onClose: () => void;
  nextOpeningHour?: string;
};

const SOLD_OUT = 'Devido à alta demanda, os agendamentos estão esgotados. Por favor, aguarde novos horários.';

/** All delivery windows are taken. */
export function NoScheduledDeliverySlotsWarningModal({
  visible,
  onClose,
  nextOpeningHour,
}: NoScheduledDeliverySlotsWarningModalProps) {
  return (
    <DialogWarning
      visible={visible}
      handleClose={onClose}
      position="center"
      svg={<FullAgendaSvg />}
      title="Voltaremos em breve"
      description={[SOLD_OUT, nextOpeningHour].filter(Boolean).join('\n')}
      primaryButton={{ textOne: 'entendi', onPress: onClose }}
    />
  );
}
