import { StyleSheet, View } from 'react-native';
import { InputLine, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';

type TypeCouponCodeProps = {
  value: string;
  onChangeText: (text: string) => void;
  placeholder: string;
  addCouponLoading: boolean;
  onSubmit: () => void;
};

export const TypeCouponCode = ({ addCouponLoading, onSubmit, placeholder, ...field }: TypeCouponCodeProps) => (
  <View style={styles.card}>
    <InputLine
      {...field}
      placeholder={placeholder}
      accessibilityLabel={placeholder}
      autoCapitalize="characters"
      autoCorrect={false}
      returnKeyType="send"
      onSubmitEditing={onSubmit}
      containerStyle={styles.field}
    />
    <Touchable disabled={addCouponLoading} onPress={onSubmit} style={[styles.button, addCouponLoading && styles.busy]}>
      <Text look="label" face="montserratBold" color="brand20">
        {addCouponLoading ? 'Adicionando...' : 'Adicionar'}
      </Text>
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(12),
    marginTop: normalizeWidPx(12),
    marginHorizontal: PAGE_EDGE,
    paddingHorizontal: normalizeWidPx(14),
    paddingVertical: normalizeWidPx(8),
    borderRadius: normalizeWidPx(12),
    backgroundColor: colors.white,
  },
  field: { flex: 1 },
  button: { justifyContent: 'center', minHeight: 44 },
  busy: { opacity: 0.5 },
});
