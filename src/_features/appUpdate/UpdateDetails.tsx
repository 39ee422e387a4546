import { StyleSheet, Text, View } from 'react-native';
import { DialogWarning } from '@/_components';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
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
            <Text style={styles.title}>{title}</Text>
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
  title: {
    color: colors.defaultGray50,
    fontSize: tipografy.sizeSubTitle,
    fontFamily: tipografy.fontFamilies.montserratBold,
  },
  description: {
    color: colors.defaultGray70,
    fontSize: tipografy.sizeSubTitle,
    lineHeight: normalizeWidPx(20),
    fontFamily: tipografy.fontFamilies.montserratRegular,
  },
});
