import { type ParamListBase, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

/** The sign-in panel stands in the login stack and, for a guest who wants to buy, inside the app. */
export const useLoginNavigation = () => useNavigation<NativeStackNavigationProp<ParamListBase>>();
