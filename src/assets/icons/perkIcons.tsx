import { createIcon } from './createIcon';

function drawingInRing(d: string) {
  const Drawing = createIcon({ frame: [134, 134] }, [
    { d: 'M2 67a65 65 0 1 0 130 0A65 65 0 1 0 2 67z', stroke: '#D09284', strokeWidth: 4 },
    { d, stroke: 'white', strokeWidth: 4, strokeMiterlimit: 10 },
  ]);
  return function PerkIcon({ size = '104' }: { size?: number | string }) {
    return <Drawing width={size} height={size} />;
  };
}

/** A brow over a closed eye. */
export const SerevoIcon = drawingInRing(
  'M34 54c14-14 42-18 66-2M38 72c16 16 42 16 58 0M47 79l-5 9M60 84l-2 10M74 84l2 10M87 79l5 9',
);

/** Lips. */
export const OndiraIcon = drawingInRing(
  'M31 67c10-6 19-18 27-18c4 0 6 4 9 4s5-4 9-4c8 0 17 12 27 18c-9 12-19 21-36 21S40 79 31 67c12 1 20-2 27-2c4 0 6 2 9 2s5-2 9-2c7 0 15 3 27 2',
);
