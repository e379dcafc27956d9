import { PlaceHolderLoader } from '@/components/skeletons/PlaceHolderLoader';
import type { StoryKind } from '@/debug/catalogue/stories';

import { PaddingDecorator } from '../decorators';

export default {
  title: 'Placeholder Loader',
  component: PlaceHolderLoader,
  decorators: [PaddingDecorator(8)],
} satisfies StoryKind;

export const ArticleCardPlaceholder = () => <PlaceHolderLoader shape="ArticleCard" />;
export const ArticlePlaceholder = () => <PlaceHolderLoader shape="Article" />;
export const ButtonPlaceholder = () => <PlaceHolderLoader shape="Button" />;
export const GiftCardPlaceholder = () => <PlaceHolderLoader shape="Gift Cards" />;
export const RewardCardPlaceholder = () => <PlaceHolderLoader shape="Rewards" />;
export const TreatmentGuideCardExtendedPlaceholder = () => <PlaceHolderLoader shape="treatmentCardExtended" />;
export const TreatmentGuideCardPlaceholder = () => <PlaceHolderLoader shape="treatmentCard" />;
export const TreatmentGuidePlaceholder = () => <PlaceHolderLoader shape="Treatment Guide" />;
export const TreatmentHistoryItemPlaceholder = () => <PlaceHolderLoader shape="TreatmentHistoryItem" />;
