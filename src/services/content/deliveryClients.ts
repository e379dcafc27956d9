import { settings } from '@/services/config/settings';

import { createDeliveryClient } from './createDeliveryClient';

export const contentfulDeliveryClient = createDeliveryClient(settings.content.delivery);

/** What isn't published yet, for the developer's preview screens. */
export const contenfulRestClientStage = createDeliveryClient(settings.content.previewStage);
export const contenfulRestClientProd = createDeliveryClient(settings.content.previewProd);

export const ENVIRONMENT_STAGE = 'stage';
export const ENVIRONMENT_PROD = 'prod';
export const CONTENT_TYPE_ARTICLE_PAGE = 'articlePage';
export const CONTENT_TYPE_PROGRAM_PAGE = 'programPage';

export const getPreviewClient = (environment: string) =>
  environment === ENVIRONMENT_STAGE ? contenfulRestClientStage : contenfulRestClientProd;
