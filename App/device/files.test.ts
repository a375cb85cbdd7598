import { renderHook } from '@testing-library/react';
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { useTemporaryFiles } from '../ui/utils/useTemporaryFiles.ts';
import { createForm, deleteFiles, keepFiles } from './files.ts';

const cache = 'file:///data/app/cache';
const disk = vi.hoisted(() => new Set<string>());
vi.mock('./copies', () => vi.importActual('./copies.ts'));
vi.mock('expo-file-system', () => {
  class File {
    uri: string;
    constructor(uri: string) {
      this.uri = uri;
    }
    get exists() {
      return disk.has(this.uri);
    }
    delete() {
      disk.delete(this.uri);
    }
    async bytes() {
      if (!this.exists) throw new Error('gone');
      return new Uint8Array([1, 2]);
    }
  }
  return { File, Directory: File, Paths: { cache: { uri: 'file:///data/app/cache/' } } };
});

const awake = vi.hoisted(() => new Set<string>());
vi.mock('expo-keep-awake', () => ({
  activateKeepAwakeAsync: async (tag: string) => void awake.add(tag),
  deactivateKeepAwake: async (tag: string) => void awake.delete(tag),
}));

const photo = (name: string, uri = `${cache}/Camera/${name}.jpg`) => {
  disk.add(uri);
  return { name: `${name}.jpg`, type: 'image/jpeg', uri };
};
const names = () => [...disk].map((uri) => uri.split('/').at(-1));
beforeEach(() => disk.clear());

it.each([
  [`${cache}/Camera/a.jpg`, false],
  [`${cache}/../files/state/root.txt`, true],
  [`${cache}/%2E%2e/files/state/root.txt`, true],
  [`${cache}/x%2f..%2f..%2ffiles/root.txt`, true],
  ['file:///data/app/cached/a.jpg', true],
  ['content://media/external/images/7', true],
])('of the copies of photos, %s stays: %s', (uri, stays) => {
  deleteFiles([photo('a', uri), null, undefined]);
  expect(disk.has(uri)).toBe(stays);
});

it('a flow leaves no photo behind: not the one taken anew, nor any when it closes', () => {
  const [front, again, first, second] = ['front', 'again', 'first', 'second'].map((name) => photo(name));
  const flow = renderHook(useTemporaryFiles, {
    initialProps: { front, city: 'Bern', files: [first, second] } as object,
  });
  flow.rerender({ front: { ...front }, city: 'Basel', files: [second] });
  expect(names()).toEqual(['front.jpg', 'again.jpg', 'second.jpg']);
  flow.rerender({ front: again, files: [second] });
  expect(names()).toEqual(['again.jpg', 'second.jpg']);
  flow.unmount();
  expect(names()).toEqual([]);
});

it('a photo on its way stays until it is there, also when it is sent twice', async () => {
  const [front, back] = [photo('front'), photo('back')];
  const ends = [keepFiles(await createForm({ front })), keepFiles(await createForm({ front, back }))];
  deleteFiles([front]);
  ends[0]?.();
  expect(names()).toEqual(['front.jpg', 'back.jpg']);
  ends[1]?.();
  expect(names()).toEqual(['back.jpg']);
});

it('the phone does not lock itself until the last photo is there', async () => {
  keepFiles(await createForm({ city: 'Bern' }));
  expect(awake.size).toBe(0);
  const ends = [
    keepFiles(await createForm({ front: photo('front') })),
    keepFiles(await createForm({ back: photo('back') })),
  ];
  ends[0]?.();
  await vi.waitFor(() => expect(awake.size).toBe(1));
  ends[1]?.();
  await vi.waitFor(() => expect(awake.size).toBe(0));
});

it('a photo of which nothing is heard any more does not keep the phone awake for ever', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const end = keepFiles(await createForm({ front: photo('front') }));
  await vi.advanceTimersByTimeAsync(5 * 60_000);
  expect(awake.size).toBe(1);
  await vi.advanceTimersByTimeAsync(60 * 60_000);
  expect(awake.size).toBe(0);
  end();
});
