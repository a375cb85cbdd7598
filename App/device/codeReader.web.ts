import { useEffect, useState } from 'react';
import wasm from 'zxing-wasm/reader/zxing_reader.wasm';

type Reader = typeof import('barcode-detector/ponyfill').BarcodeDetector;
const browser = globalThis as { BarcodeDetector?: Reader };

/** Some browsers have the reader's name, but read nothing with it. */
const canRead = async () => !!(await browser.BarcodeDetector?.getSupportedFormats())?.includes('qr_code');

/** The camera would fetch a reader from a foreign site: the app brings its own. */
async function bringReader() {
  if (await canRead().catch(() => false)) return;
  const { BarcodeDetector, prepareZXingModule } = await import('barcode-detector/ponyfill');
  prepareZXingModule({ overrides: { locateFile: () => wasm } });
  browser.BarcodeDetector = BarcodeDetector;
}

/** Whether the camera can read codes. Until then it must not be asked to. */
export function useCodeReader() {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    bringReader().then(
      () => setIsReady(true),
      (error) => console.warn('Codes cannot be read', error),
    );
  }, []);
  return isReady;
}
