import { type ComponentRef, useRef } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors } from '@/config/theme';
import { Icon } from '../icon';
import { Touchable } from '../touchable';
import type { RefreshControlProps } from './types';
import { PULL_TO_REFRESH, usePull } from './usePull';

/**
 * Pull to refresh, handed to a list as its `refreshControl`, which then wraps itself in it. The list can be pulled by
 * finger or mouse, or reloaded with the tab that hangs from its upper edge, or floats `progressViewOffset` below it.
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
  const isIdle = enabled && !refreshing;
  const { pull, isAtTop } = usePull(area, isIdle ? onRefresh : undefined);
  const isShown = refreshing || pull > 0;

  return (
    <View ref={area} style={[style, styles.area]}>
      {children}
      {isShown && (
        <View
          pointerEvents="none"
          style={[
            styles.disc,
            { transform: [{ translateY: progressViewOffset + (refreshing ? RESTING_PLACE : pull) }] },
          ]}
        >
          {refreshing ? (
            <ActivityIndicator aria-label="Atualizando" size="small" color={colors.brand20} />
          ) : (
            <View style={{ transform: [{ rotate: `${(pull / PULL_TO_REFRESH) * 270}deg` }] }}>
              <Icon name="refresh" size={22} color={colors.brand20} />
            </View>
          )}
        </View>
      )}
      {isIdle && isAtTop && !isShown && (
        <Touchable
          aria-label="Atualizar"
          hitSlop={{ left: 10, right: 10, bottom: 8 }}
          onPress={() => onRefresh?.()}
          style={[styles.tab, progressViewOffset > 0 && [styles.floatingTab, { top: progressViewOffset }]]}
        >
          <Icon name="refresh" size={14} color={colors.brand20} />
        </Touchable>
      )}
    </View>
  );
}

const RESTING_PLACE = 56;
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
  disc: { ...overlay, top: -DISC, width: DISC, height: DISC, borderRadius: DISC / 2 },
  tab: { ...overlay, top: 0, width: 40, height: 18, borderBottomLeftRadius: 12, borderBottomRightRadius: 12 },
  floatingTab: { borderRadius: 9 },
});
