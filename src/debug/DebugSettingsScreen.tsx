import { ScrollView } from 'react-native';

import { AppInformation } from '@/debug/sections/AppInformation';
import { DebugScreens } from '@/debug/sections/DebugScreens';
import { DetectedLocation } from '@/debug/sections/DetectedLocation';
import { FeatureFlags } from '@/debug/sections/FeatureFlags';
import { NetworkConnection } from '@/debug/sections/NetworkConnection';
import { Permissions, PushNotifications } from '@/debug/sections/Permissions';
import { SecureStorageValues } from '@/debug/sections/SecureStorageValues';
import { StoredValues } from '@/debug/sections/StoredValues';
import { SettingsSection } from '@/debug/SettingsSection';
import { testIDs } from '@/shared/testIDs';

/** The page from top to bottom. */
const sections = [
  AppInformation,
  Permissions,
  PushNotifications,
  StoredValues,
  SecureStorageValues,
  DebugScreens,
  Environment,
  NetworkConnection,
  DetectedLocation,
  FeatureFlags,
];

export function DebugSettingsScreen() {
  return (
    <ScrollView testID={testIDs.screens.debugSettings}>
      {sections.map((Section) => (
        <Section key={Section.name} />
      ))}
    </ScrollView>
  );
}

/** There is nothing to choose: the build fixes the environment. */
function Environment() {
  return <SettingsSection title="Environment" rows={[{ title: 'App Environment' }]} />;
}
