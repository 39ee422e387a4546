import { StyleSheet } from 'react-native';
import { DialogWarning, Text } from '@/_components';
import { AppUpdateSvg } from '@/_components/svg';

export type UpdatePromptActions = { visible: boolean; handleClose: () => void; handleUpdateApp: () => void };

type UpdateWarningProps = UpdatePromptActions & {
  /** Without it nothing is known about the new version. */
  onDetailsPress?: () => void;
};

export const UpdateWarning = ({ visible, handleClose, handleUpdateApp, onDetailsPress }: UpdateWarningProps) => (
  <DialogWarning
    visible={visible}
    position="center"
    handleClose={handleClose}
    svg={<AppUpdateSvg />}
    titleColor="purple"
    title={'Nova versão do app está\ndisponível'}
    description={
      <Text>
        {'Atualize o app e aproveite ao máximo\nas novas funcionalidades do\nTarvoDelivery'}
        {onDetailsPress && (
          <Text>
            {'\n\n'}
            <Text color="newBrand" role="link" style={styles.link} onPress={onDetailsPress}>
              confira os detalhes aqui
            </Text>
          </Text>
        )}
      </Text>
    }
    primaryButton={{ textOne: 'atualizar agora', onPress: handleUpdateApp }}
  />
);

const styles = StyleSheet.create({ link: { textDecorationLine: 'underline' } });
