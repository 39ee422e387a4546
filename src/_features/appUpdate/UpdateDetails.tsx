import { StyleSheet, View } from 'react-native';
import { DialogWarning, Text } from '@/_components';
import { normalizeWidPx } from '@/config/theme';
import type { UpdatePromptActions } from './UpdateWarning';

type UpdateDetailsProps = UpdatePromptActions & { news: { title: string; description: string }[] };

/** What the new version brings. */
export const UpdateDetails = ({ visible, handleClose, handleUpdateApp, news }: UpdateDetailsProps) => (
  <DialogWarning
    visible={visible}
    position="center"
    scrollEnabled
    handleClose={handleClose}
    titleColor="purple"
    title="Sobre a atualização"
    descriptionElement={
      <View style={styles.list}>
        {news.map(({ title, description }) => (
          <View key={title}>
            <Text look="name" face="montserratBold">
              {title}
            </Text>
            <Text style={styles.description}>{description}</Text>
          </View>
        ))}
      </View>
    }
    primaryButton={{ textOne: 'atualizar agora', onPress: handleUpdateApp }}
  />
);

const styles = StyleSheet.create({
  list: { gap: normalizeWidPx(16) },
  description: {
    lineHeight: normalizeWidPx(20),
  },
});
