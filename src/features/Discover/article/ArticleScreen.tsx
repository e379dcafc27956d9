import { canNameBrands } from '@vesk/content/isiTemplates';
import { useEffect, useEffectEvent, useRef } from 'react';

import type { Anchors } from '@/components/content/anchors';
import { ContentGate } from '@/components/content/ContentGate';
import { useRedirectingScreen } from '@/components/content/redirects';
import { useTheme } from '@/design/theme/ThemeProvider';
import { articleBodyOf, segmentOf, type ArticleFields } from '@/features/Content/article/articleEntry';
import { useOpenLink } from '@/features/Content/useOpenLink';
import { useScrollDepthTrackingNative } from '@/features/Discover/hooks/scrollDepth';
import { useRedirect } from '@/features/Discover/hooks/useRedirect';
import { useSegmentContentTracking } from '@/features/Discover/hooks/useSegmentContentTracking';
import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { AnalyticsTrackEvents } from '@/services/analytics/vocabulary';
import { useAuth } from '@/services/auth/AuthContext';
import { useContentfulArticle } from '@/services/content/useContentEntries';
import { useSafetyInformation } from '@/services/content/useSafetyInformation';
import { logInfo } from '@/services/logging/log';
import { useLogError } from '@/services/logging/useLogError';
import { useRouteParams } from '@/services/navigation/useRouteParams';
import { useConsumerProfile } from '@/services/viewer/consumerProfile';

import { anchorOf } from './anchorOf';
import Article from './Article';
import { articleEvents, olderArticleView } from './articleEvents';

const component = 'ArticleScreen';

export function ArticleScreen() {
  const { slug } = useRouteParams('ArticleScreen');
  const { backgroundColor } = useTheme().pages.primary;
  const { track } = useAnalytics();
  const { isLoggedIn } = useAuth();
  const { leadsBack } = useRedirectingScreen();
  const openLink = useOpenLink();
  const anchors = useRef<Anchors>(null);
  const [profile] = useConsumerProfile();
  const [entry, articleError, isArticleLoading] = useContentfulArticle(slug);
  const safety = useSafetyInformation();
  useLogError(safety.error, { tags: { component, action: 'contentfulIsiError' } });

  const article: ArticleFields | undefined = entry?.fields;
  const redirectRoute = article?.redirectTo && !leadsBack(article.redirectTo) ? article.redirectTo : '';
  const isEmpty = !article || Boolean(article.redirectTo && !redirectRoute && !article.blocks?.length);
  const isLoading = isArticleLoading || safety.loading;
  const body = articleBodyOf(article);
  const isNameable = canNameBrands(safety.isiData, body.isiCodeIds);
  const hasFailed = !isLoading && Boolean(articleError || safety.error || isEmpty || !isNameable);
  const isReady = !isLoading && !hasFailed && !redirectRoute;

  useRedirect({
    redirectRoute,
    notificationMessage: article?.redirectNotification ?? '',
    loggingTags: { component, redirectFrom: article?.slug },
    shouldRedirectAutomatically: !isLoading,
  });

  const veskId = profile?.internalId;
  const segment = segmentOf(article);
  const events = articleEvents(segment, { veskId, isLoggedIn });
  const { handleScrollTracking } = useScrollDepthTrackingNative(events.scrolled);

  const reportView = useEffectEvent(() => {
    logInfo('articleViewed', { tags: { component, slug: article?.slug } });
    track()?.contentViewed(events.viewed);
  });
  useEffect(() => {
    if (isReady) reportView();
  }, [isReady, article, veskId, isLoggedIn]);
  useSegmentContentTracking(AnalyticsTrackEvents.contentViewed, olderArticleView(segment, slug), isReady);

  const onLinkNavigation = (url: string, linkText: string) => {
    track()?.siteNavigated(events.linkPressed(url, linkText));
    openLink(url, linkText);
  };
  const onLinkPress = ({ url, linkText }: { url: string; linkText: string }) => {
    const anchor = anchorOf(url, slug);
    if (anchor) anchors.current?.scrollTo(anchor);
    else if (url) onLinkNavigation(url, linkText);
  };

  return (
    <ContentGate subject="the article" hasFailed={hasFailed} isLoading={!isReady} skeleton="Article">
      <Article
        {...body}
        anchorsRef={anchors}
        backgroundColor={backgroundColor}
        importantSafetyInformation={safety.isiData}
        expandSectionCodes={body.isiCodeIds.map((codeId) => `#${codeId}`)}
        pageContentSegment={segment}
        handleScrollTracking={handleScrollTracking}
        onLinkPress={onLinkPress}
        onLinkNavigation={onLinkNavigation}
      />
    </ContentGate>
  );
}
