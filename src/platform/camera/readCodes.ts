import { BarcodeDetector, prepareZXingModule } from 'barcode-detector/ponyfill';
// The file must fit the detector's code: package.json pins the version that the detector itself asks for.
import readerAddress from 'zxing-wasm/reader/zxing_reader.wasm';

// By default the file would come from a public host.
prepareZXingModule({ overrides: { locateFile: () => readerAddress } });

const detector = new BarcodeDetector({ formats: ['qr_code'] });

export const readCodes = async (video: HTMLVideoElement) =>
  (await detector.detect(video)).map(({ rawValue }) => rawValue);
