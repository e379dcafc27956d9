import type { ViewStyle } from 'react-native';

import type { FrameName } from './frames';

/** Left, top, width, height and corner radius, in units of the view box. */
export type Figure = readonly [x: number, y: number, width: number | `${number}%`, height: number, radius?: number];

export type Skeleton = {
  frame: FrameName;
  style?: ViewStyle;
  viewBox?: readonly [left: number, top: number, width: number, height: number];
  /** Where the view box sits in a frame of another shape; by default in the middle. */
  align?: 'xMidYMin';
  /** Without one the drawing fills its frame. */
  height?: number;
  /** How long the highlight takes to cross the drawing. */
  seconds: number;
  figures: readonly Figure[];
};

const offerCard: Skeleton = {
  frame: 'RectangleCardLoaderContainer',
  style: { padding: 8 },
  viewBox: [0, 0, 308, 600],
  seconds: 2,
  figures: [
    [0, 16, 66, 16],
    [150, 16, 160, 16],
    [0, 65, 308, 200],
    [0, 300, 308, 40],
    [0, 360, 308, 40],
    [0, 420, 308, 150],
  ],
};

const listRow: Omit<Skeleton, 'frame'> = {
  style: { paddingTop: 24 },
  viewBox: [0, 20, 624, 116],
  seconds: 1,
  figures: [
    [0, 20, 116, 28, 8],
    [0, 62, 204, 40, 8],
    [450, 42, 112, 40, 8],
  ],
};

