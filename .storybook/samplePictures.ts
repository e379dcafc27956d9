import { settings } from '@/services/config/settings';

const folder = `${settings.pictures.mediaHost}/image/upload/vesk`;

export const promotionPicture = `${folder}/promotions/header2.png`;
export const providerPicture = `${folder}/providers/front-desk.png`;
