import type { ViewStyle } from 'react-native';

import type { VeskTheme } from '@/design/theme/DefaultTheme';

type PlaceholderColors = VeskTheme['placeholderLoader']['primary'];

export type FrameName =
  'giftCard' | 'card' | 'page' | 'factSheet' | 'wide' | 'row' | 'button' | 'redeemableOffer' | 'centred' | 'plain';

const full = { width: '100%' } as const;

/** The boxes that skeletons are drawn in, shaped like the finished elements. */
export const frames: Record<FrameName, (colors: PlaceholderColors) => ViewStyle> = {
  giftCard: ({ backgroundContainer, border }) => ({
    ...full,
    backgroundColor: backgroundContainer,
    borderWidth: 1,
    borderColor: border,
    borderRadius: 5,
    padding: 20,
  }),
  card: ({ backgroundContainer, border }) => ({
    width: 328,
    height: 600,
    marginHorizontal: 'auto',
    backgroundColor: backgroundContainer,
    borderWidth: 1,
    borderColor: border,
    borderRadius: 5,
  }),
  page: ({ backgroundContainer }) => ({ ...full, height: 600, backgroundColor: backgroundContainer }),
  factSheet: ({ factSheeBackground }) => ({
    backgroundColor: factSheeBackground,
    borderRadius: 12,
    marginBottom: 16,
  }),
  wide: () => full,
  row: () => ({ ...full, height: 92, borderRadius: 8 }),
  button: () => ({ ...full, height: 56, borderRadius: 8 }),
  redeemableOffer: () => ({ ...full, height: 128 }),
  centred: () => ({ alignItems: 'center', justifyContent: 'center', marginTop: 32 }),
  plain: () => ({}),
};
