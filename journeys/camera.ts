import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { findChromium } from '../chromium.mjs';

const { create } = createRequire(import.meta.url)('qrcode') as {
  create(text: string): { modules: { size: number; data: Uint8Array } };
};

/** A film of one picture that shows a QR code, in the one form that Chromium plays. */
function film(text: string) {
  const { size, data } = create(text).modules;
  const [width, height] = [640, 640];
  const dot = Math.floor(height / (size + 8));
  const margin = Math.floor((height - dot * size) / 2);
  const light = Buffer.alloc(width * height, 235);
  data.forEach((isDark, index) => {
    if (!isDark) return;
    const [left, top] = [margin + (index % size) * dot, margin + Math.floor(index / size) * dot];
    for (let y = top; y < top + dot; y++) light.fill(16, y * width + left, y * width + left + dot);
  });
  const colour = Buffer.alloc((width * height) / 2, 128);
  const head = `YUV4MPEG2 W${width} H${height} F10:1 Ip A1:1 C420jpeg\n`;
  return Buffer.concat([Buffer.from(head), ...[1, 2].flatMap(() => [Buffer.from('FRAME\n'), light, colour])]);
}

/**
 * A browser with a camera, which the app may use. It sees a test picture, or the QR code of a text:
 *
 *     test.use({ launchOptions: withCamera('solana:...') });
 */
export function withCamera(text?: string) {
  const args = ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'];
  if (text !== undefined) {
    const folder = mkdtempSync(join(tmpdir(), 'camera-'));
    process.on('exit', () => rmSync(folder, { recursive: true }));
    const file = join(folder, 'code.y4m');
    writeFileSync(file, film(text));
    args.push(`--use-file-for-fake-video-capture=${file}`);
  }
  return { executablePath: findChromium(), args };
}
