import { PATIENT_FINANCING_ATTRIBUTION_SOURCE, type AttributionSource } from './vocabularies';

const SOURCE_OF_MEDIUM = new Map<string | undefined, AttributionSource>([
  ['Practice W7Q Quick Link', PATIENT_FINANCING_ATTRIBUTION_SOURCE.smsMessage],
  ['Practice W7Q QR Code', PATIENT_FINANCING_ATTRIBUTION_SOURCE.qrCode],
]);

export const formatProviderAttributionSource = (utmMedium?: string) => SOURCE_OF_MEDIUM.get(utmMedium) ?? null;
