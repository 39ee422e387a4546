import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { colors } from '@/config/theme';
import { BackNavigationBar, type BackNavigationBarProps } from '../backNavigationBar';
import { GeneralError } from '../generalError';
import { Loader } from '../loader';

type PageWrapperProps = Omit<BackNavigationBarProps, 'style'> & {
  loading?: boolean;
  /** Anything that counts as true shows the error page. */
  error?: unknown;
  /** The error page's way to try again. */
  handleReload?: () => void;
  scrollable?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  /** Takes the title bar's place; an empty element leaves the page without a bar. */
  customNavigationBar?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** The shell of a full screen: title bar, and below it a spinner, the error page or the screen's own content. */
export function PageWrapper({ customNavigationBar, style, loading, error, handleReload, ...rest }: PageWrapperProps) {
  const { scrollable, contentStyle, children, ...bar } = rest;
  return (
    // In a window the page reaches up to the phone's white clock, which needs the bar's colour behind it.
    <SafeAreaView edges={['top']} style={styles.window}>
      <SafeAreaView edges={['right', 'bottom', 'left']} style={[styles.page, style]}>
        {customNavigationBar === undefined ? <BackNavigationBar {...bar} /> : customNavigationBar}
        {loading ? (
          <Loader style={styles.loader} />
        ) : error ? (
          <GeneralError buttonText="recarregar" onButtonPress={handleReload} />
        ) : (
          <Content scrollable={scrollable} contentStyle={contentStyle}>
            {children}
          </Content>
        )}
      </SafeAreaView>
    </SafeAreaView>
  );
}

function Content({
  scrollable,
  contentStyle,
  children,
}: Pick<PageWrapperProps, 'scrollable' | 'contentStyle' | 'children'>) {
  if (scrollable) {
    return (
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.scroll}
        contentContainerStyle={[styles.scrollContent, contentStyle]}
      >
        {children}
      </ScrollView>
    );
  }
  return contentStyle ? <View style={contentStyle}>{children}</View> : children;
}

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: colors.brand20 },
  page: { flex: 1, backgroundColor: colors.white },
  loader: { backgroundColor: colors.white },
  scroll: { flex: 1 },
  scrollContent: { flexGrow: 1 },
});
