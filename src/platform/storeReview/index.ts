import { reportToLocal } from '@/platform/localDevice';

import type { RequestStoreReview } from './types';

export const requestStoreReview: RequestStoreReview = async () => reportToLocal('requestReview');
