import { type ComponentRef, cloneElement, type ReactElement, useRef } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '@/config/theme';
import { Icon } from '../icon';
import { Touchable } from '../touchable';
import type { RefreshControlProps } from './types';
import { PULL_TO_REFRESH, usePull } from './usePull';

/** The room that a list leaves at its top for this control. */
export const RELOAD_TAB_HEIGHT: number = 18;

/**
 * Pull to refresh, handed to a list as its `refreshControl`, which then wraps itself in it. The list can be pulled by
 * finger or mouse, or reloaded with a small tab. The tab hangs from the list's upper edge, where the list leaves room
 * for it, or floats `progressViewOffset` below it.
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
  const { pull, isAtTop } = usePull(area, enabled && !refreshing ? onRefresh : undefined);
  const list = children as ReactElement<{ style?: StyleProp<ViewStyle> }>;

  return (
    <View ref={area} style={[style, styles.area]}>
      {cloneElement(list, { style: [list.props.style, enabled && progressViewOffset === 0 && styles.roomForTab] })}
      {pull > 0 && (
        <View pointerEvents="none" style={[styles.disc, { transform: [{ translateY: progressViewOffset + pull }] }]}>
          <View style={{ transform: [{ rotate: `${(pull / PULL_TO_REFRESH) * 270}deg` }] }}>
            <Icon name="refresh" size={22} color={colors.brand20} />
          </View>
        </View>
      )}
      {enabled && isAtTop && pull === 0 && (
        <Touchable
          aria-label={refreshing ? 'Atualizando' : 'Atualizar'}
          aria-busy={refreshing}
          disabled={refreshing}
          hitSlop={{ left: 10, right: 10 }}
          onPress={() => onRefresh?.()}
          style={[styles.tab, progressViewOffset > 0 && [styles.floatingTab, { top: progressViewOffset }]]}
        >
          {refreshing ? (
            <ActivityIndicator size={12} color={colors.brand20} />
          ) : (
            <Icon name="refresh" size={14} color={colors.brand20} />
          )}
        </Touchable>
      )}
    </View>
  );
}

const DISC = 40;

const overlay = {
  position: 'absolute',
  alignSelf: 'center',
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: colors.white,
  boxShadow: '0px 1px 4px rgba(0, 0, 0, 0.25)',
} as const;

const styles = StyleSheet.create({
  area: { overflow: 'hidden' },
  roomForTab: { paddingTop: RELOAD_TAB_HEIGHT },
  disc: { ...overlay, top: -DISC, width: DISC, height: DISC, borderRadius: DISC / 2 },
  tab: {
    ...overlay,
    top: 0,
    width: 40,
    height: RELOAD_TAB_HEIGHT,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
  },
  floatingTab: { borderRadius: 9 },
});
