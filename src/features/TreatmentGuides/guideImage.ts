/** This brand's pictures are cropped square around their subject; its name in the disclaimer tells them apart. */
export const cropFor = (disclaimer?: string | null) =>
  disclaimer?.includes('Lustrik™') ? ['c_fill', 'g_auto:classic', 'ar_1'] : undefined;
