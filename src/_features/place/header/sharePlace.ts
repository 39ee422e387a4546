import { isObjectEmpty } from '@/helpers';
import { links } from '@/platform/links';
import { shareSheet } from '@/platform/share';
import type { PlaceRecord } from '@/records';
import { AvatarPlaceThumb } from '@/services/images';
import type { AppThunk } from '@/store';
import { tellFailure } from '@/store/actions/noticeActions';

const linkTo = ({ _id, nomeExibicao, avatar, localizacao }: PlaceRecord): Promise<string> => {
  const hasPosition = localizacao instanceof Object && !isObjectEmpty(localizacao);
  return links.createShareLink({
    title: nomeExibicao,
    imageUrl: AvatarPlaceThumb(avatar?.publicId ?? '', avatar?.version ?? ''),
    params: {
      $canonical_identifier: 'placeLink',
      placeId: _id,
      ...(hasPosition && { placeLocalizacao: JSON.stringify(localizacao) }),
    },
  });
};

/** Hands out a link that opens the place. A person who closes the phone's sheet is told nothing. */
export const sharePlace =
  (place: PlaceRecord): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const url = await linkTo(place).catch(() => undefined);
    if (!url) {
      dispatch(tellFailure());
      return;
    }
    const message = `Faça seu pedido agora! Visite ${place.nomeExibicao} no tarvo delivery 💜`;
    await shareSheet.share({ title: 'Compartilhar', message, url }).catch(() => {});
  };
