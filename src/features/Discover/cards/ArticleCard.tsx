import type { ImportantSafetyInformation } from '@vesk/content/types';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { RightArrowIcon } from '@/assets/icons/featureIcons';
import { CardISILinks } from '@/components/content/CardISILinks';
import type { OnLinkNavigation } from '@/components/content/useEntryHyperlinkPressHandler';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { useDimensions } from '@/design/layout/DimensionsProvider';
import { useTheme } from '@/design/theme/ThemeProvider';
import { BodyMediumRegular, BodySmallRegular, HeadlineExtraSmallMedium } from '@/design/typography/elements';
import { testIDs } from '@/shared/testIDs';

import { useOpenArticle, type ArticleTarget } from './useOpenArticle';

type ArticleCardProps = {
  breadcrumb: string;
  title: string;
  hero: ReactNode;
  contentfulIsiData?: ImportantSafetyInformation;
  isiCodeIds: string[];
  onIsiSummaryClick?: () => void;
  onPiClick?: OnLinkNavigation;
  /** Called before the article opens. */
  onArticleNavigation?: (slug: string) => void;
  testIDPrefix?: string;
} & ArticleTarget;

const ids = testIDs.components;

export function ArticleCard(props: ArticleCardProps) {
  const { slug, breadcrumb, title, hero, onArticleNavigation, testIDPrefix = '' } = props;
  const { backgroundColor, borderColor, titleColor } = useTheme().feed.articleCards;
  const color = useElements().theme.Palette.Brand[50];
  const width = useDimensions().width - 32;
  const openArticle = useOpenArticle(props, 'ArticleCard');

  const idOf = (part: string) => `${testIDPrefix}${part}-${slug}`;
  const open = () => {
    onArticleNavigation?.(slug);
    openArticle();
  };

  return (
    <View style={[styles.card, { width, backgroundColor, borderColor }]} testID={idOf(ids.articleCard)}>
      <View style={styles.heading}>
        <BodyMediumRegular style={{ color }} testID={idOf(ids.articleCardBreadcrumb)}>
          {breadcrumb}
        </BodyMediumRegular>
        <Pressable accessibilityRole="link" onPress={open} testID={idOf(ids.articleCardTitle)}>
          <HeadlineExtraSmallMedium style={[styles.title, { color: titleColor }]}>{title}</HeadlineExtraSmallMedium>
        </Pressable>
      </View>
      {hero}
      <Pressable
        accessibilityRole="link"
        hitSlop={12}
        onPress={open}
        style={styles.readMore}
        testID={idOf(ids.articleCardButton)}
      >
        <BodySmallRegular style={{ color }}>Read More</BodySmallRegular>
        <RightArrowIcon width={14} height={10} color={color} />
      </Pressable>
      <View style={props.isiCodeIds.length > 0 && styles.isi} testID="card-isi">
        <CardISILinks
          contentfulIsiData={props.contentfulIsiData}
          isiCodeIds={props.isiCodeIds}
          onIsiSummaryClick={props.onIsiSummaryClick}
          onPiClick={props.onPiClick}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { alignSelf: 'center', borderWidth: 1, borderRadius: 4, marginBottom: 24, paddingVertical: 24 },
  heading: { gap: 8, marginHorizontal: 16, marginBottom: 24 },
  title: { lineHeight: 28 },
  readMore: { alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center', gap: 8, marginHorizontal: 16 },
  isi: { marginTop: 16, marginHorizontal: 16 },
});
