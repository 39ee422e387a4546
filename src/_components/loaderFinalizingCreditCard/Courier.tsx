import { StyleSheet } from 'react-native';
import { Animation } from '@/platform/animation';

export default function Courier() {
  return (
    <Animation source={require('@/assets/animations/courier.json')} autoPlay loop style={StyleSheet.absoluteFill} />
  );
}
