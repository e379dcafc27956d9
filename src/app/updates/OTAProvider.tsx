import { createContext, use, useEffect, useEffectEvent, type ReactNode } from 'react';

import { device } from '@/platform/device';
import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { eventLabels } from '@/services/analytics/eventLabels';
import {
  AnalyticsActivators,
  AnalyticsConstants,
  AnalyticsExplainers,
  AnalyticsTacticSummaries,
  AnalyticsViewTypes,
} from '@/services/analytics/vocabulary';
import { useConsumerId } from '@/services/consumerId/ConsumerIdProvider';
import { useFeatureFlags } from '@/services/flags/FeatureFlagsProvider';
import { logInfo } from '@/services/logging/log';

import { RequiredOTADialog } from './RequiredOTADialog';
import { useOTAUpdate } from './useOTAUpdate';

export type OTAContextValue = {
  isUpdateAvailable: boolean;
  checkForUpdate: () => Promise<void>;
  downloadUpdate: () => Promise<void>;
  isUpdateReady: boolean;
  applyUpdate: () => Promise<void>;
};

const doNothing = async () => {};

export const OTAContext = createContext<OTAContextValue>({
  isUpdateAvailable: false,
  checkForUpdate: doNothing,
  downloadUpdate: doNothing,
  isUpdateReady: false,
  applyUpdate: doNothing,
});

export const useOTA = () => use(OTAContext);

export function OTAProvider({ children }: { children: ReactNode }) {
  const update = useOTAUpdate();
  const { enabled, config } = useFeatureFlags().forced_ota_update_mobile;
  const { track } = useAnalytics();
  const { veskId } = useConsumerId();

  const isForced = Boolean(update.isUpdateReady && enabled && config?.applicableVersions?.includes(device.appVersion));

  useEffect(() => {
    logInfo('OTAProvider:mounted', { tags: { component: 'OTAProvider', action: 'mounted' } });
  }, []);

  const { userStatus } = AnalyticsConstants;
  const labels = {
    event_type: AnalyticsConstants.eventType.ota,
    user_status: veskId ? userStatus.loggedIn : userStatus.loggedOut,
  };

  const reportView = useEffectEvent(() => {
    track()?.contentViewed({
      consumer: { vesk_id: veskId },
      tactic_summary: AnalyticsTacticSummaries.ota,
      view_type: AnalyticsViewTypes.devicePrompt,
      event: eventLabels({
        ...labels,
        activator: AnalyticsActivators.promptViewed,
        event_step: '1',
        explainer: AnalyticsExplainers.forcedOTAUpdate,
      }),
    });
  });
  useEffect(() => {
    if (isForced) reportView();
  }, [isForced, veskId]);

  const applyUpdate = () => {
    track()?.elementEngaged({
      consumer: { vesk_id: veskId },
      action: AnalyticsConstants.actions.restartApplication,
      element_type: AnalyticsViewTypes.devicePrompt,
      engagement_type: AnalyticsConstants.engagementType.click,
      event: eventLabels({
        ...labels,
        activator: AnalyticsActivators.clickRestartAndUpdateCTA,
        event_step: '2',
        explainer: AnalyticsExplainers.forcedOTAUpdateRestart,
      }),
    });
    return update.applyUpdate();
  };

  return (
    <OTAContext value={update}>
      {children}
      <RequiredOTADialog isVisible={isForced} onUpdate={applyUpdate} />
    </OTAContext>
  );
}
