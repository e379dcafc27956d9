import { reportToLocal } from '@/platform/localDevice';

import type { CrashReports } from './types';

export const crashReports: CrashReports = {
  setUserId: (id) => reportToLocal('crashReportUser', { id }),
};
