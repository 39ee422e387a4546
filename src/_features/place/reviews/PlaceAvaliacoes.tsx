import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loader, PageWrapper, Picture, Text } from '@/_components';
import { EmptyState } from '@/catalogue/EmptyState';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { fromNow } from '@/helpers';
import { AvaliacaoNota } from '@/legacy-components/AvaliacaoNota';
import type { PlaceReview } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { AvatarIcon } from '@/services/images/AvatarIcon';
import { useRouteParams } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { usePlaceReviews } from '../queries/reviews';

/** What people say of a place, and what it answers. */
export function PlaceAvaliacoes() {
  const { place } = useRouteParams(Routes.placeAvaliacoes);
  const reviews = usePlaceReviews(place._id);
  useEffect(() => AnalyticsAdapter.registerScreenView('PlaceAvaliacoes'));
  return (
    <PageWrapper
      barTitle="Avaliações"
      chevronDirection="left"
      scrollable
      error={reviews.isError && !reviews.data}
      handleReload={reviews.refetch}
      contentStyle={styles.page}
    >
      <Text look="title" style={styles.centred}>
        {place.nomeExibicao}
      </Text>
      {Boolean(place.notaAvaliacao) && <AvaliacaoNota big isHorizontal nota={place.notaAvaliacao} />}
      {reviews.data?.length === 0 && <EmptyState icon="feedback" text="Nenhum comentário por aqui" isBelowContent />}
      {reviews.data?.map((review) => (
        <Review key={review._id} review={review} />
      ))}
      {reviews.isLoading && <Loader />}
    </PageWrapper>
  );
}

function Review({ review }: { review: PlaceReview }) {
  const [firstName = ''] = (review.usuario?.nome ?? '').split(' ');
  return (
    <View style={styles.review}>
      <View style={styles.person}>
        <Picture source={new AvatarIcon(firstName || 'Tarvo Delivery').url} style={styles.avatar} />
        <Text look="small" numberOfLines={1}>
          {firstName}
        </Text>
      </View>
      <View style={styles.bubble}>
        <View style={styles.tip} />
        <View style={styles.firstLine}>
          <AvaliacaoNota isHorizontal nota={review.notaFinal} />
          <Text look="small">Há {fromNow(review.createdAt).trim()}</Text>
        </View>
        {Boolean(review.comentarioUsuario) && <Text>{review.comentarioUsuario}</Text>}
        {Boolean(review.respostaPlace) && (
          <View style={styles.answer}>
            <Text look="label" face="montserratBold">
              Resposta:
            </Text>
            <Text>{review.respostaPlace}</Text>
          </View>
        )}
      </View>
    </View>
  );
}

const AVATAR = normalizeWidPx(45);

const styles = StyleSheet.create({
  page: { gap: normalizeWidPx(16), padding: PAGE_EDGE },
  centred: { textAlign: 'center' },
  review: { flexDirection: 'row', gap: normalizeWidPx(14) },
  person: { alignItems: 'center', gap: normalizeWidPx(4), width: normalizeWidPx(56) },
  avatar: { width: AVATAR, height: AVATAR, borderRadius: AVATAR / 2 },
  bubble: {
    flex: 1,
    gap: normalizeWidPx(8),
    padding: normalizeWidPx(12),
    borderRadius: normalizeWidPx(10),
    backgroundColor: colors.verySoftGray,
  },
  /** Points to the picture of the speaker. */
  tip: {
    position: 'absolute',
    top: AVATAR / 2 - normalizeWidPx(6),
    left: -normalizeWidPx(6),
    width: normalizeWidPx(12),
    height: normalizeWidPx(12),
    backgroundColor: colors.verySoftGray,
    transform: [{ rotate: '45deg' }],
  },
  firstLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  answer: {
    gap: normalizeWidPx(4),
    paddingTop: normalizeWidPx(8),
    borderTopWidth: 1,
    borderTopColor: colors.defaultGray10,
  },
});
