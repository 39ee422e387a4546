import appEventBus, { TD_EVENTS } from '.';

const message = { codigo: 'AB12CD', usuarioId: '5f0000000000000000000001' };

test('every registration hears an event until its own subscription is removed', () => {
  const listener = jest.fn();
  const first = appEventBus.addListener(TD_EVENTS.PEDIDO_NEW_MESSAGE, listener);
  const second = appEventBus.addListener(TD_EVENTS.PEDIDO_NEW_MESSAGE, listener);
  appEventBus.emit(TD_EVENTS.PEDIDO_NEW_MESSAGE, message);
  expect(listener.mock.calls).toEqual([[message], [message]]);

  first.remove();
  first.remove();
  appEventBus.emit(TD_EVENTS.PEDIDO_NEW_MESSAGE, message);
  expect(listener).toHaveBeenCalledTimes(3);
  second.remove();
});

test('listeners are called at once and in order, and may leave or join meanwhile', () => {
  const calls: string[] = [];
  const leaving = appEventBus.addListener(TD_EVENTS.APP_FOREGROUND, () => {
    calls.push('leaving');
    leaving.remove();
    appEventBus.addListener(TD_EVENTS.APP_FOREGROUND, () => calls.push('joined'));
  });
  appEventBus.addListener(TD_EVENTS.APP_FOREGROUND, () => calls.push('staying'));

  appEventBus.emit(TD_EVENTS.APP_BACKGROUND);
  appEventBus.emit(TD_EVENTS.APP_FOREGROUND);
  expect(calls).toEqual(['leaving', 'staying']);
  appEventBus.emit(TD_EVENTS.APP_FOREGROUND);
  expect(calls.slice(2)).toEqual(['staying', 'joined']);
});
