import { settings } from '@/services/config/settings';

const folder = `${settings.pictures.mediaHost}/image/upload/vesk`;

export const promotionPicture = `${folder}/promotions/header2.png`;
export const providerPicture = `${folder}/providers/front-desk.png`;

/** The words of the path choose what the local back end draws, such as "scene/face/serevo". */
export const drawing = (path: string, ratio?: string) =>
  `${settings.pictures.mediaHost}/image/upload/${ratio ? `ar_${ratio}/` : ''}vesk/art/${path}.png`;

export const sampleClip = `${settings.pictures.mediaHost}/video/upload/v1/vesk/clip.mp4`;
