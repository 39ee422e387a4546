import { useState } from 'react';
import { CouponIcon } from '@/_components/svg';
import { colors } from '@/config/theme';
import { useScreenNavigation } from '@/services/navigation';
import { ROOT_ROUTES, Routes } from '@/services/navigation/routes';
import { useAppSelector } from '@/store';
import { selectSignedInUsuario } from '@/store/selectors';
import { FidelityCardIcon } from './FidelityCardIcon';
import { ICON_SIZE, type MenuItem } from './MenuSection';

/** The entries that only some people have. They stay as they are while the menu is open: none moves under a finger. */
export function useOffers() {
  const navigation = useScreenNavigation();
  const isCashbackVisible = useAppSelector(({ cashback }) => cashback.isCashbackVisible);
  const isOnlinePaymentVisible = useAppSelector(({ layout }) => layout.pagamentoOnlineVisible);
  const usuario = useAppSelector(selectSignedInUsuario);
  const [offers] = useState(() => {
    const forYou: MenuItem[] = [];
    if (usuario?.isCouponActive) {
      forYou.push({
        title: 'Cupons',
        customIcon: <CouponIcon width={ICON_SIZE} height={ICON_SIZE} color={colors.defaultGray70} />,
        onPress: () => navigation.navigate(ROOT_ROUTES.COUPON, { screen: Routes.couponModal }),
      });
    }
    if (isCashbackVisible || usuario?.cashbackAtivo) {
      forYou.push({
        title: 'Cashback',
        icon: 'monetization-on',
        onPress: () => navigation.navigate(Routes.cashbackMinhaConta),
      });
    }
    if (usuario?.hints?.isFidelityCardVisible) {
      forYou.push({
        title: 'Cartão fidelidade',
        customIcon: <FidelityCardIcon size={ICON_SIZE} />,
        isNew: true,
        onPress: () => navigation.navigate(ROOT_ROUTES.MAIN, { screen: Routes.fidelityCardList }),
      });
    }
    return { forYou, hasCards: isOnlinePaymentVisible };
  });
  return offers;
}
