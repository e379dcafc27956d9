import type { Network } from './types';

export const network: Network = {
  subscribe(listener) {
    const report = () => listener({ isConnected: navigator.onLine, type: navigator.onLine ? 'other' : 'none' });
    window.addEventListener('online', report);
    window.addEventListener('offline', report);
    report();
    return () => {
      window.removeEventListener('online', report);
      window.removeEventListener('offline', report);
    };
  },
};
