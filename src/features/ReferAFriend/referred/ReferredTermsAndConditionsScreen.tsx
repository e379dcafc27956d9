import { ContentfulContentByCodeId } from '@/features/ReferAFriend/ContentfulContentByCodeId';

export const CONTENTFUL_TC_ID = 'WideRF_0508';

export const ReferredTermsAndConditionsScreen = () => <ContentfulContentByCodeId codeId={CONTENTFUL_TC_ID} />;
