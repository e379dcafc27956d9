import { ScrollView } from 'react-native';

import { RouteList } from '@/debug/sections/RouteList';
import { StoredSession } from '@/debug/sections/StoredSession';
import { testIDs } from '@/shared/testIDs';

export function DebugSettingsScreen() {
  return (
    <ScrollView testID={testIDs.screens.debugSettings}>
      <StoredSession />
      <RouteList />
    </ScrollView>
  );
}
