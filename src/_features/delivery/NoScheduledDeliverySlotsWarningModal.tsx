import { DialogWarning } from '@/_components';
import { FullAgendaSvg } from '@/_components/svg';

type NoScheduledDeliverySlotsWarningModalProps = {
  visible: boolean;
  onClose: () => void;
};

/** All delivery windows are taken. */
export function NoScheduledDeliverySlotsWarningModal({ visible, onClose }: NoScheduledDeliverySlotsWarningModalProps) {
  return (
    <DialogWarning
      visible={visible}
      handleClose={onClose}
      position="center"
      svg={<FullAgendaSvg />}
      title="Voltaremos em breve"
      description="Devido à alta demanda, os agendamentos estão esgotados. Por favor, aguarde novos horários."
      primaryButton={{ textOne: 'entendi', onPress: onClose }}
    />
  );
}
