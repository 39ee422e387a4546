import { sharedMarketplace } from '@/testing/marketplace';
import { hurryTimeouts } from '@/testing/request';
import { AUTH_ACTIONS, LOCATION_ACTIONS } from '../actionTypes';
import { FEIRA, signedInStore } from '../testing/signedInStore';
import { getBanners } from './bannersActions';
import { setIsCashbackVisible } from './cashbackActions';

const BANNERS_PATH = '/api/places/app/banner-ativos-v2';

const sandbox = sharedMarketplace();

function open() {
  const opened = signedInStore(sandbox);
  return { ...opened, titles: () => opened.state().banners.locationBanners.map(({ titulo }) => titulo) };
}

describe('the home banners', () => {
  test('begin with the cashback banner where cashback is offered to the person', async () => {
    const { dispatch, state, titles } = open();
    await dispatch(getBanners());
    const [first, ...others] = titles();
    expect(first).toBe('staticCashbackBanner');
    expect(others.length).toBeGreaterThan(2);

    dispatch({ type: LOCATION_ACTIONS.SET_DESTINO_ENTREGA, payload: FEIRA });
    await dispatch(getBanners());
    expect(titles()).not.toContain('staticCashbackBanner');
    expect(state().cashback.isCashbackVisible).toBe(false);

    dispatch({ type: AUTH_ACTIONS.CLEAR_AUTH });
    await dispatch(getBanners());
    expect(titles()).not.toContain('staticCashbackBanner');
  });

  test('stay as they are when the answer is no', async () => {
    const { dispatch, state } = open();
    dispatch(setIsCashbackVisible(true));
    const before = state();
    sandbox.rules.add({ path: BANNERS_PATH, body: { r: false, data: [] } });
    await dispatch(getBanners());
    expect(state()).toBe(before);
  });

  test('are reported when they do not come, and so is a broken cashback switch', async () => {
    const { dispatch, state, titles } = open();
    sandbox.rules.add({ path: BANNERS_PATH, status: 500 });
    await dispatch(getBanners());
    expect(state().system.debugErrorCodeIdentifier).toEqual([73]);
    sandbox.rules.add({ path: '/_out/bucket/*', body: 'no JSON', headers: { 'content-type': 'text/plain' } });
    await dispatch(getBanners());
    expect(state().system.debugErrorCodeIdentifier).toEqual([73, 44]);
    expect(titles().length).toBeGreaterThan(2);
  });

  test('wait a few seconds for the cashback switch, not for ever', async () => {
    const { dispatch, titles } = open();
    hurryTimeouts();
    sandbox.rules.add({ path: '/_out/bucket/*', held: true });
    await dispatch(getBanners());
    expect(titles().length).toBeGreaterThan(2);
  });
});
