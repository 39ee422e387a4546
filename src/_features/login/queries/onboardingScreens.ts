import type { OnboardingScreen as RemoteScreen } from '@/records';
import { type UseQueryOptions, useQuery } from '@/services/cache';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';

/** The number of a file that comes with the app; in a browser its address. */
type LocalPicture = number | { uri: string };

export type OnboardingScreen = {
  title?: string;
  description?: string;
  /** Some of the server's screens lack it. */
  image?: LocalPicture | RemoteScreen['image'];
};

/** Shown until the server's screens have arrived, or when it has none. The last one is the photo behind the sign-in. */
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

const GET_ONBOARDING_SCREENS_KEY = 'GET_ONBOARDING_SCREENS_KEY';

/** Never fails: the first start must not depend on the server. */
const getOnboardingScreens = (): Promise<OnboardingScreen[]> =>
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

/** Reads what the splash screen has fetched ahead, and fetches nothing by itself. */
export const useGetOnboardingScreens = (options?: Partial<UseQueryOptions<OnboardingScreen[]>>) =>
  useQuery({
    ...onboardingQuery,
    staleTime: Number.POSITIVE_INFINITY,
    initialData: DEFAULT_ONBOARDING_SCREENS,
    refetchOnMount: false,
    retry: false,
    ...options,
  });

/** The address of a picture that has to be loaded. */
export const remotePicture = ({ image }: OnboardingScreen): string | undefined =>
  image && typeof image === 'object' && 'src' in image ? image.src : undefined;

export function pictureOf(screen: OnboardingScreen | undefined): LocalPicture | undefined {
  const image = screen?.image;
  if (!image) return undefined;
  if (typeof image === 'number' || 'uri' in image) return image;
  return image.src ? { uri: image.src } : undefined;
}
