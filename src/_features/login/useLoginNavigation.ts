import { useScreenNavigation } from '@/services/navigation';

/** The sign-in panel stands in the login stack and, for a guest who wants to buy, inside the app. */
export const useLoginNavigation = useScreenNavigation;
