import { isObjectEmpty } from '@/helpers';
import { links } from '@/platform/links';
import { shareSheet } from '@/platform/share';
import type { PlaceRecord } from '@/records';
import { AvatarPlaceThumb } from '@/services/images';

/** Hands out a link that opens the place. A person who changes their mind, or gets no link, is told nothing. */
export async function sharePlace({ _id, nomeExibicao, avatar, localizacao }: PlaceRecord): Promise<void> {
  const hasPosition = localizacao instanceof Object && !isObjectEmpty(localizacao);
  try {
    const url = await links.createShareLink({
      title: nomeExibicao,
      imageUrl: AvatarPlaceThumb(avatar?.publicId ?? '', avatar?.version ?? ''),
      params: {
        $canonical_identifier: 'placeLink',
        placeId: _id,
        ...(hasPosition && { placeLocalizacao: JSON.stringify(localizacao) }),
      },
    });
    await shareSheet.share({
      title: 'Compartilhar',
      message: `Faça seu pedido agora! Visite ${nomeExibicao} no tarvo delivery 💜`,
      url,
    });
  } catch {
    // The person is where they were.
  }
}
