import { onBackButton } from '@/platform/backButton';
import { renderInApp } from '@/testing/renderInApp';

import { PrivacyConsentScreen } from './PrivacyConsentScreen';

jest.mock('@/platform/backButton', () => ({ onBackButton: jest.fn(() => () => {}) }));

test.each([
  ['is held where the terms wait for an answer', { hipaaAcceptedAt: null }, true],
  ['leads back where they are only read', { registration: true }, false],
])('Android’s back button %s', async (_case, params, isHeld) => {
  jest.mocked(onBackButton).mockClear();
  await renderInApp(<PrivacyConsentScreen />, { route: 'PrivacyConsentScreen', params });

  expect(jest.mocked(onBackButton).mock.calls.length > 0).toBe(isHeld);
});
