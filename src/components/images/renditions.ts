import { PixelRatio } from 'react-native';

import { transformCloudinaryUrl } from '@/shared/format/transformCloudinaryUrl';

import { reachableAddress } from './reachableAddress';

const widths = [320, 340, 360, 380, 400, 420, 500, 640, 768, 1024];

/** The smallest rendition that is at least as wide as the picture is drawn, or the widest of all. */
export function getRendition(imageURL: string, drawnWidth: number, transformations?: string[]) {
  const width = widths.find((candidate) => candidate >= drawnWidth) ?? widths.at(-1)!;

  return reachableAddress(
    transformCloudinaryUrl({ imageURL, width: PixelRatio.getPixelSizeForLayoutSize(width), transformations }),
  );
}

export function getPreview(imageURL: string, quality: number, transformations?: string[]) {
  return reachableAddress(transformCloudinaryUrl({ imageURL, quality, transformations }));
}