export const shapes = {
  Article: {
    frame: 'RectangleArticleLoaderContainer',
    style: { paddingTop: 8, paddingBottom: 16 },
    viewBox: [0, 20, 400, 600],
    seconds: 2,
    figures: [
      [50, 20, '30%', 16],
      [50, 60, '74%', 32],
      [0, 120, '100%', 230],
      [30, 385, '80%', 16],
      [30, 415, '82%', 16],
      [30, 445, '80%', 16],
      [30, 475, '82%', 16],
      [30, 525, '80%', 16],
      [30, 555, '82%', 16],
      [30, 585, '80%', 16],
    ],
  },
  ArticleCard: {
    frame: 'RectangleCardLoaderContainer',
    viewBox: [0, 0, 308, 580],
    seconds: 2,
    figures: [
      [0, 24, '40%', 16],
      [0, 64, '85%', 64],
      [0, 156, '90%', 180],
      [0, 380, '45%', 16],
      [0, 420, '85%', 16],
    ],
  },
  Button: {
    frame: 'RectangleButtonLoaderContainer',
    viewBox: [0, 0, 600, 84],
    seconds: 1,
    figures: [[0, 0, 600, 84, 16]],
  },
  'Gift Cards': {
    frame: 'GiftCardLoaderContainer',
    style: { height: 230 },
    viewBox: [0, 0, 350, 200],
    seconds: 2,
    figures: [
      [21, 16, 66, 36, 4],
      [16, 150, 142, 16, 4],
      [270, 130, 60, 60, 30],
    ],
  },
  OfferCard: offerCard,
  PointActivitiesItem: { ...listRow, frame: 'RectanglePointActivitiesItemLoaderContainer' },
  ProviderCard: {
    frame: 'RectangleCardLoaderContainer',
    style: { width: '100%', maxWidth: '100%', height: 164, paddingTop: 8, paddingHorizontal: 0 },
    viewBox: [0, 0, 308, 136],
    seconds: 2,
    figures: [
      [72, 16, 176, 32, 3],
      [8, 8, 48, 48, 24],
      [8, 64, 88, 24, 3],
      [104, 64, 88, 24, 3],
      [8, 96, 256, 24, 3],
    ],
  },
  ProviderProfile: {
    frame: 'RectangleCardLoaderContainer',
    style: { width: '100%', maxWidth: '100%', height: '100%' },
    viewBox: [0, 40, 100, 100],
    align: 'xMidYMin',
    seconds: 2,
    figures: [
      [0, 0, '100%', 110],
      [6, 102, 16, 16, 8],
      [6, 122, 50, 8],
      [6, 134, 24, 6],
      [34, 134, 24, 6],
      [62, 134, 24, 6],
      [6, 148, 30, 8],
      [6, 160, 88, 0.5],
      [6, 164, 6, 6],
      [16, 164, 50, 6],
      [86, 164, 6, 6],
      [6, 174, 88, 0.5],
      [6, 178, 6, 6],
      [16, 178, 50, 6],
      [86, 178, 6, 6],
      [6, 190, 90, 16],
    ],
  },
  ProviderProfileImages: offerCard,
  RedeemableOfferCard: {
    frame: 'RectangleRedeemableOfferLoaderContainer',
    viewBox: [0, 0, 600, 218],
    seconds: 1,
    figures: [
      [0, 0, 350, 38, 8],
      [0, 80, 600, 128, 8],
    ],
  },
  Rewards: offerCard,
  'Treatment Guide': {
    frame: 'RectangleTreatmentGuideLoaderContainer',
    style: { paddingBottom: 16 },
    viewBox: [0, 20, 400, 600],
    seconds: 2,
    figures: [
      [0, 20, '100%', 320],
      [30, 380, '35%', 16],
      [30, 425, '60%', 32],
      [30, 488, '80%', 16],
      [30, 518, '82%', 16],
      [30, 548, '80%', 16],
      [30, 578, '82%', 16],
    ],
  },
  treatmentCard: {
    frame: 'RectangleCardLoaderContainer',
    viewBox: [0, 0, 308, 600],
    seconds: 1,
    figures: [
      [0, 0, 308, 300],
      [100, 310, 100, 20],
      [10, 340, 290, 40],
      [100, 390, 100, 20],
      [10, 420, 290, 40],
      [10, 500, 100, 20],
      [10, 550, 290, 20],
    ],
  },
  treatmentCardExtended: {
    frame: 'RectangleCardLoaderContainer',
    style: { padding: 8 },
    viewBox: [0, 0, 312, 700],
    seconds: 2,
    figures: [
      [0, 0, 100, 15],
      [0, 40, 312, 30],
      [0, 80, 200, 30],
      [0, 150, 100, 15],
      [0, 195, 312, 250],
      [0, 460, 312, 250],
    ],
  },
  TreatmentHistoryItem: { ...listRow, frame: 'RectangleTreatmentHistoryItemLoaderContainer' },
  FactSheet: {
    frame: 'FactSheetLoaderContainer',
    viewBox: [0, 0, 308, 180],
    height: 180,
    seconds: 2,
    figures: [
      [17, 17, 230, 25],
      [19, 56, 173, 17],
      [19, 85, 245, 12],
      [23, 139, 260, 5],
      [23, 149, 260, 6],
      [23, 160, 102, 6],
    ],
  },
  OffersHistoryItem: {
    frame: 'RectangleOffersHistoryItemLoaderContainer',
    style: { paddingTop: 24 },
    viewBox: [0, 20, 624, 116],
    seconds: 1,
    figures: [
      [0, 20, 116, 28, 8],
      [0, 62, 404, 40, 8],
      [500, 42, 122, 40, 8],
    ],
  },
  WalletCard: {
    frame: 'WalletLoaderContainer',
    style: { height: 95 },
    viewBox: [0, -15, 400, 100],
    seconds: 2,
    figures: [[0, 0, 400, 95, 16]],
  },
  EmptyWalletCard: {
    frame: 'WalletLoaderContainer',
    style: { height: 75 },
    viewBox: [0, -15, 400, 80],
    seconds: 2,
    figures: [[0, 0, 400, 75, 16]],
  },
  PointsRewardsItem: {
    frame: 'RectanglePointsRewardsItemLoaderContainer',
    viewBox: [0, 0, 600, 152],
    seconds: 1,
    figures: [[0, 0, 600, 152, 16]],
  },
  WalletCardLoader: {
    frame: 'WalletLoaderContainer',
    style: { height: 207 },
    viewBox: [0, 0, 400, 224],
    seconds: 1,
    figures: [[0, 0, 400, 224, 16]],
  },
  ActionCardLoader: {
    frame: 'centred',
    height: 100,
    seconds: 1,
    figures: [[0, 0, '100%', 100, 16]],
  },
  PointsProgressTrackerLoader: {
    frame: 'plain',
    height: 136,
    seconds: 1,
    figures: [
      [0, 0, '65%', 24, 8],
      [0, 32, '85%', 36, 8],
      [0, 88, '100%', 44, 8],
    ],
  },
  AddGiftCardByEmailLoader: {
    frame: 'plain',
    height: 300,
    seconds: 1,
    figures: [
      [24, 8, '25%', 20, 8],
      [24, 56, '85%', 36, 8],
      [24, 124, '90%', 80, 8],
    ],
  },
} satisfies Record<string, Skeleton>;
