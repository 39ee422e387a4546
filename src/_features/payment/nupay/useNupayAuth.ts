import { useEffect, useRef, useState } from 'react';
import { withoutNulls } from '@/helpers/withoutNulls';
import { type LinkEvent, links } from '@/platform/links';
import { opener } from '@/platform/opener';
import { useAppDispatch, useAppSelector } from '@/store';
import { selectSignedInUsuario } from '@/store/selectors';
import { putNupayRefreshToken, useGetNupayRedirectUri } from '../queries/nupay';

export type NupayAuthPageState = 'idle' | 'loading' | 'success' | 'canceled';

/** Sends the person to their bank, and completes the authorisation when the bank sends them back. */
export function useNupayAuth(): { pageState: NupayAuthPageState } {
  const dispatch = useAppDispatch();
  const usuarioId = useAppSelector((state) => selectSignedInUsuario(state)?._id);
  const [pageState, setPageState] = useState<NupayAuthPageState>('idle');
  const sentCode = useRef<string>(undefined);

  const { data: bank, isError } = useGetNupayRedirectUri(
    { usuarioId: usuarioId ?? '' },
    { enabled: usuarioId !== undefined },
  );

  useEffect(() => {
    if (isError) setPageState('canceled');
  }, [isError]);

  useEffect(() => {
    if (bank) opener.openURL(bank.redirectUri).catch(() => setPageState('canceled'));
  }, [bank]);

  const handleReturn = async (event: LinkEvent) => {
    const { params = {} } = withoutNulls(event);
    if (params['+clicked_branch_link'] === false) return;
    const { error, code, state } = params;
    if (error || !code || !state || !usuarioId) {
      setPageState('canceled');
      return;
    }
    // The app may hear twice of one return from the bank, which takes its code once.
    if (code === sentCode.current) return;
    sentCode.current = code;
    setPageState('loading');
    try {
      await dispatch(putNupayRefreshToken({ userId: usuarioId, code, state }));
      setPageState('success');
    } catch {
      setPageState('canceled');
    }
  };

  useEffect(() => links.subscribe(handleReturn), [usuarioId]);

  return { pageState };
}
