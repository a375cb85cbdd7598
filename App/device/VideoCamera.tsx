import { CameraView } from 'expo-camera';
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { LibraryFile } from './photoLibrary.ts';

export interface VideoRecorder {
  /** Resolves to the film once it was stopped; to nothing when there is none. */
  record(): Promise<LibraryFile | undefined>;
  stop(): void;
}

export interface VideoCameraProps {
  ref: Ref<VideoRecorder>;
  facing: 'front' | 'back';
  onReady: () => void;
}

/** The camera's live picture, which can be filmed with its sound. */
export function VideoCamera({ ref, facing, onReady }: VideoCameraProps) {
  const camera = useRef<CameraView>(null);
  useImperativeHandle(ref, () => ({
    record: async () => {
      const film = await camera.current?.recordAsync();
      // That is what iPhones make.
      return film && { uri: film.uri, type: film.uri.endsWith('.mov') ? 'video/quicktime' : 'video/mp4' };
    },
    stop: () => camera.current?.stopRecording(),
  }));
  return <CameraView ref={camera} mode="video" facing={facing} onCameraReady={onReady} style={styles.all} />;
}

const styles = StyleSheet.create({ all: { flex: 1, alignSelf: 'stretch' } });
