import { StyleSheet, View } from 'react-native';

import { VeskImage } from '@/components/images/VeskImage';
import { HorizontalMargins } from '@/design/layout/layout';
import { useTheme } from '@/design/theme/ThemeProvider';
import { BodyLargeMedium, HeadlineMediumMedium } from '@/design/typography/elements';
import type { HeroEntry } from '@/features/Content/article/articleEntry';
import { pictureOf } from '@/services/content/media';
import { testIDs } from '@/shared/testIDs';

import { ArticleVideoPlayer, videoOf } from './ArticleVideoPlayer';
import { ImageDisclaimer } from './ImageDisclaimer';

type ArticleHeroProps = {
  mobileHero?: HeroEntry;
  breadcrumb?: string;
  headline?: string;
  /** The article's products. */
  brand?: string;
};

const ids = testIDs.contentful;

export function ArticleHero({ mobileHero, breadcrumb, headline, brand }: ArticleHeroProps) {
  const { contentTag, titleColor } = useTheme().article.banner;
  const hero = mobileHero?.fields;
  const video = videoOf(hero);
  const picture = pictureOf(hero?.image, 'original_secure_url');

  return (
    <View style={styles.hero} testID={ids.articleHero}>
      <HorizontalMargins>
        {mobileHero && (
          <BodyLargeMedium style={[styles.breadcrumb, { color: contentTag }]} testID={ids.articleHeroBreadcrumb}>
            {breadcrumb}
          </BodyLargeMedium>
        )}
        <HeadlineMediumMedium
          accessibilityRole="header"
          style={[styles.headline, { color: titleColor }]}
          testID={ids.articleHeroHeadline}
        >
          {headline}
        </HeadlineMediumMedium>
      </HorizontalMargins>
      {video && (
        <ArticleVideoPlayer
          {...video}
          title={hero?.video?.fields?.poster?.fields?.alt}
          videoLocation={{ videoType: brand }}
          testID={ids.articleHeroVideo}
        />
      )}
      {picture.src ? (
        <VeskImage
          {...picture}
          styleConfig={{ height: 250 }}
          includeDisclaimerText
          disclaimer={
            <ImageDisclaimer
              disclaimer={typeof hero?.disclaimer === 'object' ? hero.disclaimer : undefined}
              textColor={hero?.textColor}
              testID={ids.articleHeroImageDisclaimer}
            />
          }
          testID={ids.articleHeroImage}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  hero: { marginBottom: 24 },
  breadcrumb: { textTransform: 'capitalize' },
  headline: { marginVertical: 24 },
});
