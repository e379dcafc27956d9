import { ContentfulContentByCodeId } from '@/features/ReferAFriend/ContentfulContentByCodeId';

export const CONTENTFUL_TC_ID = 'WideRF_0508_Referrer';

export const ReferralTermsandConditionsScreen = () => <ContentfulContentByCodeId codeId={CONTENTFUL_TC_ID} />;
