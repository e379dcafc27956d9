import { BarcodeDetector, prepareZXingModule } from 'barcode-detector/ponyfill';
// The detector's own dependency, so that the file always fits its code.
import readerAddress from 'zxing-wasm/reader/zxing_reader.wasm';

// By default the file would come from a public host.
prepareZXingModule({ overrides: { locateFile: () => readerAddress } });

const detector = new BarcodeDetector({ formats: ['qr_code'] });

export const readCodes = async (video: HTMLVideoElement) =>
  (await detector.detect(video)).map(({ rawValue }) => rawValue);
