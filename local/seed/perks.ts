import { JORDAN, KAY, type ByMember } from './cast';

/** The two treatments, by the ids that a local build asks for. */
const perkPromotionIds = ['5e7e0a11-0000-4000-8000-000000000001', '5e7e0a11-0000-4000-8000-000000000002'];

/** Who qualifies, and what each has chosen so far. */
const perkSelections: ByMember<{ promotionId: string | null }> = {
  [JORDAN]: { promotionId: null },
  [KAY]: { promotionId: null },
};

export const seed = () => ({ perkPromotionIds, perkSelections });
