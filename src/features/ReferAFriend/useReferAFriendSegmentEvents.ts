import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { AnalyticsActivators, AnalyticsConstants, AnalyticsExplainers } from '@/services/analytics/vocabulary';

const { actionSource, campaign, contentType, elementType, userStatus, userType } = AnalyticsConstants;

export function useReferAFriendSegmentEvents() {
  const { track } = useAnalytics();

  const trackEntryPointTappedWideScale = (fromProfile = false) =>
    track()?.elementEngaged({
      content: { content_campaign: campaign.referAFriend, content_type: contentType.entryPoint },
      event: {
        action_source: actionSource,
        activator: fromProfile ? AnalyticsActivators.raf.profileEntryTapped : AnalyticsActivators.raf.actionCardTapped,
        explainer: fromProfile ? AnalyticsExplainers.raf.profileEntryPoint : AnalyticsExplainers.raf.homeEntryPoint,
        user_type: userType,
        user_status: userStatus.loggedIn,
      },
      engagement_type: AnalyticsActivators.tapped,
      element_type: fromProfile ? elementType.profile : elementType.actionCard,
    });

  return { trackEntryPointTappedWideScale };
}
