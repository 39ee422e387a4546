import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { imagePicker } from '@/platform/imagePicker';
import type { PickedImage } from '@/platform/imagePicker/types';
import { ImagePicker } from '.';

const MB = 1_048_576;
const image = (fileName: string, megabytes = 1): PickedImage => ({ fileName, fileSize: megabytes * MB });

const callback = jest.fn();
const gallery = jest.spyOn(imagePicker, 'launchImageLibrary');

beforeEach(() => {
  callback.mockClear();
  gallery.mockReset();
});

function Attachments({ start }: { start: PickedImage[] }) {
  const [images, setImages] = useState(start);
  return (
    <ImagePicker
      images={images}
      selectionLimit={3}
      imagesSizeLimitInMB={9.5}
      imagePickerCallback={(result) => {
        callback(result);
        setImages([...images, ...(result.assets ?? [])]);
      }}
      removeImageCallback={(position) => setImages(images.filter((_, index) => index !== position))}
    />
  );
}

async function pickFromGallery() {
  fireEvent.press(screen.getByRole('button', { name: 'adicionar arquivos' }));
  await act(async () => {
    fireEvent.press(screen.getByRole('button', { name: 'abrir galeria' }));
  });
}

test('offers the places that are left, and says when there are none', async () => {
  render(<Attachments start={[image('a.jpg'), image('b.jpg')]} />);
  gallery.mockResolvedValue({ assets: [image('c.jpg')] });
  await pickFromGallery();
  expect(gallery).toHaveBeenCalledWith(expect.objectContaining({ selectionLimit: 1, maxWidth: 1280, quality: 0.8 }));
  expect(screen.getByText('c.jpg')).toBeTruthy();

  fireEvent.press(screen.getByRole('button', { name: 'adicionar arquivos' }));
  expect(screen.queryByText('Como deseja adicionar?')).toBeNull();
  expect(screen.getByText('Opa! Você atingiu a quantidade máxima de 3 itens!')).toBeTruthy();

  fireEvent.press(screen.getByRole('button', { name: 'Remover b.jpg' }));
  expect(screen.getByText('(até 3 itens, nos formatos .jpg ou .png)')).toBeTruthy();
});

test.each([
  [9.504, true],
  [9.506, false],
])('with %s MB in all, accepts the pictures: %s', async (megabytes, isAccepted) => {
  render(<Attachments start={[image('a.jpg', 5)]} />);
  gallery.mockResolvedValue({ assets: [image('b.jpg', megabytes - 5)] });
  await pickFromGallery();
  expect(callback).toHaveBeenCalledTimes(isAccepted ? 1 : 0);
  expect(screen.queryByText('Como deseja adicionar?')).toBeNull();
  expect(Boolean(screen.queryByText(/Nosso limite é de 9.5MB/))).toBe(!isAccepted);
});

test('hands a cancelled choice on', async () => {
  render(<Attachments start={[]} />);
  gallery.mockResolvedValue({ didCancel: true });
  await pickFromGallery();
  expect(callback).toHaveBeenCalledWith({ didCancel: true });
});

test('the dialog does not lie over what an iPhone opens', async () => {
  render(<Attachments start={[]} />);
  gallery.mockReturnValue(new Promise(() => {}));
  await pickFromGallery();
  expect(screen.queryByText('Como deseja adicionar?')).toBeNull();
});

test('says why a picture did not come', async () => {
  render(<Attachments start={[]} />);
  gallery.mockResolvedValue({ errorCode: 'others' });
  await pickFromGallery();
  expect(screen.getByText(/Não foi possível adicionar a imagem/)).toBeTruthy();

  jest.spyOn(imagePicker, 'launchCamera').mockResolvedValue({ errorCode: 'permission' });
  fireEvent.press(screen.getByRole('button', { name: 'adicionar arquivos' }));
  await act(async () => {
    fireEvent.press(screen.getByRole('button', { name: 'tirar foto' }));
  });
  expect(screen.getByText(/permita o acesso à câmera/)).toBeTruthy();
});
