import type { ViewStyle } from 'react-native';

import type { VeskTheme } from '@/design/theme/DefaultTheme';

type PlaceholderColors = VeskTheme['placeholderLoader']['primary'];

const full = { width: '100%' } as const;
const page = ({ backgroundContainer }: PlaceholderColors) => ({
  ...full,
  height: 600,
  backgroundColor: backgroundContainer,
});
const row = () => ({ ...full, height: 92, borderRadius: 8 });

/** The boxes that skeletons are drawn in, shaped like the finished elements. */
export const frames = {
  GiftCardLoaderContainer: ({ backgroundContainer, border }) => ({
    ...full,
    backgroundColor: backgroundContainer,
    borderWidth: 1,
    borderColor: border,
    borderRadius: 5,
    padding: 20,
  }),
  RectangleCardLoaderContainer: ({ backgroundContainer, border }) => ({
    width: 328,
    maxWidth: '92%',
    height: 600,
    marginHorizontal: 'auto',
    backgroundColor: backgroundContainer,
    borderWidth: 1,
    borderColor: border,
    borderRadius: 5,
  }),
  RectangleArticleLoaderContainer: page,
  RectangleTreatmentGuideLoaderContainer: page,
  FactSheetLoaderContainer: ({ factSheeBackground }) => ({
    backgroundColor: factSheeBackground,
    borderRadius: 12,
    marginBottom: 16,
  }),
  WalletLoaderContainer: () => full,
  RectangleTreatmentHistoryItemLoaderContainer: row,
  RectangleOffersHistoryItemLoaderContainer: row,
  RectanglePointActivitiesItemLoaderContainer: row,
  RectanglePointsRewardsItemLoaderContainer: row,
  RectangleButtonLoaderContainer: () => ({ ...full, height: 56, borderRadius: 8 }),
  RectangleRedeemableOfferLoaderContainer: () => ({ ...full, height: 128 }),
  centred: () => ({ alignItems: 'center', justifyContent: 'center', marginTop: 32 }),
  plain: () => ({}),
} satisfies Record<string, (colors: PlaceholderColors) => ViewStyle>;

export type FrameName = keyof typeof frames;
