import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { CashbackStatementPage } from '@/records';
import { useReloadOnReconnect, useReloadOnReturn } from '@/services/cache';
import { dataOf } from '@/services/dataOf';
import { latestOnly } from '@/services/latest';
import { Requests } from '@/services/requests';
import { useAppDispatch } from '@/store';
import { loadAvailableBalance, loadPendingBalance } from '@/store/actions/cashbackActions';
import { eventFailureText, sendError } from '@/store/actions/errorActions';
import { firstPage, type Statement, withNextPage } from '../cashback/statement';

const PAGE_SIZE = 30;

const isPage = (data: unknown) => Array.isArray((data as CashbackStatementPage | undefined)?.extratoTransacoes);

const getExtratos = async (page: number): Promise<CashbackStatementPage> =>
  dataOf(await Requests.getCashbackExtratosPagined(PAGE_SIZE, (page - 1) * PAGE_SIZE), isPage);

/** Puts the name of the step in front of its failure. */
const named = <Result>(step: string, result: Promise<Result>): Promise<Result> =>
  result.catch((failure) => {
    throw new Error(`${step}: ${failure instanceof Error ? failure.message : failure}`);
  });

/**
 * Both balances, which are kept in the store, and the statement page by page. A refresh begins with the first page
 * again.
 */
export function useCashbackAccount() {
  const dispatch = useAppDispatch();
  const [turns] = useState(latestOnly);
  const [state, setState] = useState<'loading' | 'failed' | 'ready'>('loading');
  /** How many are under way: a person may leave the app and come back meanwhile. */
  const [refreshes, setRefreshes] = useState(0);
  const isRefreshing = refreshes > 0;
  const [hasRefreshFailed, setHasRefreshFailed] = useState(false);
  const [statement, setStatement] = useState<Statement>({ entries: [], hasMore: false });
  const [page, setPage] = useState(1);
  const [isLoadingNextPage, setIsLoadingNextPage] = useState(false);
  const [hasNextPageFailed, setHasNextPageFailed] = useState(false);
  /** Whether the end of the list came near, and the entries below it have not come yet. */
  const isMoreAwaited = useRef(false);

  /** Tells whether everything came. */
  const getScreenData = async (event: string, code: number): Promise<boolean> => {
    const turn = turns.begin();
    setIsLoadingNextPage(false);
    setHasNextPageFailed(false);
    try {
      const [first] = await Promise.all([
        named('getExtratos()', getExtratos(1)),
        named('getAvailableBalance()', dispatch(loadAvailableBalance())),
        named('getPendingBalance()', dispatch(loadPendingBalance())),
      ]);
      if (turn.isCurrent()) {
        setStatement(firstPage(first));
        setPage(1);
        setHasRefreshFailed(false);
      }
      return true;
    } catch (failure) {
      if (turn.isCurrent()) setHasRefreshFailed(true);
      dispatch(sendError(eventFailureText(`CashbackScreen.${event}()`, failure), code));
      return false;
    }
  };

  const show = async (event: string, code: number) => {
    setState('loading');
    setState((await getScreenData(event, code)) ? 'ready' : 'failed');
  };
  const loadFirst = useEffectEvent(() => show('firstLoad', 52));
  useEffect(() => void loadFirst(), []);
  const reload = () => show('reload', 53);
  useReloadOnReconnect(state === 'failed', reload);

  const refresh = async () => {
    setRefreshes((count) => count + 1);
    await getScreenData('refresh', 54);
    setRefreshes((count) => count - 1);
  };
  useReloadOnReturn(() => state === 'ready' && refresh());

  /** A page that did not come is asked for again at the next call. */
  const loadNextPage = async () => {
    if (!statement.hasMore) return;
    isMoreAwaited.current = true;
    if (isLoadingNextPage || isRefreshing) return;
    const turn = turns.begin();
    setIsLoadingNextPage(true);
    setHasNextPageFailed(false);
    const next = await getExtratos(page + 1).catch(() => undefined);
    if (!turn.isCurrent()) return;
    setIsLoadingNextPage(false);
    setHasNextPageFailed(!next);
    if (!next) return;
    isMoreAwaited.current = false;
    setStatement(withNextPage(statement, next));
    setPage(page + 1);
  };
  // A refresh drops the page that is under way, and the list reports its end once.
  const goOn = useEffectEvent(() => isMoreAwaited.current && loadNextPage());
  useEffect(() => {
    if (!isRefreshing) goOn();
  }, [isRefreshing]);

  return {
    state,
    entries: statement.entries,
    reload,
    isRefreshing,
    hasRefreshFailed,
    refresh,
    isLoadingNextPage,
    hasNextPageFailed,
    loadNextPage,
  };
}
