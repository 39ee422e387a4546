import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '@/config/theme';
import { Icon } from '../icon';
import { Touchable } from '../touchable';
import type { RefreshControlProps } from './types';
import { PULL_TO_REFRESH, usePull } from './usePull';

/**
 * Pull to refresh, handed to a list as its `refreshControl`, which then wraps itself in it. A finger or the mouse pulls the
 * disc down. For a keyboard or a screen reader it is a button, on show while it has the focus.
 */
export function RefreshControl({
  refreshing,
  onRefresh,
  enabled = true,
  progressViewOffset = 0,
  style,
  children,
}: RefreshControlProps) {
  const area = useRef<ComponentRef<typeof View>>(null);
  const pull = usePull(area, enabled && !refreshing ? onRefresh : undefined);
  const [isFocused, setIsFocused] = useState(false);
  const isOut = pull > 0 || refreshing || isFocused;
  const way = pull > 0 ? pull : PULL_TO_REFRESH;

  return (
    <View ref={area} style={[style, styles.area]}>
      {enabled && (
        <Touchable
          aria-label={refreshing ? 'Atualizando' : 'Atualizar'}
          aria-busy={refreshing}
          disabled={refreshing}
          onPress={() => onRefresh?.()}
          onFocus={({ currentTarget }) => setIsFocused((currentTarget as unknown as Element).matches(':focus-visible'))}
          onBlur={() => setIsFocused(false)}
          style={isOut ? [styles.disc, { transform: [{ translateY: progressViewOffset + way }] }] : styles.unseen}
        >
          <View
            style={refreshing ? styles.turning : { transform: [{ rotate: `${(pull / PULL_TO_REFRESH) * 270}deg` }] }}
          >
            <Icon name="refresh" size={22} color={colors.brand20} />
          </View>
        </Touchable>
      )}
      {children}
    </View>
  );
}

const DISC = 40;

const styles = StyleSheet.create({
  area: { overflow: 'hidden' },
  disc: {
    position: 'absolute',
    zIndex: 1,
    top: -DISC,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    backgroundColor: colors.white,
    boxShadow: '0px 1px 4px rgba(0, 0, 0, 0.25)',
    // The disc fades in, so that it is hardly seen for a short reload that nobody asked for.
    animationKeyframes: { '0%': { opacity: 0 }, '100%': { opacity: 1 } },
    animationDuration: '200ms',
  } as ViewStyle,
  // An element without any size could not get the focus.
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0 },
  turning: {
    animationKeyframes: { '0%': { transform: 'rotate(270deg)' }, '100%': { transform: 'rotate(630deg)' } },
    animationDuration: '900ms',
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  } as ViewStyle,
});
