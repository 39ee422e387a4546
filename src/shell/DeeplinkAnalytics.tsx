import { useEffect, useRef } from 'react';
import { isObjectEmpty } from '@/helpers';
import type { BranchLinkParams } from '@/platform/links';
import { AnalyticsAdapter } from '@/services/analytics';
import { useAppSelector } from '@/store';

type DeeplinkAnalyticsProps = {
  /** Parameters of the link service's latest event. */
  deeplink?: BranchLinkParams;
};

/** Records the link that led the person here, once in a run of the app, as soon as a token allows it. */
export function DeeplinkAnalytics({ deeplink }: DeeplinkAnalyticsProps) {
  const guestToken = useAppSelector(({ auth }) => auth.visitante?.token);
  const userToken = useAppSelector(({ auth }) => auth.usuario?.token);
  const hasRecorded = useRef(false);

  useEffect(() => {
    if (hasRecorded.current || !(guestToken || userToken) || !deeplink || isObjectEmpty(deeplink)) return;
    hasRecorded.current = true;
    const visit = {
      utm_medium: deeplink['~feature'],
      utm_source: deeplink['~channel'],
      utm_campaign: deeplink['~campaign'],
      referringLink: deeplink['~referring_link'],
      marketingTitle: deeplink.$marketing_title,
      canonicalIdentifier: deeplink.$canonical_identifier,
      ogTitle: deeplink.$og_title,
      placeId: deeplink.placeId,
    };
    AnalyticsAdapter.registerEvent('visit_deeplink', visit);
    AnalyticsAdapter.registerEventOnDatabase('USER_CLICKED_ON_DEEPLINK', { ...visit, isTrackEvent: true });
  }, [guestToken, userToken, deeplink]);

  return null;
}
