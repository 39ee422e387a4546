import { equal, rejects } from 'node:assert/strict';
import { setTimeout as wait } from 'node:timers/promises';
import type { App } from './startApp.ts';

type Forms = {
  alerts: typeof import('../../src/platform/alerts');
  analytics: typeof import('../../src/platform/analytics');
  appState: typeof import('../../src/platform/appState');
  backKey: typeof import('../../src/platform/backKey');
  clipboard: typeof import('../../src/platform/clipboard');
  crashReports: typeof import('../../src/platform/crashReports');
  device: typeof import('../../src/platform/device');
  fingerprint: typeof import('../../src/platform/fingerprint');
  imagePicker: typeof import('../../src/platform/imagePicker');
  keyboard: typeof import('../../src/platform/keyboard');
  links: typeof import('../../src/platform/links');
  network: typeof import('../../src/platform/network');
  opener: typeof import('../../src/platform/opener');
  payments: typeof import('../../src/platform/payments');
  permissions: typeof import('../../src/platform/permissions');
  position: typeof import('../../src/platform/position');
  push: typeof import('../../src/platform/push');
  realtime: typeof import('../../src/platform/realtime');
  share: typeof import('../../src/platform/share');
  splash: typeof import('../../src/platform/splash');
  storage: typeof import('../../src/platform/storage');
  tracking: typeof import('../../src/platform/tracking');
  updates: typeof import('../../src/platform/updates');
};

const PICTURE = { quality: 0.7, maxWidth: 800, maxHeight: 800 };

/** Asks each of the phone's services for what the app may ask of it. */
const CALLS: { [Name in keyof Forms]: (form: Forms[Name]) => unknown } = {
  alerts({ alerts }) {
    alerts.alert('Sair', 'Deseja sair?', [{ text: 'Não', style: 'cancel' }, { text: 'Sim' }]);
    alerts.tell('Código copiado');
  },
  analytics({ firebaseAnalytics, facebookEvents }) {
    firebaseAnalytics.logEvent('view_item', { produtoId: 'd1' });
    firebaseAnalytics.logScreenView({ screen_name: 'home' });
    firebaseAnalytics.setUserId('a1');
    facebookEvents.logEvent('Comprar', { content_id: 'ABC', currency: 50 });
    facebookEvents.logEvent('Registro');
  },
  appState({ appState }) {
    equal(appState.currentState, 'active');
    appState.addChangeListener(() => {}).remove();
  },
  backKey({ backKey }) {
    backKey.addListener(() => true).remove();
    backKey.exitApp();
  },
  async clipboard({ clipboard }) {
    await clipboard.setString('ABC123');
    equal(await clipboard.getString(), 'ABC123');
  },
  crashReports({ crashReports }) {
    crashReports.setUser({ id: 'a1' });
    crashReports.setTag('screen', 'home');
    crashReports.setExtra('order', 'ABC123');
    crashReports.captureMessage('Nothing happened');
    crashReports.setUser(null);
  },
  async device({ device }) {
    for (const value of [device.model, device.bundleId, device.version, device.systemVersion])
      equal(typeof value, 'string');
    equal(await device.isEmulator(), false);
    equal(typeof (await device.getUniqueId()), 'string');
    equal(typeof (await device.getUserAgent()), 'string');
    equal(typeof (await device.getLastUpdateTime()), 'number');
  },
  async fingerprint({ getFingerprint }) {
    equal(typeof (await getFingerprint()), 'string');
  },
  async imagePicker({ imagePicker }) {
    equal((await imagePicker.launchImageLibrary(PICTURE)).assets?.[0]?.type, 'image/jpeg');
    equal((await imagePicker.launchCamera(PICTURE)).didCancel, true);
  },
  keyboard({ keyboard }) {
    equal(keyboard.isVisible(), false);
    keyboard.addListener('show', () => {}).remove();
    keyboard.dismiss();
  },
  async links({ links }) {
    equal(await links.getInitialURL(), null);
    links.subscribeURL(() => {})();
    const url = await links.createShareLink({ title: 'Cantina', description: 'Peça aqui', params: { placeId: 'b1' } });
    equal(url, 'https://tarvodelivery.app.link/abc');
  },
  async network({ network }) {
    equal((await network.fetch()).isConnected, true);
    network.addEventListener(() => {})();
  },
  async opener({ opener }) {
    equal(await opener.canOpenURL('whatsapp://send'), true);
    await opener.openURL('tel:+5571900000001');
    await opener.openSettings();
  },
  async payments({ paymentClient }) {
    // This build has no payment client, so a payment must fail.
    await rejects(paymentClient.googlePay());
  },
  async permissions({ permissions }) {
    const why = { title: 'Notificações', message: 'Saiba do seu pedido' };
    equal(await permissions.check('location'), 'granted');
    equal(await permissions.request('location', why), 'granted');
    await permissions.check('notifications');
    await permissions.request('notifications', why);
  },
  async position({ position }) {
    const options = { enableHighAccuracy: true, timeout: 1000, maximumAge: 1000 };
    equal((await position.getCurrentPosition(options)).coords.latitude, -13.00793);
  },
  async push({ push }) {
    push.promptLocation();
    await push.promptForPushNotifications();
    push.setNotificationReceivedHandler(() => {});
    push.setNotificationOpenedHandler(() => {});
    push.sendTags({ city: 'Salvador' });
    push.setExternalUserId('a1');
    await push.disablePush(true);
    await push.disablePush(false);
    await push.getDeviceState();
    push.clearHandlers();
  },
  realtime({ realtime }) {
    const authorization = { endpoint: 'https://tarvo.example/auth', params: {}, headers: {} };
    realtime.connect({ key: 'local', cluster: 'us2', authorization }).disconnect();
  },
  share: ({ shareSheet }) => shareSheet.share({ message: 'Olha só', title: 'Cantina', url: 'https://tarvo.example' }),
  splash({ nativeSplash }) {
    nativeSplash.setOptions({ fade: true, duration: 100 });
    nativeSplash.hide();
  },
  async storage({ storage, protectedStorage }) {
    for (const store of [storage, protectedStorage]) {
      await store.setItem('key', 'value');
      equal(await store.getItem('key'), 'value');
      await store.removeItem('key');
      equal(await store.getItem('key'), null);
    }
  },
  async tracking({ tracking }) {
    await tracking.getStatus();
    await tracking.requestPermission();
  },
  async updates({ updates }) {
    equal(await updates.download(), false);
  },
};

const PATIENCE = 3000;
const LATE = Symbol();

/** What goes wrong when the app talks to the phone's services, each by its name. */
export async function askThePhone({ exportsOf, explain }: App): Promise<string[]> {
  const problems: string[] = [];
  for (const [name, ask] of Object.entries(CALLS)) {
    const form = exportsOf(`/src/platform/${name}/index.ios.ts`) ?? exportsOf(`/src/platform/${name}/index.ts`);
    // A bundle leaves out what no screen uses yet.
    if (!form) continue;
    try {
      const answer = (ask as (form: unknown) => unknown)(form);
      if ((await Promise.race([answer, wait(PATIENCE, LATE)])) === LATE) problems.push(`platform/${name}: no answer`);
    } catch (error) {
      problems.push(`platform/${name}: ${explain(error)}`);
    }
  }
  return problems;
}
