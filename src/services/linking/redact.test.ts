import { redact } from './redact';

test.each([
  ['com.vesk.beta://reset-password/T1SECRET', 'com.vesk.beta://reset-password/:resetPasswordToken'],
  ['com.vesk.beta://reset-password//T1SECRET', 'com.vesk.beta://reset-password//:resetPasswordToken'],
  [
    'https://vesk.example/reset-password/T1?from=mail',
    'https://vesk.example/reset-password/:resetPasswordToken?from=mail',
  ],
  ['https://vesk.example/v/pc/2125550143/T2', 'https://vesk.example/v/pc/:phoneNumber/:verifyPhoneChangeToken'],
  [
    '/v/pc/%2B12125550143/T2 and /reset-password/T1',
    '/v/pc/:phoneNumber/:verifyPhoneChangeToken and /reset-password/:resetPasswordToken',
  ],
  [
    'https://l.example/?to=https%3A%2F%2Fvesk.example%2Freset-password%2FT1%3Fa',
    'https://l.example/?to=https%3A%2F%2Fvesk.example%2Freset-password%2F:resetPasswordToken%3Fa',
  ],
  ['/account/wallet/GIFT50?tab=gift-cards', '/account/wallet/:cardCode?tab=gift-cards'],
  [
    "https://vesk.example/legal/print-hipaa?firstName=Ann%20Marie&lastName=O'Neil",
    'https://vesk.example/legal/print-hipaa?firstName=:firstName&lastName=:lastName',
  ],
  [
    'https://l.example/?to=%2Fprint-hipaa%3FfirstName%3DAnn%2520Marie%26lastName%3DLee%26a&b=1',
    'https://l.example/?to=%2Fprint-hipaa%3FfirstName%3D:firstName%26lastName%3D:lastName%26a&b=1',
  ],
  ['/account/wallet/offers?cardId=7', '/account/wallet/offers?cardId=7'],
  ['/account/wallet?tab=offers', '/account/wallet?tab=offers'],
  ['https://vesk.example/article/reset-password', 'https://vesk.example/article/reset-password'],
])('%s', (address, redacted) => {
  expect(redact(address)).toBe(redacted);
});

test('finds addresses inside records, lists and JSON text', () => {
  const params = { '+url': '/reset-password/T1', tags: ['/v/pc/212/T2'], count: 1, none: null };
  const clean = {
    '+url': '/reset-password/:resetPasswordToken',
    tags: ['/v/pc/:phoneNumber/:verifyPhoneChangeToken'],
    count: 1,
    none: null,
  };
  expect(redact(params)).toEqual(clean);
  expect(JSON.parse(redact(JSON.stringify(params)))).toEqual(clean);
});
