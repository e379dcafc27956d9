import type { DimensionValue, ViewStyle } from 'react-native';

export type ImageSize = {
  height?: number | string;
  width?: number | string;
  /** The height as a percentage of the window's width. */
  aspectRatio?: number | string;
};

const isText = (value: unknown, end: string): value is string => typeof value === 'string' && value.endsWith(end);

export function getBoxSize({ height, width, aspectRatio }: ImageSize, windowWidth: number, fullWidth: boolean) {
  const box: ViewStyle = {};

  if (height != null) {
    box.height = (isText(height, 'px') ? parseInt(height, 10) : height) as DimensionValue;
  } else if (aspectRatio != null) {
    const percentage = parseFloat(String(aspectRatio));
    box.height = (windowWidth * percentage) / 100;
    if (fullWidth) box.width = windowWidth;
    else box.paddingBottom = percentage;
  }
  if (width != null) {
    box.width = typeof width === 'number' || isText(width, '%') ? (width as DimensionValue) : parseInt(width, 10);
  }
  return box;
}
