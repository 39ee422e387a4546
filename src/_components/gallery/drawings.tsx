/*
 * Sample sections for the drawings: the logo, the other illustrations and the credit card loader.
 * The illustrations are listed from the module's exports, not by hand.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/config/theme';
import { LoaderFinalizingCreditCard } from '../loaderFinalizingCreditCard';
import * as svg from '../svg';
import { State } from './State';

/**
 * The logo is taken out to be shown on the brand colour. Whatever else the module exports is drawn
 * by name, so it has to be a component that works without props.
 */
const { TarvoLogo, ...others } = svg;

/**
 * The loader gets a fixed height, since a scrolling page gives its content no height to fill.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', gap: 16 },
  brand: { alignItems: 'center', padding: 24, backgroundColor: colors.brand20 },
  loader: { height: 640, marginHorizontal: -16 },
});

export const drawings = {
  brand: () => (
    <View style={styles.brand}>
      <TarvoLogo />
    </View>
  ),
  illustrations: () => (
    <View style={styles.row}>
      {Object.entries(others).map(([name, Drawing]) => (
        <State key={name} name={name}>
          <Drawing />
        </State>
      ))}
    </View>
  ),
  loaderFinalizingCreditCard: () => (
    <View style={styles.loader}>
      <LoaderFinalizingCreditCard />
    </View>
  ),
};
