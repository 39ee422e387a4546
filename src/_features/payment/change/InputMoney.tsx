import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, TextField } from '@/_components';
import { colors, normalizeWidPx, tipografy, touchHeight } from '@/config/theme';

export const InputMoney = ({ style, ...input }: ComponentProps<typeof TextField>) => (
  <View style={styles.frame}>
    <Text size="sizeTitle02" face="montserratSemiBold" color="brand20">
      R$
    </Text>
    <TextField
      accessibilityLabel="Valor em reais"
      placeholder="0,00"
      isFilledFromRight
      keyboardType="number-pad"
      autoCorrect={false}
      {...input}
      style={[styles.field, style]}
    />
  </View>
);

const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    minHeight: touchHeight(48),
    paddingHorizontal: normalizeWidPx(16),
    borderRadius: normalizeWidPx(12),
    backgroundColor: colors.verySoftGray,
  },
  field: {
    width: normalizeWidPx(120),
    paddingVertical: normalizeWidPx(10),
    textAlign: 'right',
    color: colors.defaultGray50,
    fontFamily: tipografy.fontFamilies.montserratBold,
    fontSize: tipografy.sizeBig,
  },
});
