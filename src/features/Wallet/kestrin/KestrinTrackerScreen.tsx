import { StyleSheet, View } from 'react-native';

import { useTierStatusBar } from '@/components/headers/useTierStatusBar';
import { useRouteParams } from '@/services/navigation/useRouteParams';
import { testIDs } from '@/shared/testIDs';

import { KestrinTrackerHeader } from './KestrinTrackerHeader';
import { KestrinTrackerPerks } from './KestrinTrackerPerks';
import { KestrinTrackerContent } from './progressTexts';
import { useProgress } from './useProgress';

/** The header's colours follow the tier; texts, perks and footer follow the progress type. The two can disagree. */
export function KestrinTrackerScreen() {
  const { loyalty } = useRouteParams('KestrinTrackerScreen');
  const { points, progress } = useProgress(loyalty);
  useTierStatusBar(progress.isKestrin);

  return (
    <View style={styles.fill} testID={testIDs.profile.profileKestrinTracker}>
      <View style={styles.fill} testID={testIDs.profile.profileKestrinPerks}>
        <KestrinTrackerHeader
          trackerData={points ? KestrinTrackerContent(progress) : undefined}
          points={progress.percentage}
          tier={points?.tier}
        />
        <KestrinTrackerPerks type={progress.type} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
