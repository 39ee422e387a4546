import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { PaymentSvgNupayAcronym } from '@/_components/svg';
import { colors, normalizeWidPx } from '@/config/theme';
import { useAppSelector } from '@/store';
import { PaymentNupayAuthCardAuthorized } from './PaymentNupayAuthCardAuthorized';
import { PaymentNupayAuthCardNoAuth } from './PaymentNupayAuthCardNoAuth';

/** Among the ways to pay: invites to one-click payments with the bank, or takes their authorisation back. */
export function PaymentNupayAuthCard() {
  const isAuthorized = useAppSelector(({ auth }) => auth.usuario?.isNuPayAuthorized === true);
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View>
      <Touchable
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
        style={[styles.box, styles.header, isOpen && styles.openHeader]}
      >
        <PaymentSvgNupayAcronym width={normalizeWidPx(32)} height={normalizeWidPx(32)} />
        <Text style={styles.title}>
          pagamento com{' '}
          <Text face="montserratBold" color="newBrand">
            Nubank
          </Text>
        </Text>
        <Icon
          name={isOpen ? 'keyboard-arrow-up' : 'keyboard-arrow-down'}
          size={normalizeWidPx(28)}
          color={colors.newBrand}
        />
      </Touchable>
      {/* Stays in the tree while the card is closed: a removal may be under way, or its question open. */}
      <View aria-hidden={!isOpen} style={[styles.box, styles.body, !isOpen && styles.closedBody]}>
        {isAuthorized ? <PaymentNupayAuthCardAuthorized /> : <PaymentNupayAuthCardNoAuth />}
      </View>
    </View>
  );
}

const CORNER = normalizeWidPx(12);

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderColor: colors.defaultGray10, borderRadius: CORNER },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(12),
    minHeight: normalizeWidPx(56),
    paddingHorizontal: normalizeWidPx(16),
  },
  openHeader: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  title: { flex: 1 },
  body: {
    padding: normalizeWidPx(20),
    borderTopWidth: 0,
    borderTopLeftRadius: 0,
    borderTopRightRadius: 0,
    overflow: 'hidden',
  },
  closedBody: { display: 'none' },
});
