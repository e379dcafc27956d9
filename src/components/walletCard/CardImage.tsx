import { Image, type ImageProps } from 'react-native';

import { reachableAddress } from '@/components/images/reachableAddress';

import type { CardPicture } from './cardTypes';

function sourceOf(picture: CardPicture) {
  if (typeof picture === 'string') return { uri: reachableAddress(picture) };
  if (typeof picture === 'number' || Array.isArray(picture) || !picture.uri) return picture;
  return { ...picture, uri: reachableAddress(picture.uri) };
}

/** Card art is drawn as it is stored: a rendition would lose a logo's clear ground. */
export function CardImage({ picture, ...image }: Omit<ImageProps, 'source'> & { picture: CardPicture }) {
  return <Image resizeMode="contain" aria-hidden {...image} source={sourceOf(picture)} />;
}
