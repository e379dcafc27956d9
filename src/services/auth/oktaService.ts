import { identity } from '@/platform/identity';
import { logError, logInfo } from '@/services/logging/log';

const tagsFor = (action: string) => ({ tags: { component: 'AuthProvider', action } });

export const oktaService = {
  async initialize(clientId: string, discoveryUri: string): Promise<boolean> {
    logInfo('Initializing Okta client', tagsFor('initializeOkta'));
    try {
      const isConfigured = await identity.createConfig({
        clientId,
        discoveryUri,
        redirectUri: 'com.vesk:/',
        endSessionRedirectUri: 'com.vesk:/logout',
        scopes: ['openid', 'profile', 'offline_access'],
        requireHardwareBackedKeyStore: false,
      });
      if (isConfigured !== true) throw new Error('Okta client is not initialized!');
      logInfo('Initialized with Okta client', tagsFor('oktaService.initialize'));
      return true;
    } catch (error) {
      logError(`Okta create config error ${error}`, tagsFor('initClient'));
      return false;
    }
  },
};
