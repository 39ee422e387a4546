import { usePromptTurn } from '@/_features/prompts/usePromptTurn';
import { useCustomPlaces } from '@/catalogue/places/customPlaces';
import { LISTA_TIPO } from '@/config/constants';
import { usePutHint } from '@/services/hooks';
import { useAppDispatch, useAppSelector } from '@/store';
import { setUsuarioData } from '@/store/actions/authActions';
import { selectSignedInUsuario } from '@/store/selectors';
import { FidelityCardOnboardingModal } from './FidelityCardOnboardingModal';

/** Introduces fidelity cards once to everybody whose address is served by a place that has them. */
export function FidelityCardOnboarding() {
  const dispatch = useAppDispatch();
  const usuario = useAppSelector(selectSignedInUsuario);
  const isNews = usuario !== null && !usuario.hints?.hasSeenOnboardingFidelityCard;
  const { data } = useCustomPlaces({ listaTipo: LISTA_TIPO.FIDELITY_CARD }, { enabled: isNews });
  const isShown = usePromptTurn(isNews && Boolean(data?.pages[0]?.length));
  const { mutate: putHint } = usePutHint();

  const onClose = () => {
    const hint = { hasSeenOnboardingFidelityCard: true } as const;
    if (usuario) dispatch(setUsuarioData({ ...usuario, hints: { ...usuario.hints, ...hint } }));
    putHint(hint);
  };
  return <FidelityCardOnboardingModal visible={isShown} onClose={onClose} />;
}
