import { Image, StyleSheet } from 'react-native';

import veskMark from '@/assets/pictures/veskMark.png';
import { LoginTray } from '@/components/trays/LoginTray';
import { AnalyticsConstants, AnalyticsExplainers } from '@/services/analytics/vocabulary';
import { testIDs } from '@/shared/testIDs';

/** Asks for a login before the page that a link leads to. */
export function LoginToContinueSheet({ onClose }: { onClose: () => void }) {
  return (
    <LoginTray
      picture={<Image source={veskMark} style={styles.mark} />}
      text="You must be logged in to use this feature."
      testID={testIDs.actionSheets.loginToContinue.cta}
      labels={{
        explainer: AnalyticsExplainers.loginToContinue,
        event_type: AnalyticsConstants.eventType.deeplink,
        navigation_type: AnalyticsConstants.navigationType.branch,
      }}
      onClose={onClose}
    />
  );
}

const styles = StyleSheet.create({ mark: { width: 65, height: 65, borderRadius: 16 } });
