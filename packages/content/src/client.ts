import { ENV } from '@/services/config/environments';
import { createContentClient } from '@/services/content/createContentClient';

/** For accessors whose caller gives no client. It reads the texts of the environment that the app was built for. */
export const contentPackageClient = createContentClient(ENV);
