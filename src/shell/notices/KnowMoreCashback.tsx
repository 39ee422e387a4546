import { ScrollView, StyleSheet, View } from 'react-native';
import { Icon, Text } from '@/_components';
import { WINDOW_TITLE } from '@/_components/modalWindow';
import { HowToEarn, HowToPay } from '@/_features/benefits/cashback/cashbackRules';
import { colors, normalizeWidPx } from '@/config/theme';

export const KnowMoreCashback = () => (
  <>
    <View id={WINDOW_TITLE} role="img" aria-label="Cashback" style={styles.badge}>
      <Icon name="attach-money" size={normalizeWidPx(56)} color={colors.white} />
    </View>
    <ScrollView style={styles.scroll} contentContainerStyle={styles.texts} showsVerticalScrollIndicator={false}>
      <HowToEarn {...text} />
      <Text look="title" face="montserratSemiBold">
        Como será?
      </Text>
      <HowToPay {...text} />
    </ScrollView>
  </>
);

const styles = StyleSheet.create({
  badge: {
    width: normalizeWidPx(85),
    height: normalizeWidPx(85),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: normalizeWidPx(43),
    backgroundColor: colors.newBrandRed,
  },
  scroll: { flex: 1, borderTopWidth: 1, borderBottomWidth: 1, borderColor: colors.defaultGray90 },
  texts: { flexGrow: 1, justifyContent: 'center', gap: normalizeWidPx(16), paddingVertical: normalizeWidPx(16) },
  text: { lineHeight: normalizeWidPx(25) },
});

const text = { size: 'sizeTitle01', color: 'defaultGray50', style: styles.text } as const;
