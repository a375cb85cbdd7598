import type { ComponentRef } from 'react';
import type { View } from 'react-native';

/** A JPEG picture of a mounted view: the address of a temporary file, in the browser of the data. Rejects when it fails. */
export async function takePicture(view: ComponentRef<typeof View>): Promise<string> {
  const { captureRef } = await import('react-native-view-shot');
  const result = process.env.EXPO_OS === 'web' ? 'data-uri' : 'tmpfile';
  return captureRef(view, { format: 'jpg', quality: 0.9, result });
}
