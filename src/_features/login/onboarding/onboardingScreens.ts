import type { OnboardingScreen as RemoteScreen } from '@/records';
import { type UseQueryOptions, useQuery } from '@/services/cache';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';

export type OnboardingScreen = {
  title?: string;
  description?: string;
  /** One that comes with the app, or one to load. */
  image: number | RemoteScreen['image'];
};

/** Until the server's screens have arrived, and whenever there are none. The last one is the photo behind the sign-in. */
export const DEFAULT_ONBOARDING_SCREENS: OnboardingScreen[] = [
  {
    title: 'Quero que você aproveite a vida do seu jeito!',
    description: 'Com conforto, comodidade e praticidade!',
    image: require('@/assets/img/onboarding/womans-happy.jpeg'),
  },
  {
    title: 'Ofertas em uma seção exclusiva de descontos com produtos a partir de 15%',
    image: require('@/assets/img/onboarding/burguers.jpeg'),
  },
  {
    title: '21 categorias de produtos pra você pedir o que quiser sem sair de casa',
    image: require('@/assets/img/onboarding/friends-enjoying-a-drink.jpeg'),
  },
  { image: require('@/assets/img/onboarding/pizzas.jpeg') },
];

export const GET_ONBOARDING_SCREENS_KEY = 'GET_ONBOARDING_SCREENS_KEY';

/** Never fails: the first start must not depend on the server. */
export const getOnboardingScreens = (): Promise<OnboardingScreen[]> =>
  apiClient
    .get<{ screens?: RemoteScreen[] }>('/usuarios/onboarding')
    .then(({ data }) => (data.screens?.length ? data.screens : DEFAULT_ONBOARDING_SCREENS))
    .catch(handleResponseError({ methodPath: 'getOnboardingScreens' }))
    .catch(() => DEFAULT_ONBOARDING_SCREENS);

export const onboardingQuery = {
  queryKey: [GET_ONBOARDING_SCREENS_KEY],
  queryFn: getOnboardingScreens,
  gcTime: 300_000,
};

/** Reads what the splash screen fetches ahead; it never fetches by itself. */
export const useGetOnboardingScreens = (options?: Partial<UseQueryOptions<OnboardingScreen[]>>) =>
  useQuery({
    ...onboardingQuery,
    staleTime: Number.POSITIVE_INFINITY,
    initialData: DEFAULT_ONBOARDING_SCREENS,
    refetchOnMount: false,
    retry: false,
    ...options,
  });

/** The address of a picture that has to be loaded; a screen as the server sends it may lack one. */
export const remotePicture = ({ image }: OnboardingScreen): string | undefined =>
  typeof image === 'object' && 'src' in image ? image.src : undefined;

export function pictureOf(screen: OnboardingScreen | undefined): number | { uri: string } | undefined {
  if (!screen) return undefined;
  const uri = remotePicture(screen);
  return uri ? { uri } : (screen.image as number | undefined);
}
