import { StyleSheet, View } from 'react-native';
import { colors } from '@/config/theme';
import { BackArrow } from '../backArrow';
import { ScrollToTopButton } from '../scrollToTopButton';
import { Text, type TextLook } from '../text';
import { State } from './State';

const LOOKS: TextLook[] = ['title', 'section', 'name', 'text', 'small', 'label', 'tiny'];

const styles = StyleSheet.create({
  section: { gap: 12 },
  row: { flexDirection: 'row', height: 80, backgroundColor: colors.defaultGray30 },
});

export const texts = {
  text: () => (
    <View style={styles.section}>
      {LOOKS.map((look) => (
        <State key={look} name={look}>
          <Text look={look}>
            Pão na chapa e café com leite, <Text face="montserratBold">R$ 12,90</Text>
          </Text>
        </State>
      ))}
    </View>
  ),

  backArrow: () => <BackArrow onPress={() => undefined} />,

  scrollToTopButton: () => (
    <View style={styles.row}>
      <ScrollToTopButton onPress={() => undefined} style={{ right: 16, bottom: 15 }} />
      <ScrollToTopButton isLight onPress={() => undefined} style={{ right: 100, bottom: 20 }} />
    </View>
  ),
};
