import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { expect, it, onTestFinished, vi } from 'vitest';
import { deleteFiles, type FileRecord } from '../../device/files.ts';
import { pickFromLibrary } from '../../device/photoLibrary.ts';
import { bannerEvent } from '../banners/banner.ts';
import { KycPhoto } from './KycPhoto.tsx';

const camera = vi.hoisted(() => ({ takePictureAsync: vi.fn() }));
vi.mock('@react-navigation/native', () => ({ useNavigation: () => ({ goBack: () => {} }) }));
vi.mock('./useCameraPermission.ts', () => ({ useCameraPermission: () => true }));
vi.mock('../../device/files.ts', () => ({ deleteFiles: vi.fn() }));
vi.mock('expo-camera', async () => {
  const { useEffect, useImperativeHandle } = await import('react');
  return {
    CameraView: ({ ref, onCameraReady }: { ref: never; onCameraReady: () => void }) => {
      useImperativeHandle(ref, () => camera);
      useEffect(onCameraReady, []);
      return null;
    },
  };
});
vi.mock('../../device/photoLibrary.ts', () => ({
  getLibraryPermission: async () => 'granted',
  pickFromLibrary: vi.fn(async () => ['one', 'two', 'three'].map((name) => ({ uri: `file:///${name}.jpg` }))),
}));

const show = (onChange: (file: FileRecord) => void) =>
  render(
    <Provider store={createStore(() => ({ settings: { theme: 'night' } }))}>
      <KycPhoto photoName="id" textTranslationKey="takePhotoOfFrontOfId" onChange={onChange} />
    </Provider>,
  );
const deleted = () => vi.mocked(deleteFiles).mock.calls.flatMap(([files]) => [...files].map((file) => file?.uri));

it('keeps no photo that the flow does not take', async () => {
  const onChange = vi.fn();
  const page = show(onChange);
  await act(async () => fireEvent.click(screen.getByRole('button', { name: 'Photo library' })));
  expect(onChange).toHaveBeenCalledExactlyOnceWith({ name: 'id.jpg', type: 'image/jpeg', uri: 'file:///one.jpg' });
  expect(deleted()).toEqual(['file:///two.jpg', 'file:///three.jpg']);

  const taking = Promise.withResolvers<{ uri: string }>();
  camera.takePictureAsync.mockReturnValue(taking.promise);
  fireEvent.click(screen.getByRole('button', { name: 'Take photo' }));
  page.unmount();
  await act(async () => taking.resolve({ uri: 'file:///late.jpg' }));
  expect(onChange).toHaveBeenCalledTimes(1);
  expect(deleted()).toContain('file:///late.jpg');
});

it('a picked photo that is still on its way from the cloud does not replace the one taken meanwhile', async () => {
  const onChange = vi.fn();
  onTestFinished(show(onChange).unmount);
  const picking = Promise.withResolvers<{ uri: string }[]>();
  vi.mocked(pickFromLibrary).mockReturnValueOnce(picking.promise);
  await act(async () => fireEvent.click(screen.getByRole('button', { name: 'Photo library' })));
  camera.takePictureAsync.mockResolvedValue({ uri: 'file:///taken.jpg' });
  await act(async () => fireEvent.click(screen.getByRole('button', { name: 'Take photo' })));
  await act(async () => picking.resolve([{ uri: 'file:///cloud.jpg' }]));
  expect(onChange.mock.calls.map(([{ uri }]) => uri)).toEqual(['file:///taken.jpg']);
  expect(deleted()).toContain('file:///cloud.jpg');
});

it('a library that is opened and closed again takes no photo away that is still being made', async () => {
  const onChange = vi.fn();
  onTestFinished(show(onChange).unmount);
  const taking = Promise.withResolvers<object>();
  camera.takePictureAsync.mockReturnValue(taking.promise);
  await act(async () => fireEvent.click(screen.getByRole('button', { name: 'Take photo' })));
  vi.mocked(pickFromLibrary).mockResolvedValueOnce([]);
  await act(async () => fireEvent.click(screen.getByRole('button', { name: 'Photo library' })));
  await act(async () => taking.resolve({ uri: 'file:///taken.jpg' }));
  expect(onChange.mock.calls.map(([{ uri }]) => uri)).toEqual(['file:///taken.jpg']);
});

it('takes no photo of the best quality, which a slow line would hardly bring to its end', async () => {
  onTestFinished(show(vi.fn()).unmount);
  camera.takePictureAsync.mockResolvedValue({ uri: 'file:///taken.jpg' });
  await act(async () => fireEvent.click(screen.getByRole('button', { name: 'Take photo' })));
  // What is not said is 1.
  expect(camera.takePictureAsync.mock.lastCall?.[0].quality).toBeLessThan(1);
});

it.each([
  ['an iPhone', async () => ({ width: 3024, height: 4032, format: 'jpg' })],
  ['Android', () => Promise.reject(new Error('ENOSPC'))],
])('a photo that %s has no room for is not taken for one, and the user is told', async (_, takePicture) => {
  const onChange = vi.fn();
  const told = vi.fn();
  onTestFinished(bannerEvent.on(told));
  onTestFinished(show(onChange).unmount);
  camera.takePictureAsync.mockImplementation(takePicture);
  await act(async () => fireEvent.click(screen.getByRole('button', { name: 'Take photo' })));
  expect(onChange).not.toHaveBeenCalled();
  expect(told).toHaveBeenCalledOnce();
});
