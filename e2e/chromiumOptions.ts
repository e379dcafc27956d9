import { findChromium } from './findChromium';

const UNWANTED_FEATURES = [
  // Each window otherwise loads two hidden pages for its address bar, which cost half as much as the app.
  'WebUIOmniboxPopup',
  'WebUIOmniboxAimPopup',
  // Chromium heeds only the last such list, so what matters of Playwright's own stands here again.
  'AimEnabled',
  'AvoidCorsURLLoaderRestartOnRedirect',
  'AvoidUnnecessaryBeforeUnloadCheckSync',
  'DestroyProfileOnBrowserClose',
  'HttpsFirstBalancedModeAutoEnable',
  'HttpsUpgrades',
  'LensOverlay',
  'MediaRouter',
  'NetworkTimeServiceQuerying',
  'OptimizationHints',
  'PaintHolding',
  'PreconnectToSearch',
  'ThirdPartyStoragePartitioning',
];

/** How the journeys and the benchmark start the browser. */
export const chromiumOptions = (...args: string[]) => ({
  executablePath: findChromium(),
  args: [`--disable-features=${UNWANTED_FEATURES.join()}`, ...args],
});
