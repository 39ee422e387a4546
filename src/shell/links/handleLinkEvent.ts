import type { BranchLinkParams, LinkEvent } from '@/platform/links';
import { settings } from '@/platform/settings';
import type { AppThunk } from '@/store';
import { deepLinkVerifyIfUserIsLogged } from './deepLinkVerifyIfUserIsLogged';
import { followLink } from './followLink';
import { whereabouts } from './whereabouts';

const kindOf = ({ $deeplink_path, $canonical_identifier }: BranchLinkParams): string =>
  $deeplink_path || ($canonical_identifier === 'placeLink' ? 'PLACE' : '');

const isRootAddress = (link: string | undefined): boolean =>
  link !== undefined && link.replace(/^https?:\/\//, '').replace(/\/$/, '') === settings.LINK_DOMAIN;

/** A link that only opens the app, and events that come from no tapped link, ask for nothing. */
const asksForSomething = ({ error, params }: LinkEvent): boolean =>
  !error &&
  params?.['+non_branch_link'] === undefined &&
  params?.['+clicked_branch_link'] === true &&
  !isRootAddress(params['~referring_link']) &&
  params.initialScreen !== 'true';

export const handleLinkEvent =
  (event: LinkEvent): AppThunk =>
  (dispatch, getState) => {
    const { params } = event;
    if (!params || !asksForSomething(event)) return;
    const kind = kindOf(params);
    dispatch(followLink(kind, params));
    // A link to the open carts waits for the sign-in without a notice.
    const isNobodyInside = ['closed', 'signIn'].includes(whereabouts(getState()));
    if (isNobodyInside && kind !== 'CART_LIST') dispatch(deepLinkVerifyIfUserIsLogged());
  };
