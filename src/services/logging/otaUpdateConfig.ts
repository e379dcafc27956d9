import { settings } from '@/services/config/settings';

/** The label of the over-the-air bundle that is running; a store build has none. */
export const otaUpdateConfig: { version: string | null } = { version: settings.otaVersion };
