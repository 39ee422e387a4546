import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Icon, Text, Toggle, Touchable } from '@/_components';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { BackButton, NavigationBarComponent, StatusBarComponent } from '@/legacy-components';
import { useScreenNavigation } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/store';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import { ModalCashbackCarousel } from './ModalCashbackCarousel';
import { useCashbackSwitch } from './useCashbackSwitch';

const REPORTS = { name: 'CashbackMinhaConta', switchCode: 50, balanceCode: 49 };
const stay = () => {};

/** The menu's own switch for cashback. */
export function CashbackMinhaConta() {
  const dispatch = useAppDispatch();
  const navigation = useScreenNavigation();
  const isActive = useAppSelector(({ auth }) => auth.usuario?.cashbackAtivo ?? false);
  // Where the switch stands; the home may turn cashback on while this screen is open under another tab.
  const [known, setKnown] = useState(isActive);
  const [isExplained, setIsExplained] = useState(false);
  const turnCashback = useCashbackSwitch(stay, REPORTS);

  const onTogglePress = async (isOn: boolean): Promise<boolean> => {
    if (known !== isActive) {
      const state = isActive ? 'ativado' : 'desativado';
      dispatch(showGeneralErrorModal(`Parece que o seu cashback já estava ${state}. Ajustamos para você 😄`));
      setKnown(isActive);
      return true;
    }
    const isTurned = await turnCashback(isOn);
    if (isTurned) setKnown(isOn);
    return isTurned;
  };

  return (
    <View style={styles.page}>
      <StatusBarComponent />
      <NavigationBarComponent title="Cashback" left={<BackButton onPress={() => navigation.goBack()} />} />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.row}>
          <Text look="name">Ativar cashback</Text>
          <Toggle aria-label="Ativar cashback" active={isActive} onTogglePress={onTogglePress} />
        </View>
        <Touchable onPress={() => setIsExplained(true)} style={styles.more}>
          <Icon name="info-outline" size={normalizeWidPx(18)} color={colors.brand20} />
          <Text look="label" color="brand20">
            Saiba mais
          </Text>
        </Touchable>
      </ScrollView>
      <ModalCashbackCarousel isVisible={isExplained} onClose={() => setIsExplained(false)} withoutToggleCashback />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { gap: normalizeWidPx(16), padding: PAGE_EDGE },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  more: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: normalizeWidPx(6),
    minHeight: 44,
    paddingHorizontal: normalizeWidPx(16),
  },
});
