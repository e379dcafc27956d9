import { StyleSheet, View } from 'react-native';

import { VantroIcon } from '@/assets/icons/featureIcons';
import { LoginTray } from '@/components/trays/LoginTray';
import { veskColors } from '@/design/theme/veskColors';
import { AnalyticsConstants, AnalyticsExplainers } from '@/services/analytics/vocabulary';
import { testIDs } from '@/shared/testIDs';

/** Asks for a login before a check-in. */
export function VantroLoginToContinueSheet({ onClose }: { onClose: () => void }) {
  return (
    <LoginTray
      picture={
        <View style={styles.circle}>
          <VantroIcon />
        </View>
      }
      text="You must be logged in to use Vesk Vantro."
      testID={testIDs.actionSheets.vantroLoginToContinue.cta}
      labels={{
        explainer: AnalyticsExplainers.vantro.login,
        event_type: AnalyticsConstants.eventType.vantro,
        navigation_type: AnalyticsConstants.navigationType.vantro,
      }}
      onClose={onClose}
    />
  );
}

const styles = StyleSheet.create({
  circle: {
    width: 50,
    height: 50,
    borderRadius: 25,
    backgroundColor: veskColors.nude5,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
