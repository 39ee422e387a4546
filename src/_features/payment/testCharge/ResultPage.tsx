import { StyleSheet, View } from 'react-native';
import { DarkClock, ModalWindow, Text } from '@/_components';
import { Badge } from '@/_components/svg/Badge';
import { BankCard } from '@/_components/svg/BankCard';
import { ink } from '@/_components/svg/ink';
import { colors, normalizeWidPx } from '@/config/theme';
import { Path, Svg } from '@/platform/drawing';

export type Outcome = 'success' | 'failure';

const PAGES = {
  success: {
    Picture: CreditCardSuccessSVG,
    color: 'newBrand',
    title: 'Seu cartão foi cadastrado com sucesso!',
    text: 'Agora você já pode utilizá-lo para fazer as suas compras!',
  },
  failure: {
    Picture: CreditCardErrorSVG,
    color: 'newBrandRed',
    title: 'Cartão não validado',
    text: 'Tente mais tarde',
  },
} as const;

/** Covers the screen and answers neither the back key nor a swipe: it goes away by itself. */
export function ResultPage({ outcome }: { outcome?: Outcome }) {
  const { Picture, color, title, text } = PAGES[outcome ?? 'success'];
  return (
    <ModalWindow visible={outcome !== undefined} animationType="none" aria-label={title}>
      <View style={styles.page}>
        <DarkClock />
        <Picture />
        <Text look="title" color={color} accessibilityLiveRegion="assertive" style={styles.text}>
          {title}
        </Text>
        <Text style={styles.text}>{text}</Text>
      </View>
    </ModalWindow>
  );
}

function CreditCardSuccessSVG() {
  return (
    <Svg width={normalizeWidPx(160)} height={normalizeWidPx(116)} viewBox="0 0 160 116">
      <BankCard x={14} y={16} tilt={-6} />
      <Badge x={132} y={88} radius={20} color={colors.success20}>
        <Path
          d="M-8 0L-2.500 6L8 -6"
          fill="none"
          stroke={ink.white}
          strokeLinecap="round"
          strokeLinejoin="round"
          strokeWidth={4.5}
        />
      </Badge>
    </Svg>
  );
}

function CreditCardErrorSVG() {
  return (
    <Svg width={normalizeWidPx(160)} height={normalizeWidPx(116)} viewBox="0 0 160 116">
      <BankCard x={14} y={16} tilt={-6} color={ink.soft} />
      <Badge x={132} y={88} radius={20} color={ink.pink}>
        <Path d="M-7 -7L7 7M7 -7L-7 7" stroke={ink.white} strokeLinecap="round" strokeWidth={5} />
      </Badge>
    </Svg>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(16),
    padding: normalizeWidPx(48),
    backgroundColor: colors.white,
  },
  text: { textAlign: 'center' },
});
