import type { ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Text, Touchable } from '@/_components';
import { colors, HEIGHT_SCREEN, normalizeWidPx, WIDTH_SCREEN } from '@/config/theme';
import { type AppDispatch, useAppDispatch } from '@/store';
import { closeKnowMoreCashbackModal } from '@/store/actions/noticeActions';
import { KnowMoreCashback } from './KnowMoreCashback';

type Topic = { content: ReactElement; heightOfScreen: number; close: (dispatch: AppDispatch) => void };

const TOPICS = {
  KNOW_MORE_CASHBACK_MODAL: {
    content: <KnowMoreCashback />,
    heightOfScreen: 0.75,
    close: (dispatch) => dispatch(closeKnowMoreCashbackModal()),
  },
} satisfies Record<string, Topic>;

export function KnowMoreModal({ knowMoreTopic }: { knowMoreTopic: keyof typeof TOPICS }) {
  const dispatch = useAppDispatch();
  const { content, heightOfScreen, close } = TOPICS[knowMoreTopic];
  const onClose = () => close(dispatch);
  return (
    <View style={styles.screen}>
      <Pressable style={StyleSheet.absoluteFill} onPress={onClose} aria-hidden tabIndex={-1} />
      <View style={[styles.box, { height: HEIGHT_SCREEN * heightOfScreen }]}>
        {content}
        <Touchable onPress={onClose} hitSlop={40} aria-label="Fechar">
          <Text look="title" size="sizeTitle01" color="newBrandRed">
            Fechar
          </Text>
        </Touchable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.bgModal },
  box: {
    width: WIDTH_SCREEN * 0.95,
    padding: normalizeWidPx(24),
    gap: normalizeWidPx(16),
    alignItems: 'center',
    borderRadius: normalizeWidPx(16),
    backgroundColor: colors.white,
  },
});
