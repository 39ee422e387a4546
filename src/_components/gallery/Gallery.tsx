/*
 * Shows the sections of the `gallery` map under their names on one scrolling page. The chosen name
 * is the only state: it filters the names, and each one left has its function called while the
 * page renders. A press on a name narrows the page to it, and the line on top brings the rest
 * back.
 */
import { Fragment, useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { markFonts, menuFonts } from '@/config/fonts';
import { colors } from '@/config/theme';
import { loadFonts } from '@/platform/fonts';
import { Text } from '../text';
import { Touchable } from '../touchable';
import { gallery } from './gallery';

type GalleryProps = {
  /** Name of the one section to show; without it, all of them. */
  section?: string;
};

/** Every component of the kit in its states, for developers. People who use the app never see it. */
export function Gallery({ section }: GalleryProps) {
  // `void` keeps the promise from being returned to React, which expects a cleanup function or
  // nothing. A failed load is swallowed and the page stays up.
  useEffect(() => void loadFonts({ ...markFonts, ...menuFonts }).catch(() => {}), []);
  // An unknown name falls back to the whole list. The prop is read on the first render only; after
  // that, presses decide.
  const [chosen, setChosen] = useState(section && section in gallery ? section : undefined);
  const names = Object.keys(gallery).filter((name) => !chosen || name === chosen);
  return (
    <SafeAreaProvider>
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        {chosen && (
          <Touchable onPress={() => setChosen(undefined)}>
            <Text look="label" size="sizeMini" color="defaultGray60">
              Todas as seções
            </Text>
          </Touchable>
        )}
        {names.map((name) => (
          <Fragment key={name}>
            <Touchable onPress={() => setChosen(name)}>
              <Text look="title" color="default30" style={styles.name}>
                {name}
              </Text>
            </Touchable>
            {gallery[name]?.()}
          </Fragment>
        ))}
      </ScrollView>
    </SafeAreaProvider>
  );
}

/**
 * Sections that need the full width cancel this padding of 16 with a horizontal margin of -16.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { padding: 16, gap: 12 },
  name: { marginTop: 16 },
});
