import type { ImportantSafetyInformation } from '@vesk/content/types';
import { StyleSheet, View } from 'react-native';

import { ContentfulOurBrandsISI } from '@/components/content/ContentfulOurBrandsISI';
import { RichText, type HyperlinkPress } from '@/components/content/RichText';
import { convertRichContentToString } from '@/components/content/variables';
import { VeskImage } from '@/components/images/VeskImage';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { FootnoteRegular } from '@/design/typography/elements';
import { GuideButton } from '@/features/Content/blocks/GuideButton';
import { browsing } from '@/features/Content/contentEvents';
import { getISICodes } from '@/features/Content/entries';
import { brandIsiPressed, guidePath } from '@/features/Content/guideEvents';
import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { AnalyticsActivators, AnalyticsConstants, AnalyticsExplainers } from '@/services/analytics/vocabulary';
import { ENV } from '@/services/config/environments';
import { settings } from '@/services/config/settings';
import { useLinking } from '@/services/linking/LinkingContext';
import { testIDs } from '@/shared/testIDs';

import { ImageType, type SplitCopyImageData } from './getSplitCopyImageProps';
import { RightCornerImageWithTiles } from './RightCornerImageWithTiles';
import { brandTreatment, Tags } from './Tags';

const section = AnalyticsConstants.contentType.splitCopyAndImage;
const webSite = `https://${ENV === 'production' ? '' : `${ENV}.`}${settings.webDomain}`;
const ids = testIDs.contentful;

type SplitCopyImageProps = {
  data: SplitCopyImageData;
  contentfulIsiData?: ImportantSafetyInformation;
};

export function SplitCopyImage({ data, contentfulIsiData }: SplitCopyImageProps) {
  const { track } = useAnalytics();
  const { openURL } = useLinking();
  const support = useElements().theme.Color.Text.Neutral.Support;
  const { brandData, buttonCopy, url } = data;
  const isGrid = data.imageType === ImageType.ImageGrid;
  const source = webSite + guidePath(brandData?.codeId);

  const followLink = (link: HyperlinkPress) => {
    const labels = {
      activator: AnalyticsActivators.clickOnTextLink,
      event_type: AnalyticsConstants.eventType.linkEngagement,
      explainer: AnalyticsExplainers.contentPage,
    };
    track()?.siteNavigated(browsing(labels, { section, event_source_url: source, text: link.linkText, url: link.url }));
    openURL(link.url);
  };

  return (
    <View testID={ids.treatmentGuideSplitCopyImage}>
      {isGrid ? <Grid {...data} /> : <SingleImage {...data} />}
      <View style={styles.content}>
        <RichText richText={data.headline} styleSheet={{ 'heading-1': styles.headline }} />
        <RichText
          richText={data.copy}
          containerStyle={styles.copy}
          styleSheet={{ paragraph: styles.paragraph }}
          onHyperlinkPress={followLink}
        />
        {data.isHero && (
          <Tags
            ItemData={brandTreatment}
            brandData={brandData}
            brandColor={data.brandColor}
            brandIconColor={data.brandIconColor}
          />
        )}
        {isGrid && (
          <RichText
            richText={data.disclaimer}
            containerStyle={styles.disclaimer}
            styleSheet={{ paragraph: { fontSize: 12, lineHeight: 18, color: support } }}
          />
        )}
        {buttonCopy ? (
          <GuideButton
            cta={{ copy: buttonCopy, url }}
            section={section}
            source={source}
            style={styles.button}
            testID={ids.treatmentGuideSplitCopyImageButton}
          />
        ) : null}
        <ContentfulOurBrandsISI
          contentfulIsiData={data.isHero ? data.contentfulIsiData : contentfulIsiData}
          isiCodeIds={getISICodes(data.isHero ? data.heroIsiBrand : data.isiDisclaimer)}
          onISIClick={() => track()?.elementEngaged(brandIsiPressed(brandData?.codeId))}
          style={styles.isi}
        />
      </View>
    </View>
  );
}

function Grid({ mobileImageDisclaimer, ...tiles }: SplitCopyImageData) {
  const color = useElements().theme.Color.Text.Neutral.Support;
  return (
    <>
      <RightCornerImageWithTiles {...tiles} />
      {mobileImageDisclaimer?.content?.map((paragraph, index) => (
        <FootnoteRegular key={index} style={[styles.gridNote, { color }]}>
          {convertRichContentToString(paragraph.content)}
        </FootnoteRegular>
      ))}
    </>
  );
}

function SingleImage(data: SplitCopyImageData) {
  const { White } = useElements().theme.Color.Container.Neutral.Static;
  const { imageWithDisclaimer, imageWithDisclaimerAlt = 'Image Alt Text', mobileImageDisclaimer } = data;
  const color = data.disclaimerTextColor ?? White;
  if (!imageWithDisclaimer) return null;
  return (
    <VeskImage
      src={imageWithDisclaimer}
      alt={imageWithDisclaimerAlt}
      styleConfig={{ height: 250 }}
      includeDisclaimerText
      disclaimer={
        <RichText
          richText={mobileImageDisclaimer}
          styleSheet={{ text: { textAlign: 'right', fontSize: 12, ...(color && { color }) } }}
        />
      }
      testID={ids.treatmentGuideHeroImage}
    />
  );
}

const styles = StyleSheet.create({
  gridNote: { marginHorizontal: 12, textAlign: 'right', lineHeight: 18 },
  content: { margin: 16 },
  headline: { fontSize: 36, fontWeight: '500', lineHeight: 44 },
  copy: { marginVertical: 24 },
  paragraph: { fontSize: 18, lineHeight: 26 },
  disclaimer: { marginTop: 16, marginBottom: 12 },
  button: { marginBottom: 16 },
  isi: { marginTop: 8 },
});
