/** No screen of the app needs more, and the time to draw grows with the area. */
const LONGEST_SIDE = 1600;
const USUAL_WIDTH = 960;
/** The app blurs a picture of low quality and shows it only until the real one has come. */
const PREVIEW = { quality: 10, width: 96 };
const MOST_OBLONG = 8;

const TRANSFORMATION = /^(?:w|h|q|c|g|f|r|e|l|b|x|y|ar|co|fl|so|dpr)_/;

export type Rendition = {
  /** The picture's folders and name, which all its renditions share. */
  segments: string[];
  /** Such as `w` → `640`. */
  asked: Map<string, string>;
};

/** Reads what follows `/upload/`: transformations, a version, and the picture's name. */
export function readRendition(path: string): Rendition {
  const all = path.replace(/\.\w+$/, '').split('/');
  const start = all.findIndex((segment, i) => !TRANSFORMATION.test(segment) || i === all.length - 1);
  const steps = all.slice(0, start).flatMap((segment) => segment.split(','));
  return {
    segments: all
      .slice(start)
      .filter((segment, i) => i > 0 || !/^v\d+$/.test(segment))
      .flatMap((segment) => decodeURIComponent(segment).slice(0, 80).split('/')),
    asked: new Map(steps.map((step) => [step.split('_')[0]!, step.slice(step.indexOf('_') + 1)])),
  };
}

const positive = (value: number) => (value > 0 && Number.isFinite(value) ? value : undefined);

export function sizeOf({ asked }: Rendition, ownRatio: number) {
  const number = (name: string) => positive(Number(asked.get(name)));
  const [across, down = 1] = (asked.get('ar') ?? '').split(':');
  const [w, h] = [number('w'), number('h')];
  const wanted = w && h ? w / h : (positive(Number(across) / Number(down)) ?? ownRatio);
  const ratio = Math.min(Math.max(wanted, 1 / MOST_OBLONG), MOST_OBLONG);

  const isPreview = (number('q') ?? 100) <= PREVIEW.quality;
  const width = Math.min(
    w ?? (h ? h * ratio : isPreview ? PREVIEW.width : USUAL_WIDTH),
    LONGEST_SIDE,
    LONGEST_SIDE * ratio,
  );
  return { width: Math.max(1, Math.round(width)), height: Math.max(1, Math.round(width / ratio)) };
}
