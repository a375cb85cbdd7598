import { createElement, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import type { VideoCameraProps } from './VideoCamera';

const facingModes = { front: 'user', back: 'environment' } as const;
const style = { flex: 1, alignSelf: 'stretch', minHeight: 0, objectFit: 'cover' };

/** Expo's camera takes no films in browsers; they can by themselves. */
export function VideoCamera({ ref, facing, onReady }: VideoCameraProps) {
  const picture = useRef<HTMLVideoElement>(null);
  const stream = useRef<MediaStream>(undefined);
  const recorder = useRef<MediaRecorder>(undefined);
  const tellReady = useEffectEvent(onReady);
  useEffect(() => {
    let isGone = false;
    const end = () => {
      for (const track of stream.current?.getTracks() ?? []) track.stop();
    };
    navigator.mediaDevices
      .getUserMedia({ video: { facingMode: facingModes[facing] }, audio: true })
      .then((opened) => {
        stream.current = opened;
        if (isGone) return end();
        if (picture.current) picture.current.srcObject = opened;
        tellReady();
      })
      // Without a camera the library is still there.
      .catch(() => undefined);
    return () => {
      isGone = true;
      end();
    };
  }, [facing]);
  useImperativeHandle(ref, () => ({
    record: () =>
      new Promise((resolve, reject) => {
        if (!stream.current) return resolve(undefined);
        const parts: Blob[] = [];
        const current = new MediaRecorder(stream.current);
        recorder.current = current;
        current.ondataavailable = ({ data }) => parts.push(data);
        current.onerror = () => reject(new Error('The recording failed'));
        current.onstop = () => {
          // Behind the type it may name its codecs.
          const [type] = current.mimeType.split(';');
          resolve({ uri: URL.createObjectURL(new Blob(parts, { type })), type });
        };
        current.start();
      }),
    stop: () => recorder.current?.state === 'recording' && recorder.current.stop(),
  }));
  return createElement('video', { ref: picture, autoPlay: true, muted: true, playsInline: true, style });
}
