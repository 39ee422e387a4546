import { position } from '@/platform/position';
import { LocalStorageAdapter, localStorageItems } from '@/services/storage';
import { NO_LOCATION_KEY } from '@/store/actions/auth/checkIn';
import { BARRA } from '@/store/testing/signedInStore';
import { feedbackMessageOf } from './feedbackMessage';

const storage = new LocalStorageAdapter();
const getPosition = jest.spyOn(position, 'getCurrentPosition');
const topic = { text: 'Recebi uma mensagem estranha', placeholder: '', description: '' };
const HERE = { coords: { latitude: -13, longitude: -38.5 } } as Awaited<ReturnType<typeof position.getCurrentPosition>>;

beforeEach(() => {
  getPosition.mockReset().mockResolvedValue(HERE);
  return storage.removeItem(NO_LOCATION_KEY);
});

test('the message says from which city it comes, and takes its pictures along', async () => {
  await localStorageItems.destinoEntrega.set(BARRA, '1');
  const images = [{ type: 'image/jpeg', base64: 'AA' }, { type: 'image/webp', base64: 'BB' }, { base64: 'CC' }];
  const sent = await feedbackMessageOf({ message: ' Oi ', topic, images, usuarioId: '1' });
  expect(sent).toMatchObject({
    message: ' Oi ',
    tipo: 'MENSAGEM_ESTRANHA',
    files: ['data:image/jpg;base64,AA', 'data:image/png;base64,BB', 'data:image/png;base64,CC'],
    latitude: -13,
    longitude: -38.5,
    municipioId: BARRA.municipio?._id,
  });
  expect(sent.timezone).toMatch(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d-03:00$/);
});

test.each([
  ['is known to have none', () => storage.setItem(NO_LOCATION_KEY, 'nao'), 0],
  ['finds none', async () => void getPosition.mockRejectedValue({ code: 2 }), 1],
])('a phone that %s sends no position', async (_case, prepare, asked) => {
  await prepare();
  const sent = await feedbackMessageOf({ message: 'Oi', topic: { ...topic, text: 'Outra coisa' }, images: [] });
  expect(sent).toMatchObject({ latitude: 0, longitude: 0, tipo: '' });
  expect(sent).not.toHaveProperty('files');
  expect(sent).not.toHaveProperty('municipioId');
  expect(getPosition).toHaveBeenCalledTimes(asked);
});
