import { settings } from '@/services/config/settings';

/** The content service's ids of the brands. */
export const CONTENTFUL_BRAND_CODEIDS = {
  serevo: 'serevo',
  ondira: 'ondira',
  zephro: 'zephro',
  tenvara: 'tenvara',
  lustrik: 'lustrik',
  fenwyn: 'fenwyn',
  velistra: 'velistra',
  aubrine: 'aubrine',
  epivance: 'epivance',
  solvique: 'solvique',
} as const;

export type BrandCodeId = keyof typeof CONTENTFUL_BRAND_CODEIDS;

/** The programme API's name for a brand's safety text → the brand's id in the content service. */
export const ISI_SLUG_TO_CONTENTFUL_BRAND_CODEID: Record<string, BrandCodeId> = {
  consumer_serevo: 'serevo',
  consumer_ondira: 'ondira',
  consumer_zephro: 'zephro',
  consumer_tenvara: 'tenvara',
  consumer_lustrik: 'lustrik',
  consumer_fenwyn: 'fenwyn',
  consumer_velistra: 'velistra',
  consumer_aubrine: 'aubrine',
  consumer_epivance: 'epivance',
  consumer_solvique_by_ondira: 'solvique',
};

export const ShortBrandName = {
  Serevo: 'SEREVO®',
  Ondira: 'ONDIRA®',
  Zephro: 'Zephro® and Zephro® Plus',
  Tenvara: 'Tenvara®',
  Lustrik: 'Lustrik®',
  Fenwyn: 'FENWYN®',
  Velistra: 'VELISTRA®',
  Aubrine: 'Aubrine®',
  Epivance: 'Epivance®',
  Solvique: 'SOLVIQUE',
} as const;

/** The programme API's name for a brand → how the brand is shown. */
export const consumerBrandMap: Record<string, string> = {
  serevo: ShortBrandName.Serevo,
  ondira: ShortBrandName.Ondira,
  zephro: ShortBrandName.Zephro,
  tenvara: ShortBrandName.Tenvara,
  lustrik: ShortBrandName.Lustrik,
  fenwyn: ShortBrandName.Fenwyn,
  velistra: ShortBrandName.Velistra,
  aubrine: ShortBrandName.Aubrine,
  epivance: ShortBrandName.Epivance,
  solvique_by_ondira: ShortBrandName.Solvique,
};

export const FullBrandName = {
  Serevo: settings.productNames.serevo,
  Ondira: 'ONDIRA® Fillers',
  Zephro: 'Zephro® and Zephro® Plus',
  Tenvara: 'Tenvara®',
  Lustrik: 'Lustrik®',
  Fenwyn: settings.productNames.fenwyn,
  Velistra: settings.productNames.velistra,
  Aubrine: 'Aubrine® Implants',
  Epivance: 'Epivance®',
  Solvique: 'SOLVIQUE by ONDIRA®',
};
